import { addFilter } from '@/platform';
import { align } from './align';
import { border } from './border';
import { color } from './color';
import { layout } from './layout';
import {
  anchor,
  ariaLabel,
  customClassName,
  generatedClassName,
  lightBlockWrapper,
} from './root-element';
import { style } from './style';
import type { BlockSupport } from './support';
import { addFluidFontSize, typography } from './typography';

/**
 * All supports. Their order is the order of the classes of a saved block, which stored posts have.
 */
const blockSupports: readonly BlockSupport[] = [
  lightBlockWrapper,
  align,
  anchor,
  customClassName,
  generatedClassName,
  border,
  color,
  typography,
  style,
  layout,
  ariaLabel,
];

const hooks = {
  registration: 'blocks.registerBlockType',
  saveProps: 'blocks.getSaveContent.extraProps',
  transforms: 'blocks.switchToBlockType.transformedBlock',
} as const;

/**
 * Makes the supports that block types declare work. Comes before the first block type is
 * registered; a second call changes nothing.
 */
export function installBlockSupports(): void {
  for (const support of blockSupports)
    for (const half of Object.keys(hooks) as (keyof typeof hooks)[])
      for (const [namespace, callback] of Object.entries(support[half] ?? {}))
        addFilter(hooks[half], namespace, callback);
  addFilter(
    hooks.registration,
    'core/font-size/addEditPropsForFluidCustomFontSizes',
    addFluidFontSize,
    11,
  );
}
