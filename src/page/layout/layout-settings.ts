import type { BlockLayout } from '@/styles';
import type { LayoutSupport } from './layout-controls';

/** What the theme and the editor say of layouts. */
interface LayoutContext {
  /** Whether the theme lets people change how ordinary containers lay out. */
  readonly supportsLayout?: boolean;
  /** Whether the theme says how wide content gets. */
  readonly hasWidths: boolean;
}

/** The settings that a container shows of its layout. */
export interface LayoutSettings {
  /** The layout that the controls change. */
  readonly layout: BlockLayout;
  /** Whether its blocks keep to the content's width; nothing where that isn't asked. */
  readonly usesContentWidth?: boolean;
  /** The type whose button is pressed, where another one can be chosen. */
  readonly switchedType?: string;
  /** The type whose controls are shown. */
  readonly controls?: string;
  readonly hasToolbar: boolean;
}

const isInRows = (type = 'default') => type === 'default' || type === 'constrained';

/** Nothing for a container whose layout can't be changed. */
export function getLayoutSettings(
  own: BlockLayout | undefined,
  support: LayoutSupport,
  { supportsLayout, hasWidths }: LayoutContext,
): LayoutSettings | undefined {
  const layout = own ?? support.default ?? {};
  const { type = 'default', inherit = false, contentSize } = layout;
  if (support.allowEditing === false || (isInRows(type) && !supportsLayout)) return undefined;
  const isAsked =
    support.allowInheriting !== false &&
    hasWidths &&
    (isInRows(own?.type) || Boolean(own?.inherit));
  // An older layout says by its widths alone that it is constrained.
  const isOlder = !layout.type && Boolean(contentSize || inherit);
  return {
    layout,
    usesContentWidth: isAsked
      ? type === 'constrained' || inherit || Boolean(contentSize)
      : undefined,
    switchedType: !inherit && support.allowSwitching ? type : undefined,
    controls: type !== 'default' ? type : isOlder ? 'constrained' : undefined,
    hasToolbar: !inherit,
  };
}
