import { useEffect, useEffectEvent, useRef } from 'react';
import { coreStore } from '@/entities';
import { type Registry, useRegistry, useSelect } from '@/platform';
import { editorStore } from '@/post';

interface AutosaveMonitorProps {
  /** Saves after every change instead of at intervals. */
  readonly disableIntervalChecks?: boolean;

  // For plug-ins alone.
  /** In seconds; the editor's setting when absent. */
  readonly interval?: number;
  /** Saves the post; when absent, the host is told that there is something to save. */
  readonly autosave?: () => void;
}

/** How long to wait with a post that can't be saved now, in milliseconds. */
const pause = 1000;

/** Subscribes to the store without a hook, so that typing doesn't draw the component again. */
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
