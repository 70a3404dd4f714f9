import type { ComponentType } from 'react';
import { createHigherOrderComponent } from '@/platform';
import type { SupportedBlockProps } from '../page-block';
import { BorderEdit } from './border';
import { ColorEdit } from './color';
import { DimensionsEdit } from './dimensions';
import { TypographyEdit } from './typography';

const StylePanels = (block: SupportedBlockProps) => (
  <>
    <ColorEdit {...block} />
    <TypographyEdit {...block} />
    <BorderEdit {...block} />
    <DimensionsEdit {...block} />
  </>
);

/** Adds the settings that come with what a block's type supports. */
export const withBlockControls = createHigherOrderComponent(
  (Edit: ComponentType<any>) => (props) => (
    <>
      {props.isSelected && <StylePanels {...props} />}
      <Edit {...props} />
    </>
  ),
  'withToolbarControls',
);
