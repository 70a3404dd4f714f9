import type { OfferedLink } from '@/controls';
import { completeAddress, getProtocol } from '@/platform';

const typesOfProtocols: Readonly<Record<string, string>> = { 'mailto:': 'mailto', 'tel:': 'tel' };

/** What somebody wants to link to who has typed this. */
export function createDirectEntry(text: string): OfferedLink {
  const url = completeAddress(text);
  const protocol = getProtocol(url)?.toLowerCase() ?? '';
  const type = text.startsWith('#') ? 'internal' : (typesOfProtocols[protocol] ?? 'URL');
  return { isDirectEntry: true, title: text, url, type };
}
