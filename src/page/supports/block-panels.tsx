/*
 * Puts the colour, typography, border and dimensions panels before the edit view of a selected
 * block. The settings are worked out once here and handed to all four.
 */
import type { BlockEditProps } from '@/canvas';
import { createHigherOrderComponent } from '@/platform';
import { useBlockSettings } from '@/styles';
import type { StyledBlockProps, SupportedBlockProps } from '../page-block';
import { BorderEdit } from './border';
import { ColorEdit } from './color';
import { DimensionsEdit } from './dimensions';
import { TypographyEdit } from './typography';

/**
 * A component of its own, so that the settings hook runs only for a selected block; a hook can't
 * stand behind a condition.
 */
function StylePanels(props: SupportedBlockProps) {
  const settings = useBlockSettings(props.name, props.__unstableParentLayout);
  const block: StyledBlockProps = { ...props, settings };
  return (
    <>
      <ColorEdit {...block} />
      <TypographyEdit {...block} />
      <BorderEdit {...block} />
      <DimensionsEdit {...block} />
    </>
  );
}

/** Adds the settings that come with what a block's type supports. */
export const withBlockControls = createHigherOrderComponent<BlockEditProps>(
  (Edit) => (props) => (
    <>
      {props.isSelected && <StylePanels {...props} />}
      <Edit {...props} />
    </>
  ),
  'withToolbarControls',
);
