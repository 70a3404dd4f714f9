/*
 * Holds the layout types, finds one by name, and narrows the alignments that a block asks for to
 * those its parent's layout permits. A lookup by name picks the type; where the theme supports
 * layouts, that type offers the alignments itself.
 */
import { constrained } from './constrained';
import { flex } from './flex';
import { flow } from './flow';
import { grid } from './grid';
import type { AlignmentOption, BlockLayout, LayoutType } from './layout-type';

const layoutTypes: readonly LayoutType[] = [flow, flex, constrained, grid];

export const getLayoutTypes = (): readonly LayoutType[] => layoutTypes;

/** The flow layout for a name that content made up. */
export const getLayoutType = (name = 'default'): LayoutType =>
  layoutTypes.find((type) => type.name === name) ?? flow;

const ALL_ALIGNMENTS = ['none', 'left', 'center', 'right', 'wide', 'full'];

export interface AlignmentSettings {
  readonly alignWide?: boolean;
  /** Whether the theme supports layouts. */
  readonly supportsLayout?: boolean;
  readonly __unstableIsBlockBasedTheme?: boolean;
}

/** The alignments that a block may take inside its parent's layout, of those that it asks for. */
export function getBlockAlignmentOptions(
  controls: readonly string[] = ALL_ALIGNMENTS,
  layout: BlockLayout = {},
  settings: AlignmentSettings = {},
): readonly AlignmentOption[] {
  // 'none' has to be in the list to survive the filters below: ['wide'] becomes ['none', 'wide'].
  const enabled = controls.includes('none') ? controls : ['none', ...controls];
  const type = getLayoutType(layout.type);
  const { alignments } = layout;
  let options: readonly AlignmentOption[] = [];
  // Without layout support, a layout's own `alignments` lets 'wide' and 'full' through even when
  // `alignWide` is off.
  if (settings.supportsLayout)
    options = type
      .getAlignments(layout, settings.__unstableIsBlockBasedTheme)
      .filter(({ name }) => enabled.includes(name));
  else if (type.name === 'default' || type.name === 'constrained')
    options = enabled
      .filter(
        (name) =>
          (alignments ?? ALL_ALIGNMENTS).includes(name) &&
          (alignments || settings.alignWide || (name !== 'wide' && name !== 'full')),
      )
      .map((name) => ({ name }));
  // 'none' alone is no choice. Asking for ['wide'] with neither layout support nor `alignWide`
  // leaves ['none'], which becomes [].
  return options.length === 1 && options[0].name === 'none' ? [] : options;
}
