import { type Block, pasteHandler, richText } from '@/content';
import type { Paste } from '@/text';

interface TitleActions {
  readonly setTitle: (title: string) => void;
  /** Puts blocks at the top of the post. */
  readonly insertBlocks: (blocks: readonly Block[]) => void;
}

const textBlocks = ['core/heading', 'core/paragraph'];

/** Words go into the title, blocks below it; the first of them can become an empty title. */
export function pasteIntoTitle(
  { value, onChange, html, plainText }: Paste,
  { setTitle, insertBlocks }: TitleActions,
): void {
  const content = pasteHandler({ HTML: html, plainText });
  if (!content.length) return;
  if (typeof content === 'string') {
    onChange(richText.insert(value, richText.create({ html: content })));
    return;
  }
  const [first, ...rest] = content;
  const isTitle = richText.isEmpty(value) && textBlocks.includes(first.name);
  if (isTitle) setTitle(first.attributes.content);
  insertBlocks(isTitle ? rest : content);
}
