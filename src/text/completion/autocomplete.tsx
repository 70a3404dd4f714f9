import { type ReactNode, useMemo, useState } from 'react';
import { useInstanceId } from '@/platform';
import { type AutocompleteOptions, useAutocomplete, type WrittenText } from './use-autocomplete';

/** A key that was pressed in a phone's text or in an element. */
interface KeyEvent {
  readonly key?: string;
  readonly defaultPrevented?: boolean;
  readonly nativeEvent: { readonly isComposing?: boolean };
  preventDefault(): void;
}

/** What the view in which somebody writes needs. */
interface CompletedField {
  readonly onKeyDown: (event: KeyEvent) => void;
  /** Of the list of choices, while there are any. */
  readonly listBoxId?: string;
  /** Of the item that Enter would take. */
  readonly activeId: string | null;
}

export interface AutocompleteProps
  extends Omit<AutocompleteOptions, 'list'>,
    Pick<WrittenText, 'onChange'> {
  readonly record: WrittenText['value'];
  readonly isSelected?: boolean;
  readonly children: (field: CompletedField) => ReactNode;
}

/** Offers to complete what is written in a view of one's own; `RichText` does so by itself. */
export function Autocomplete(props: AutocompleteProps) {
  const { record, isSelected, onChange, children, ...options } = props;
  const id = `components-autocomplete-listbox-${useInstanceId()}`;
  const [activeId, onActiveItem] = useState<string | null>(null);
  const list = useMemo(() => ({ id, onActiveItem }), [id]);
  const { onKeyDown, drawPopover } = useAutocomplete({ ...options, list });
  return (
    <>
      {children({
        listBoxId: activeId ? id : undefined,
        activeId,
        onKeyDown(event) {
          // Somebody who composes a character needs these keys for that.
          if (!event.defaultPrevented && !event.nativeEvent.isComposing) onKeyDown(event);
        },
      })}
      {isSelected && record.start !== undefined && drawPopover({ value: record, onChange })}
    </>
  );
}
