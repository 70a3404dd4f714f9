import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { parse } from '@/content';
import {
  addAction,
  addFilter,
  removeAction,
  removeFilter,
  useRegistry,
  useSelect,
} from '@/platform';
import { editorStore } from '@/post';

interface TypedContent {
  readonly text: string;
  readonly edit: (text: string) => void;
  /** Makes blocks of what has been typed. */
  readonly stopEditing: () => void;
}

/** The post's content as a text that is typed into. It becomes blocks when that ends. */
export function useTypedContent(): TypedContent {
  const registry = useRegistry();
  const editor = registry.dispatch(editorStore);
  /** Nothing while the text is what the blocks say. */
  const [typed, setTyped] = useState<string | undefined>(undefined);
  /** The same, at once. */
  const latest = useRef(typed);
  const isTyped = typed !== undefined;
  const written = useSelect(
    (select) => (isTyped ? '' : select(editorStore).getEditedPostContent()),
    [isTyped],
  );

  function change(text: string | undefined) {
    latest.current = text;
    setTyped(text);
  }

  function edit(text: string) {
    change(text);
    // Not a step of the history: undoing it would change nothing that blocks show, and each letter
    // would keep the whole post. All that is typed is one step, as soon as it becomes blocks.
    editor.editPost({ content: text }, { undoIgnore: true });
    editor.autosave();
  }

  function stopEditing() {
    const text = latest.current;
    if (text === undefined) return;
    change(undefined);
    editor.resetEditorBlocks(parse(text));
  }

  const end = useEffectEvent(stopEditing);
  useLayoutEffect(() => {
    // The host may ask between a change and the next drawing.
    const getText = () => latest.current ?? registry.select(editorStore).getEditedPostContent();
    addFilter('native.persist-html', 'html-text-input', getText);
    addAction('native.stop-html-typing', 'html-text-input', () => end());
    return () => {
      removeFilter('native.persist-html', 'html-text-input');
      removeAction('native.stop-html-typing', 'html-text-input');
      end();
    };
  }, [registry]);

  return { text: typed ?? written, edit, stopEditing };
}
