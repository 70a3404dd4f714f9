import { type RefObject, useEffect, useMemo, useState } from 'react';
import { deprecated } from '@/platform';
import type { FormatType } from './format-types';
import { getActiveFormat } from './formats';
import type { RichTextValue } from './value';

type AnchorSettings = Partial<Pick<FormatType, 'name' | 'tagName' | 'className'>>;

/** Stands in for the element of a format where the selection has none around it. */
export interface VirtualAnchor {
  readonly ownerDocument: Document | null;
  getBoundingClientRect(): DOMRect;
}

const selectorOf = ({ tagName = '', className }: AnchorSettings) =>
  className ? `${tagName}.${className}` : tagName;

const selectedRange = ({ ownerDocument }: Element): Range | undefined => {
  const selection = ownerDocument.getSelection();
  return selection?.rangeCount ? selection.getRangeAt(0) : undefined;
};

/** The element of a format at the beginning of a selection, which may stand just before it. */
function findElement({ startContainer }: Range, selector: string): Element | null {
  const node = (startContainer as Text | Element).nextElementSibling ?? startContainer;
  const element = node instanceof Element ? node : node.parentElement;
  return selector ? (element?.closest(selector) ?? null) : null;
}

function findAnchor(editable: Element, selector: string): Element | VirtualAnchor | undefined {
  const range = selectedRange(editable);
  if (!range) return undefined;
  const element = findElement(range, selector);
  if (element && element !== editable && editable.contains(element)) return element;
  const { startContainer } = range;
  return {
    ownerDocument: startContainer.ownerDocument,
    getBoundingClientRect: () =>
      (editable.contains(startContainer) ? range : editable).getBoundingClientRect(),
  };
}

/** Finds where to show what belongs to a format in an editable element of a page. */
export function useAnchor({
  editableContentElement: editable,
  settings = {},
}: {
  readonly editableContentElement?: HTMLElement | null;
  readonly settings?: AnchorSettings;
}): Element | VirtualAnchor | undefined {
  const selector = selectorOf(settings);
  const find = () => (editable ? findAnchor(editable, selector) : undefined);
  const [anchor, setAnchor] = useState(find);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what it finds with depends on these two
  useEffect(() => {
    if (!editable) return undefined;
    const { ownerDocument } = editable;
    const update = () => setAnchor(find);
    const follow = () => ownerDocument.addEventListener('selectionchange', update);
    const rest = () => ownerDocument.removeEventListener('selectionchange', update);
    if (editable === ownerDocument.activeElement) follow();
    editable.addEventListener('focusin', follow);
    editable.addEventListener('focusout', rest);
    return () => {
      rest();
      editable.removeEventListener('focusin', follow);
      editable.removeEventListener('focusout', rest);
    };
  }, [editable, selector]);
  return anchor;
}

/** The older form of `useAnchor`. */
export function useAnchorRef({
  ref,
  value,
  settings = {},
}: {
  readonly ref: RefObject<Element | null>;
  readonly value: RichTextValue;
  readonly settings?: AnchorSettings;
}): Element | Range | null | undefined {
  deprecated('`useAnchorRef` hook', { since: '6.1', alternative: '`useAnchor` hook' });
  const activeFormat = settings.name ? getActiveFormat(value, settings.name) : undefined;
  const selector = selectorOf(settings);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page's selection follows the value's
  return useMemo(() => {
    const range = ref.current ? selectedRange(ref.current) : undefined;
    return range && activeFormat ? findElement(range, selector) : range;
  }, [activeFormat, value.start, value.end, selector]);
}
