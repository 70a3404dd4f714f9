import { memo } from 'react';
import { addFilter, createHigherOrderComponent, type HookTypes } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { AnchorField } from './anchor-field';
import { ColorEdit } from './color-edit';
import { TypographyPanel } from './typography-panel';

/** What the settings that come with a block's type get of the block. */
export interface StyledBlockProps {
  readonly name: string;
  readonly clientId: string;
  readonly attributes: SupportAttributes;
  readonly setAttributes: (attributes: Partial<SupportAttributes>) => void;
}

/** All that the settings show; a letter in the block's text draws none of them again. */
const shown = ['anchor', 'style', 'textColor', 'backgroundColor', 'gradient', 'fontSize'] as const;

const BlockPanels = memo(
  (block: StyledBlockProps) => (
    <>
      <AnchorField {...block} />
      <ColorEdit {...block} />
      <TypographyPanel {...block} />
    </>
  ),
  (former, next) =>
    former.clientId === next.clientId &&
    former.name === next.name &&
    former.setAttributes === next.setAttributes &&
    shown.every((name) => former.attributes[name] === next.attributes[name]),
);

/**
 * Adds the settings that come with what a block type supports, in front of the block's own. Blocks
 * that aren't selected have none. Selected or not, the block stands in the same place of the tree: its
 * text would lose the focus otherwise.
 */
const withBlockControls: HookTypes['editor.BlockEdit'] = createHigherOrderComponent(
  (Edit) => (props) => {
    const { name, clientId, attributes, setAttributes, isSelected } = props;
    return (
      <>
        {isSelected && <BlockPanels {...{ name, clientId, attributes, setAttributes }} />}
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
