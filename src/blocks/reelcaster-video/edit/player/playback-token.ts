import { type RefObject, useEffect, useState } from 'react';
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

/**
 * The token of a video, asked for as soon as it is needed, and again for each further `page` of the player:
 * tokens run out. Undefined as long as it is worth waiting for; null where there is none, or where the film
 * is there without one: a player that people use isn't loaded again.
 */
export function usePlaybackToken(
  guid: string | undefined,
  isNeeded: boolean,
  page: number,
  isFilmThere: RefObject<boolean>,
): string | null | undefined {
  const [answer, setAnswer] = useState<{ readonly page: number; readonly token: string | null }>();
  const [isAsked, setAsked] = useState(false);
  if (isNeeded && !isAsked) setAsked(true);
  useEffect(() => {
    if (!isAsked || !guid) return;
    let isWanted = true;
    const receive = (token: string | null) => {
      if (isWanted && !isFilmThere.current) setAnswer({ page, token });
    };
    getMediaToken('playback', { guid }).then(
      ({ token }) => receive(token),
      () => receive(null),
    );
    const timer = setTimeout(
      () => setAnswer((known) => (known?.page === page ? known : { page, token: null })),
      patience,
    );
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [isAsked, guid, page, isFilmThere]);
  return answer?.page === page ? answer.token : undefined;
}
