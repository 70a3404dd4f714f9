import { type Attributes, getBlockSupport, hasBlockSupport } from '@/content';
import { kebabCase } from '../../theme/preset-names';
import { type BlockSupport, declareTypedAttribute } from '../support';
import type { BlockLayout, LayoutDefinitions } from './layout-type';

export const LAYOUT_SUPPORT_KEY = '__experimentalLayout';

/** Writes nothing into saved HTML: the site lays a container out from its comment. */
export const layout: BlockSupport = {
  registration: {
    'core/layout/addAttribute': (type) =>
      hasBlockSupport(type, LAYOUT_SUPPORT_KEY)
        ? declareTypedAttribute(type, 'layout', { type: 'object' })
        : type,
  },
};

/** The layout in force: the block's own, with its older forms understood, or its type's default. */
export function getUsedLayout(blockName: string, { layout: own }: Attributes): BlockLayout {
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
  attributes: Attributes,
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
  { selfStretch, flexSize }: { readonly selfStretch?: string; readonly flexSize?: string } = {},
): string {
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
