import { useSyncExternalStore } from 'react';
import { type RichTextFormat, type RichTextValue, registerFormatType, richText } from '@/content';
import { NativeRichText } from './native-rich-text';

const { create, join, split, toHTMLString } = richText;

registerFormatType('core/bold', { title: 'Bold', tagName: 'strong', className: null });
registerFormatType('core/link', {
  title: 'Link',
  tagName: 'a',
  className: null,
  attributes: { url: 'href' },
});

interface Selection {
  readonly id: number;
  readonly start?: number;
  readonly end?: number;
}

interface State {
  readonly paragraphs: readonly { readonly id: number; readonly html: string }[];
  readonly selection?: Selection;
}

let lastId = 0;

/** Paragraphs that Enter splits and Backspace joins, held outside their fields as blocks are. */
export class Post {
  state: State;
  private readonly listeners = new Set<() => void>();

  constructor(...paragraphs: readonly string[]) {
    this.state = { paragraphs: paragraphs.map((html) => ({ id: ++lastId, html })) };
  }

  get html(): readonly string[] {
    return this.state.paragraphs.map(({ html }) => html);
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  set(state: Partial<State>): void {
    this.state = { ...this.state, ...state };
    for (const listener of this.listeners) listener();
  }

  /** Puts others in the place of some paragraphs. */
  replace(index: number, count: number, ...html: readonly string[]): void {
    const paragraphs = this.state.paragraphs.slice();
    const { id } = paragraphs[index];
    const added = html.map((text, place) => ({ id: place === 0 ? id : ++lastId, html: text }));
    paragraphs.splice(index, count, ...added);
    this.set({ paragraphs });
  }

  /** Switches a format on or off at the selection, as a button of the toolbar does. */
  toggleFormat(format: RichTextFormat): void {
    this.selected?.onChange(richText.toggleFormat(this.selected.value, format));
  }

  /** What the selected field hands to a toolbar. */
  selected:
    | { readonly value: RichTextValue; readonly onChange: (value: RichTextValue) => void }
    | undefined;
}

export function Paragraphs({ post }: { readonly post: Post }) {
  const { paragraphs, selection } = useSyncExternalStore(post.subscribe, () => post.state);
  return paragraphs.map(({ id, html }, index) => {
    const isSelected = selection?.id === id;
    return (
      <NativeRichText
        key={id}
        tagName="p"
        value={html}
        selectionStart={isSelected ? selection.start : undefined}
        selectionEnd={isSelected ? selection.end : undefined}
        isSelected={isSelected}
        onChange={(text) => post.replace(index, 1, text)}
        onSelectionChange={(start, end) => post.set({ selection: { id, start, end } })}
        onEnter={({ value }) => {
          const halves = split(value)!.map((half) => toHTMLString({ value: half }));
          post.replace(index, 1, ...halves);
          post.set({ selection: { id: post.state.paragraphs[index + 1].id, start: 0, end: 0 } });
        }}
        onDelete={({ isReverse, value }) => {
          const first = isReverse ? index - 1 : index;
          const [before, after] = post.html.slice(first, first + 2);
          if (first < 0 || after === undefined) return;
          const start = isReverse ? create({ html: before }).text.length : value.text.length;
          const joined = join([create({ html: before }), create({ html: after })]);
          post.replace(first, 2, toHTMLString({ value: joined }));
          post.set({ selection: { id: post.state.paragraphs[first].id, start, end: start } });
        }}
        onPaste={({ value, onChange, html: pasted, plainText }) =>
          onChange(
            richText.insert(value, pasted ? create({ html: pasted }) : create({ text: plainText })),
          )
        }
      >
        {({ value, onChange }) => {
          if (isSelected) post.selected = { value, onChange };
          return null;
        }}
      </NativeRichText>
    );
  });
}
