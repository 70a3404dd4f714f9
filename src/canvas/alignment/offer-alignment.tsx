import { memo } from 'react';
import { getBlockSupport, getBlockType, hasBlockSupport } from '@/content';
import { blockEditorStore } from '@/document';
import { addFilter, createHigherOrderComponent, type HookTypes, useSelect } from '@/platform';
import { getValidAlignments } from '@/styles';
import type { EditProps } from '../block/edit-props';
import { useBlockAlignmentOptions } from '../inner-blocks/layout';
import { BlockControls } from '../toolbar/block-controls';
import { BlockAlignmentControl } from './alignment-controls';

interface AlignableBlockProps
  extends Pick<EditProps<{ readonly align?: string }>, 'name' | 'clientId' | 'setAttributes'> {
  readonly align?: string;
}

/** The alignments that a block of this type may take where it stands, "none" among them. */
export function useOfferedAlignments(blockName: string): readonly string[] {
  const declared = getBlockSupport(blockName, 'align');
  const valid = getValidAlignments(declared, hasBlockSupport(blockName, 'alignWide', true));
  const offered = useBlockAlignmentOptions(valid);
  return valid.length ? offered.map(({ name }) => name) : [];
}

/** In the toolbar, for types that can stand elsewhere than in the middle of their container. */
const AlignmentOfBlock = memo(({ name, clientId, align, setAttributes }: AlignableBlockProps) => {
  const offered = useOfferedAlignments(name);
  const isLocked = useSelect(
    (select) => Boolean(select(blockEditorStore).__unstableGetContentLockingParent(clientId)),
    [clientId],
  );
  if (!offered.length || isLocked) return null;
  // Where a type is aligned from the start, no alignment has to be kept as such.
  const none = getBlockType(name)?.attributes.align?.default ? '' : undefined;
  return (
    <BlockControls __experimentalShareWithChildBlocks group="block">
      <BlockAlignmentControl
        controls={offered}
        onChange={(chosen) => setAttributes({ align: chosen || none })}
        value={align}
      />
    </BlockControls>
  );
});

/** Other blocks than the selected one cost nothing, and the view keeps its place in the tree. */
const withToolbarControls: HookTypes['editor.BlockEdit'] = createHigherOrderComponent(
  (Edit) => (props) => {
    const { name, clientId, attributes, setAttributes, isSelected } = props;
    return (
      <>
        {isSelected && (
          <AlignmentOfBlock align={attributes.align} {...{ name, clientId, setAttributes }} />
        )}
        <Edit {...props} />
      </>
    );
  },
  'withToolbarControls',
);

/** Once, before any block is drawn. */
export function offerBlockAlignment(): void {
  addFilter('editor.BlockEdit', 'core/editor/align/with-toolbar-controls', withToolbarControls);
}
