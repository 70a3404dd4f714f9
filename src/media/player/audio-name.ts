import { getFilename, safeDecodeURI } from '@/platform';

/** What an address says of a sound: "My Song" and "MP3" for ".../My%20Song.mp3". */
export function parseAudioUrl(url: string) {
  const name = getFilename(safeDecodeURI(url).replace(/[?#].*$/s, '')) ?? '';
  const parts = name.split('.');
  return parts.length === 2
    ? { title: parts[0], extension: `${parts[1].toUpperCase()} ` }
    : { title: name, extension: '' };
}
