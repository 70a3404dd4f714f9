import type { ComponentType } from 'react';
import { createHigherOrderComponent } from '@/platform';
import type { SupportedBlockProps } from '../page-block';
import { ColorEdit } from './color';

/** The colours come first, then typography, border and dimensions. */
const StylePanels = (block: SupportedBlockProps) => <ColorEdit {...block} />;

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
