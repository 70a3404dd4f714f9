import { type ReactNode, type RefObject, useCallback, useMemo, useRef, useState } from 'react';
import { useInstanceId } from '@/platform';
import { type AutocompleteOptions, useAutocomplete, type WrittenText } from './use-autocomplete';

/** A key pressed in a phone's text or in an element. */
interface KeyEvent {
  readonly key?: string;
  readonly defaultPrevented?: boolean;
  readonly nativeEvent: { readonly isComposing?: boolean };
  preventDefault(): void;
}

/** What the view in which somebody writes needs. */
interface CompletedField {
  readonly onKeyDown: (event: KeyEvent) => void;
  /** The id of the list of choices, while there are any. */
  readonly listBoxId?: string;
  /** The id of the item that Enter would take. */
  readonly activeId: string | null;
}

interface CompletedText extends Omit<AutocompleteOptions, 'list'>, Pick<WrittenText, 'onChange'> {
  readonly record: WrittenText['value'];
}

/** What completes a text, drawn while it has a caret, and what its view has to know of that. */
function useCompletion({ record, onChange, ...options }: CompletedText) {
  const instance = useInstanceId();
  const id = `components-autocomplete-listbox-${instance}`;
  const itemId = `components-autocomplete-item-${instance}`;
  const [activeId, onActiveItem] = useState<string | null>(null);
  const list = useMemo(() => ({ id, itemId, onActiveItem }), [id, itemId]);
  const { onKeyDown, drawPopover } = useAutocomplete({ ...options, list });
  const field: CompletedField = {
    listBoxId: activeId ? id : undefined,
    activeId,
    onKeyDown(event) {
      // Somebody who composes a character needs these keys for that.
      if (!event.defaultPrevented && !event.nativeEvent.isComposing) onKeyDown(event);
    },
  };
  const draw = () => record.start !== undefined && drawPopover({ value: record, onChange });
  return { field, draw };
}

export interface AutocompleteProps extends CompletedText {
  readonly isSelected?: boolean;
  readonly children: (field: CompletedField) => ReactNode;
}

/** Offers to complete what is written in a view of one's own; `RichText` does so by itself. */
export function Autocomplete({ isSelected, children, ...text }: AutocompleteProps) {
  const { field, draw } = useCompletion(text);
  return (
    <>
      {children(field)}
      {isSelected && draw()}
    </>
  );
}

export interface AutocompletePropsOptions extends CompletedText {
  /** Gets the element, too. */
  readonly contentRef?: RefObject<HTMLElement | null>;
}

/**
 * Properties for an element in which somebody writes. Once the text has changed, `children` offers to
 * complete it; a caret that is only led through the text brings nothing.
 */
export function useAutocompleteProps({ contentRef, ...text }: AutocompletePropsOptions) {
  const { field, draw } = useCompletion(text);
  const { listBoxId, activeId, onKeyDown } = field;
  const press = useRef(onKeyDown);
  press.current = onKeyDown;
  const ref = useCallback(
    (element: HTMLElement | null) => {
      if (contentRef) contentRef.current = element;
      if (!element) return;
      const listen = (event: KeyboardEvent) =>
        press.current({
          key: event.key,
          defaultPrevented: event.defaultPrevented,
          nativeEvent: event,
          preventDefault: () => event.preventDefault(),
        });
      element.addEventListener('keydown', listen);
      return () => {
        element.removeEventListener('keydown', listen);
        if (contentRef) contentRef.current = null;
      };
    },
    [contentRef],
  );

  const { record } = text;
  const seen = useRef({ latest: record, before: record });
  if (record !== seen.current.latest)
    seen.current = { latest: record, before: seen.current.latest };
  if (record.text === seen.current.before.text) return { ref };
  return {
    ref,
    children: draw(),
    'aria-autocomplete': listBoxId ? ('list' as const) : undefined,
    'aria-owns': listBoxId,
    'aria-activedescendant': activeId ?? undefined,
  };
}
