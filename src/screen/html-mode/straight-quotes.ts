import { findEdit } from '@/text';

/** What an iPhone makes of typed quotes, and of two hyphens. */
const straight: Readonly<Record<string, string>> = {
  '“': '"',
  '”': '"',
  '„': '"',
  '«': '"',
  '»': '"',
  '‘': "'",
  '’': "'",
  '‚': "'",
  '—': '--',
};
const curly = new RegExp(`[${Object.keys(straight).join('')}]`, 'g');

/**
 * Takes that back in tags and comments, where it ends links and blocks. What is longer than two keys has been
 * pasted, and stays as it is.
 */
export function keepStraight(before: string, after: string): string {
  const edit = findEdit(before, after);
  if (!edit || edit.text.length > 2) return after;
  const start = after.slice(0, edit.start);
  if (start.lastIndexOf('<') <= start.lastIndexOf('>')) return after;
  const typed = edit.text.replace(curly, (character) => straight[character]);
  return start + typed + after.slice(edit.start + edit.text.length);
}
