import { useEffect, useEffectEvent, useRef } from 'react';
import { store as coreStore } from '@/entities';
import { type Registry, useRegistry, useSelect } from '@/platform';
import { editorStore } from '@/post';

interface AutosaveMonitorProps {
  /** Saves with every change instead of now and then. */
  readonly disableIntervalChecks?: boolean;
  /** In seconds; the editor's setting when absent. */
  readonly interval?: number;
  /** Has the post saved; the editor tells the host when absent. */
  readonly autosave?: () => void;
}

/** How long a post that can't be saved now is left alone, in milliseconds. */
const pause = 1000;

/** Listens to the stores itself: a letter typed renders nothing here. */
function watchEdits({ select, subscribe }: Registry, onEdit: () => void): () => void {
  let seen = select(coreStore).getReferenceByDistinctEdits();
  return subscribe(() => {
    const reference = select(coreStore).getReferenceByDistinctEdits();
    if (reference === seen) return;
    seen = reference;
    onEdit();
  }, coreStore);
}

/** Has the post saved while it is edited. Draws nothing. */
export function AutosaveMonitor({
  disableIntervalChecks = false,
  interval,
  autosave,
}: AutosaveMonitorProps): null {
  const registry = useRegistry();
  const setting = useSelect((select) => select(editorStore).getEditorSettings().autosaveInterval);
  const seconds = interval ?? setting ?? 1;
  const needsAutosave = useRef<boolean | undefined>(undefined);
  const save = useEffectEvent(() => {
    if (autosave) autosave();
    else registry.dispatch(editorStore).autosave();
  });

  useEffect(() => {
    if (disableIntervalChecks) return watchEdits(registry, () => save());
  }, [registry, disableIntervalChecks]);

  useEffect(() => {
    if (disableIntervalChecks) return;
    const post = registry.select(editorStore);
    needsAutosave.current ??= post.isEditedPostDirty() && post.isEditedPostAutosaveable();
    let wasAutosaving = post.isAutosavingPost();
    const stopWatching = watchEdits(registry, () => {
      needsAutosave.current = true;
    });
    const unsubscribe = registry.subscribe(() => {
      const isAutosaving = post.isAutosavingPost();
      if (!post.isEditedPostDirty() || (isAutosaving && !wasAutosaving))
        needsAutosave.current = false;
      wasAutosaving = isAutosaving;
    });

    let timer: ReturnType<typeof setTimeout>;
    function wait(delay: number) {
      timer = setTimeout(() => {
        if (!post.isEditedPostAutosaveable()) return wait(pause);
        const isDue = needsAutosave.current;
        needsAutosave.current = false;
        if (isDue) save();
        wait(seconds * 1000);
      }, delay);
    }
    wait(seconds * 1000);
    return () => {
      clearTimeout(timer);
      unsubscribe();
      stopWatching();
    };
  }, [registry, disableIntervalChecks, seconds]);

  return null;
}
