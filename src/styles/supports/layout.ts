import { getBlockSupport, hasBlockSupport } from '@/content';
import { kebabCase } from '../theme/class-names';
import { type AlignmentOption, getLayoutType, type LayoutDefinitions } from './layout-types';
import { type BlockSupport, declareTypedAttribute, type SupportAttributes } from './support';

/** How a container arranges its inner blocks: its `layout` attribute. */
export interface BlockLayout {
  /** Name of the layout type; absent means "default". */
  readonly type?: string;
  /** Whether the layout is a constrained one, in its older form. */
  readonly inherit?: boolean;
  /** Width of ordinary children, a CSS length. */
  readonly contentSize?: string;
  /** Width of children aligned "wide". */
  readonly wideSize?: string;
  readonly justifyContent?: string;
  readonly orientation?: string;
  readonly verticalAlignment?: string;
  readonly flexWrap?: string;
  readonly minimumColumnWidth?: string;
  /** Alignments for the children, in place of those that the layout would offer. */
  readonly alignments?: readonly string[];
}

export const LAYOUT_SUPPORT_KEY = '__experimentalLayout';

/**
 * The layout support. It writes nothing into saved HTML: the site lays a container out by its
 * comment.
 */
export const layout: BlockSupport = {
  registration: {
    'core/layout/addAttribute': (type) =>
      hasBlockSupport(type, LAYOUT_SUPPORT_KEY)
        ? declareTypedAttribute(type, 'layout', { type: 'object' })
        : type,
  },
};

/** The layout in force: the block's own, with its older forms understood, or its type's default. */
export function getUsedLayout(blockName: string, { layout: own }: SupportAttributes): BlockLayout {
  if (own?.inherit || own?.contentSize || own?.wideSize) return { ...own, type: 'constrained' };
  return own ?? getBlockSupport(blockName, LAYOUT_SUPPORT_KEY)?.default ?? {};
}

export interface LayoutClassSettings {
  readonly definitions?: LayoutDefinitions;
  readonly useRootPaddingAwareAlignments?: boolean;
}

/** The classes by which a page's style sheets lay a container out. */
export function getLayoutClasses(
  blockName: string,
  attributes: SupportAttributes,
  { definitions, useRootPaddingAwareAlignments }: LayoutClassSettings = {},
): readonly string[] {
  const used = getUsedLayout(blockName, attributes);
  const { type = 'default', inherit, contentSize, orientation, justifyContent, flexWrap } = used;
  const base = definitions?.[type]?.className;
  const isConstrained = inherit || contentSize || type === 'constrained';
  return [
    base,
    base && `qz-block-${blockName.split('/').at(-1)}-${base}`,
    useRootPaddingAwareAlignments && isConstrained && 'has-global-padding',
    orientation && `is-${kebabCase(orientation)}`,
    justifyContent && `is-content-justification-${kebabCase(justifyContent)}`,
    flexWrap === 'nowrap' && 'is-nowrap',
  ].filter((className): className is string => !!className);
}

/** The size that a child asks for inside a flex container: the `layout` of its own style. */
export function getChildLayoutCSS(
  selector: string,
  layout?: { readonly selfStretch?: string; readonly flexSize?: string } | null,
): string {
  const { selfStretch, flexSize } = layout ?? {};
  if (selfStretch === 'fill')
    return `${selector} {
				flex-grow: 1;
			}`;
  if (selfStretch !== 'fixed' || !flexSize) return '';
  return `${selector} {
				flex-basis: ${flexSize};
				box-sizing: border-box;
			}`;
}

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
  const enabled = controls.includes('none') ? controls : ['none', ...controls];
  const type = getLayoutType(layout.type);
  const { alignments } = layout;
  let options: readonly AlignmentOption[] = [];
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
  return options.length === 1 && options[0].name === 'none' ? [] : options;
}
