import { useEffect, useState } from 'react';
import { getMediaToken } from '../../video-service';

/** Only what would end the attribute or add another parameter: tokens stay as they are. */
const escapeToken = (token: string): string =>
  token.replace(/["<>&#\s]/g, (character) => encodeURIComponent(character)).replaceAll("'", '%27');

/** The HTML of a player, whose frame gets the token that private videos ask for. */
export const embedHtmlWithToken = (html: string, token: string | null): string =>
  html.replace(/(?<![\w-])src=['"]([^'"]*)['"]/i, (source, address: string) => {
    if (!token || !address) return source;
    const separator = address.includes('?') ? '&amp;' : '?';
    return `src='${address}${separator}metadata_token=${escapeToken(token)}'`;
  });

/**
 * Milliseconds for which a player waits for its token, so that it needn't be loaded twice. Most videos
 * play without one.
 */
const patience = 1500;

const none = { token: null };

/**
 * The token of a video, asked for once, as soon as it is needed. Undefined as long as it is worth
 * waiting for; null where there is none.
 */
export function usePlaybackToken(
  guid: string | undefined,
  isNeeded: boolean,
): string | null | undefined {
  const [answer, setAnswer] = useState<{ readonly token: string | null }>();
  const [isAsked, setAsked] = useState(false);
  if (isNeeded && !isAsked) setAsked(true);
  useEffect(() => {
    if (!isAsked || !guid) return;
    getMediaToken('playback', { guid }).then(setAnswer, () => setAnswer(none));
    const timer = setTimeout(() => setAnswer((known) => known ?? none), patience);
    return () => clearTimeout(timer);
  }, [isAsked, guid]);
  return answer?.token;
}
