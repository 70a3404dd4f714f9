import { expect, test } from 'vitest';
import { embedHtmlWithToken } from './playback-token';

const frame = (source: string) => `<p>$&</p><iframe data-src="/v/1" ${source} height="9"></iframe>`;

test.each([
  ['src="https://p.example/v/1"', 'tok-1', "src='https://p.example/v/1?metadata_token=tok-1'"],
  [`SRC='/v/1?a=b&amp;c'`, 'a.b_c=', "src='/v/1?a=b&amp;c&amp;metadata_token=a.b_c='"],
  [
    'src="/v/1"',
    `$&' onload="x" &a=b#c<d>`,
    "src='/v/1?metadata_token=$%26%27%20onload=%22x%22%20%26a=b%23c%3Cd%3E'",
  ],
  ['src="/v/1"', null, 'src="/v/1"'],
  ['src=""', 'tok-1', 'src=""'],
  ['src=/v/1', 'tok-1', 'src=/v/1'],
])('the frame %s with the token %s', (source, token, expected) => {
  expect(embedHtmlWithToken(frame(source), token)).toBe(frame(expected));
});
