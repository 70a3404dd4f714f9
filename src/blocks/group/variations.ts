import type { Attributes, BlockVariation } from '@/content';
import { __, _x } from '@/platform';

/**
 * Makes a variation. Its texts are functions, since this module loads before the language is known.
 */
const variation = (
  title: () => string,
  description: () => string,
  others: BlockVariation,
): BlockVariation => ({
  ...others,
  get title() {
    return title();
  },
  get description() {
    return description();
  },
  scope: ['block', 'inserter', 'transform'],
});

/** Switches that a host may set before the editor loads, to try what isn't offered yet. */
interface Flags {
  readonly __experimentalEnableGroupGridVariation?: boolean;
}

const grid = variation(
  () => __('Grid'),
  () => __('Arrange blocks in a grid.'),
  {
    name: 'group-grid',
    icon: 'grid',
    attributes: { layout: { type: 'grid' } },
    isActive: ({ layout }: Attributes) => layout?.type === 'grid',
  },
);

/** The ways in which a group arranges its blocks. */
export const variations: readonly BlockVariation[] = [
  variation(
    () => __('Group'),
    () => __('Gather blocks in a container.'),
    {
      name: 'group',
      icon: 'group',
      attributes: { layout: { type: 'constrained' } },
      isDefault: true,
      isActive: ({ layout }: Attributes) =>
        !layout?.type || layout.type === 'default' || layout.type === 'constrained',
    },
  ),
  variation(
    () => _x('Row', 'single horizontal line'),
    () => __('Arrange blocks horizontally.'),
    {
      name: 'group-row',
      icon: 'row',
      attributes: { layout: { type: 'flex', flexWrap: 'nowrap' } },
      isActive: ({ layout }: Attributes) =>
        layout?.type === 'flex' && (layout.orientation ?? 'horizontal') === 'horizontal',
    },
  ),
  variation(
    () => __('Stack'),
    () => __('Arrange blocks vertically.'),
    {
      name: 'group-stack',
      icon: 'stack',
      attributes: { layout: { type: 'flex', orientation: 'vertical' } },
      isActive: ({ layout }: Attributes) =>
        layout?.type === 'flex' && layout.orientation === 'vertical',
    },
  ),
  ...((globalThis as Flags).__experimentalEnableGroupGridVariation ? [grid] : []),
];
