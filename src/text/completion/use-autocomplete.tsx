import { type ReactNode, useRef, useState } from 'react';
import { type RichTextValue, richText } from '@/content';
import { Boundary } from '@/controls';
import { attempt, renderToString } from '@/platform';
import type { FieldHandlers } from '../field/field';
import type { Completer, Completion, CompletionItem } from './completer';
import { type CompletionBar, CompletionItems, type CompletionList } from './completion-bar';
import { findCompletion } from './find-completion';

export interface AutocompleteOptions extends Pick<FieldHandlers, 'onReplace'> {
  readonly completers: readonly Completer[];
  readonly list?: CompletionList;
}

interface PressedKey {
  readonly key?: string;
  preventDefault(): void;
}

export interface WrittenText {
  readonly value: RichTextValue;
  readonly onChange: (value: RichTextValue) => void;
}

const isCompletion = (value: any): value is Completion => Boolean(value?.action && value.value);

/**
 * Watches what is typed in a text, and offers to complete it. `drawPopover` is called at every
 * letter; it draws nothing before there is something to offer.
 */
export function useAutocomplete({ completers, onReplace, list }: AutocompleteOptions) {
  const bar = useRef<CompletionBar>(null);
  const isErasing = useRef(false);
  /** What was put away, by the text before the caret. It comes back with the next letter. */
  const dismissed = useRef<string>(undefined);
  const [, draw] = useState({});
  const before = useRef('');

  const [onKeyDown] = useState(() => (event: PressedKey) => {
    const { key = '' } = event;
    isErasing.current = key === 'Backspace';
    if (!bar.current || bar.current.isEmpty()) return;
    if (key === 'Escape' || key === 'ArrowLeft' || key === 'ArrowRight') {
      dismissed.current = before.current;
      draw({});
    }
    if (key === 'Escape' || bar.current.press(key)) event.preventDefault();
  });

  function drawPopover({ value: text, onChange }: WrittenText): ReactNode {
    before.current = text.text.slice(0, text.start);
    if (dismissed.current === before.current) return null;
    dismissed.current = undefined;
    const found = findCompletion(completers, text, {
      isWithoutItems: bar.current?.isEmpty() ?? true,
      isErasing: isErasing.current,
    });
    if (!found) return null;
    const { completer, start, query } = found;

    function choose({ value }: CompletionItem) {
      const result = completer.getOptionCompletion?.(value, query);
      // The block asks for its file or its layout, as one from the list of blocks does.
      if (isCompletion(result) && result.action === 'replace')
        return onReplace?.([result.value], 0, 0, { source: 'inserter_menu' });
      const html = renderToString(isCompletion(result) ? result.value : result);
      onChange(richText.insert(text, richText.create({ html }), start, text.end));
    }
    return (
      <Boundary key={completer.name}>
        <CompletionItems
          ref={bar}
          completer={completer}
          list={list}
          onSelect={(item) => attempt(() => choose(item))}
          query={query}
        />
      </Boundary>
    );
  }

  return { onKeyDown, drawPopover };
}
