import type { ComponentType } from 'react';
import { useBlockControlsVisibility } from '@/document';
import { addFilter, createHigherOrderComponent } from '@/platform';
import { type StyledBlockProps, TypographyPanel } from './typography-panel';

/**
 * Adds the settings that come with what a block type supports, in front of the block's own. Selected
 * or not, the block stands in the same place of the tree: its text would lose the focus otherwise.
 */
const withBlockControls: <Props extends StyledBlockProps>(
  Edit: ComponentType<Props>,
) => ComponentType<Props> = createHigherOrderComponent(
  (Edit) => (props) => {
    const isVisible = useBlockControlsVisibility();
    const { name, attributes, setAttributes } = props as unknown as StyledBlockProps;
    return (
      <>
        {isVisible && <TypographyPanel {...{ name, attributes, setAttributes }} />}
        <Edit {...props} />
      </>
    );
  },
  'withToolbarControls',
);

/** Once, before any block is drawn. */
export function installBlockPanels(): void {
  addFilter('editor.BlockEdit', 'core/style/with-block-controls', withBlockControls);
}
