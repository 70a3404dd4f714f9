import equal from 'fast-deep-equal';
import { useLayoutEffect, useRef } from 'react';
import { synchronizeBlocksWithTemplate, type Template } from '@/content';
import { blockEditorStore, type TemplateLock } from '@/document';
import { useRegistry, useSelect } from '@/platform';

export interface ContainerTemplate {
  readonly clientId: string;
  readonly template?: Template;
  readonly templateLock?: TemplateLock;
  /** When the template fills the selected container, the new blocks are selected. */
  readonly templateInsertUpdatesSelection?: boolean;
}

/**
 * Fills an empty container from its template, and brings a locked one into its form, unasked and
 * once for each template.
 */
export function useContainerTemplateSync(props: ContainerTemplate): void {
  const { clientId, template, templateLock, templateInsertUpdatesSelection } = props;
  const registry = useRegistry();
  const applied = useRef<Template>(undefined);
  const isEmpty = useSelect(
    (select) => !select(blockEditorStore).getBlockCount(clientId),
    [clientId],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a container that becomes empty is filled
  useLayoutEffect(() => {
    if (!template) return;
    let isDue = true;
    function apply() {
      const isLocked = templateLock === 'all' || templateLock === 'contentOnly';
      const select = registry.select(blockEditorStore);
      const blocks = select.getBlocks(clientId);
      if (!isDue || (blocks.length && !isLocked) || equal(template, applied.current)) return;
      applied.current = template;
      const synchronized = synchronizeBlocksWithTemplate(blocks, template);
      if (synchronized === blocks) return;
      const isSelectionMoved =
        !blocks.length && templateInsertUpdatesSelection && select.isBlockSelected(clientId);
      const dispatch = registry.dispatch(blockEditorStore);
      dispatch.changeUnasked(() =>
        dispatch.replaceInnerBlocks(
          clientId,
          synchronized,
          Boolean(isSelectionMoved && synchronized.length),
          select.getSelectedBlocksInitialCaretPosition(),
        ),
      );
    }
    // By then, whoever emptied the container has done the rest of it.
    queueMicrotask(apply);
    return () => {
      isDue = false;
    };
  }, [registry, clientId, template, templateLock, templateInsertUpdatesSelection, isEmpty]);
}
