import { childrenToHTML, type RichTextValue, richText } from '@/content';
import type { ColorPreset } from '@/document';
import { getFormatColors } from './format-colors';
import {
  getHtmlToRender,
  makeSpacesPlain,
  removeRootTagsProducedByOrbik,
  restoreParagraphTags,
} from './native-html';
import { rememberLast } from './remember-last';

export interface TextProps {
  /** HTML without the root element; older content has lists of children. */
  readonly value?: string | readonly unknown[];
  /** The root element, "div" when absent. */
  readonly tagName?: string;
  /** Of an ordered list. */
  readonly reversed?: boolean;
  readonly start?: number;
  /** Tags that the text view adds and the caller doesn't want. */
  readonly tagsToEliminate?: readonly string[];
  /** The element of each line in a text of several lines; true stands for "p". */
  readonly __unstableMultilineTag?: boolean | string;
  readonly preserveWhiteSpace?: boolean;
  readonly colorPalette?: readonly ColorPreset[];
}

export const toHTML = (value: TextProps['value'] = ''): string =>
  typeof value === 'string' ? value : childrenToHTML(value);

/** A text in the words of the caller and in those of the text view, which spells some things anew. */
export class ViewText {
  readonly multilineTag: string | undefined;
  /** What the view shows as far as the editor knows, and the caller's text that it stands for. */
  private shown: { readonly text: string; readonly value: string; html?: string } | undefined;

  constructor(private readonly getProps: () => TextProps) {
    const { __unstableMultilineTag: tag } = getProps();
    this.multilineTag = tag === true ? 'p' : tag === 'p' || tag === 'li' ? tag : undefined;
  }

  read(html: string): RichTextValue {
    const { multilineTag } = this;
    return richText.create({
      html,
      multilineTag,
      multilineWrapperTags: multilineTag === 'li' ? ['ul', 'ol'] : undefined,
      preserveWhiteSpace: this.getProps().preserveWhiteSpace,
    });
  }

  write(value: RichTextValue): string {
    return this.withoutRoot(richText.toHTMLString({ value, multilineTag: this.multilineTag }));
  }

  private withoutRoot(html: string): string {
    const { tagName = 'div', tagsToEliminate } = this.getProps();
    return removeRootTagsProducedByOrbik(html, tagName, tagsToEliminate);
  }

  private readonly readColored = rememberLast(
    (value: TextProps['value'], palette: TextProps['colorPalette']) => {
      const html = toHTML(value);
      return getFormatColors(html, this.read(html), palette);
    },
  );

  /** The caller's text as it is shown. */
  getRecord(): RichTextValue {
    const { value, colorPalette } = this.getProps();
    return this.readColored(value, colorPalette);
  }

  /** The caller's text for the view. One that has come from there needn't be written anew. */
  toView(): string {
    const { value: given, tagName = 'div', reversed, start } = this.getProps();
    const value = toHTML(given);
    if (value !== this.shown?.value) {
      const html = this.write(this.getRecord());
      this.shown = { text: getHtmlToRender(html, { tagName, reversed, start }), value };
    }
    return this.shown!.text;
  }

  private clean(text: string): string {
    return restoreParagraphTags(this.withoutRoot(makeSpacesPlain(text)), this.multilineTag);
  }

  /** A text that comes back as it was sent has not changed, whatever the way has done to it. */
  fromView(text: string): string {
    const { shown } = this;
    if (text === shown?.text) return shown.value;
    const html = this.clean(text);
    if (!shown) return html;
    shown.html ??= this.clean(shown.text);
    return html === shown.html ? shown.value : html;
  }

  /** The view has a text of its own, which has become the caller's. */
  note(text: string, value: string): void {
    this.shown = { text, value };
  }

  /** The root element is another one. */
  forget(): void {
    this.shown = undefined;
  }

  /** Whether the view has the caller's text already, perhaps in another spelling. */
  isShown(): boolean {
    const { shown } = this;
    const value = toHTML(this.getProps().value);
    if (!shown || value === shown.value) return true;
    const isSame = this.write(this.read(value)) === this.write(this.read(shown.value));
    if (isSame) this.shown = { ...shown, value };
    return isSame;
  }
}
