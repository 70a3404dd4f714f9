/*
 * Puts a scripted service behind `apiFetch` and checks which requests go out for which answers.
 * Each test fills `answers`; the handler takes one from the front for each request and notes the
 * request in `sent` as method, path and body. Answers therefore have to be listed in the order of
 * the requests, those for tokens included.
 */
import { beforeEach, expect, test } from 'vitest';
import { type ApiFetchOptions, setFetchHandler } from '@/platform';
import { bindMetaUpdate, fetchVideoItem, getMediaToken } from './video-service';

const guid = 'Kq7zWp3x';
const video = `GET /rest/v1.1/videos/${guid}`;
const token = `POST /qzhub/v2/media/reelcaster-playback-jwt/${guid} {}`;
const born = 'birth_day=1&birth_month=1&birth_year=1980';

let sent: string[];
let answers: unknown[];
beforeEach(() => {
  sent = [];
  setFetchHandler(async ({ method = 'GET', path, data }: ApiFetchOptions) => {
    sent.push([method, path, data && JSON.stringify(data)].filter(Boolean).join(' '));
    const answer = answers.shift();
    // An `Error` in the queue stands for a request that fails, whereas `{ error: 'auth' }` is
    // returned like other answers and becomes a failure only in the code under test.
    if (answer instanceof Error) throw answer;
    return answer;
  });
});

const noBirthDate = new Error('Please supply the birthdate parameters.');
const tokenAnswer = { metadata_token: 'tok 1' };

test.each([
  ['a public video', { skipRatingControl: true }, [{ guid }], [video]],
  ['a rated one', {}, [{ guid }], [`${video}?${born}`]],
  [
    'a private one',
    { isPrivate: true, skipRatingControl: true },
    [tokenAnswer, { guid }],
    [token, `${video}?metadata_token=tok%201`],
  ],
  [
    'one whose token is no text',
    { isPrivate: true, skipRatingControl: true },
    [{ metadata_token: 5 }, { guid }],
    [token, video],
  ],
  [
    'one whose token is known',
    { isPrivate: true, skipRatingControl: true, token: 'own' },
    [{ guid }],
    [`${video}?metadata_token=own`],
  ],
  [
    'one whose token has run out, and that asks for an age',
    { skipRatingControl: true, token: 'old' },
    [{ error: 'auth' }, tokenAnswer, noBirthDate, {}, { guid }],
    [
      `${video}?metadata_token=old`,
      token,
      `${video}?metadata_token=tok%201`,
      token,
      `${video}?${born}`,
    ],
  ],
])('asks the service for %s', async (_, request, replies, expected) => {
  // In the last row the first retry brings a fresh token, and the second, after the complaint
  // about the birth date, adds that date. The token answer `{}` there holds no token, so the last
  // path has none.
  answers = [...replies];
  expect(await fetchVideoItem({ guid, ...request })).toMatchObject({ guid });
  expect(sent).toEqual(expected);
});

test.each([
  ['nothing', [null], 1],
  ['about another video', [{ guid: 'Other123' }], 1],
  ['with an error', [new Error('Gone')], 1],
  ['that it wants a token, again and again', Array(6).fill({ error: 'auth' }), 5],
])('fails when the service answers %s', async (_, replies, count) => {
  answers = [...replies];
  await expect(fetchVideoItem({ guid, skipRatingControl: true })).rejects.toBeDefined();
  // An endless 'auth' ends after three attempts: one request without a token, then twice a request
  // for a token and one for the video, 1 + 2 + 2 = 5.
  expect(sent).toHaveLength(count);
});

test('reads what the service tells, in whatever form', async () => {
  answers = [{ title: 'Tom &amp; Ann', privacy_setting: '0', rating: null, duration: 'long' }];
  const item = await fetchVideoItem({ guid });
  // `rating` and `duration` fail their checks and are dropped, and `is_private` is worked out from
  // level 0, 'public'.
  expect(item).toEqual({ title: 'Tom & Ann', privacy_setting: 0, is_private: false });
});

test('no id from a post leads to another path', async () => {
  answers = [{}, {}];
  await getMediaToken('playback', { guid: '../../x?y=1' });
  expect(sent).toEqual(['POST /qzhub/v2/media/reelcaster-playback-jwt/..%2F..%2Fx%3Fy%3D1 {}']);
  // `fetchVideoItem` rejects with the bare message, hence `toContain`; `getMediaToken` rejects
  // with an `Error`. All three calls fail before a request, so `sent` stays at one.
  await expect(fetchVideoItem({ guid: '..' })).rejects.toContain('is no video');
  await expect(getMediaToken('upload', { guid })).rejects.toThrow('"upload" scope');
  await expect(getMediaToken('all', { guid })).rejects.toThrow('Invalid scope');
  expect(sent).toHaveLength(1);
});

test('only the service’s own word says that a change has arrived', async () => {
  answers = [{ data: 200 }, { data: '200' }];
  const update = bindMetaUpdate(42);
  await update({ title: 'New' });
  expect(sent).toEqual(['POST /qzhub/v2/reelcaster/meta {"id":42,"title":"New"}']);
  await expect(update({ title: 'New' })).rejects.toEqual({ data: '200' });
});
