import { cloneElement, isValidElement, type ReactNode } from 'react';
import { applyFilters, hasFilter, isShallowEqual, renderToString } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import type { BlockType, Save, SaveProps } from '../blocks/block-type';
import { registeredType } from '../blocks/create-block';
import { keepingSaveContext, type SaveContext, setSaveContext } from './save-context';

declare module '@/platform/hooks' {
  interface HookTypes {
    /** For the properties of a saved block's root element; the record may be changed in place. */
    'blocks.getSaveContent.extraProps': (
      props: Record<string, any>,
      type: BlockType,
      attributes: Attributes,
    ) => Record<string, any>;
    'blocks.getSaveElement': (
      element: ReactNode,
      type: BlockType,
      attributes: Attributes,
    ) => ReactNode;
  }
}

const noBlocks: readonly Block[] = [];
const extraProps = 'blocks.getSaveContent.extraProps';

type SaveClass = new (
  props: Pick<SaveProps, 'attributes'>,
) => { render(props: SaveProps): ReactNode };

function callSave(save: Save | SaveClass, props: SaveProps): ReactNode {
  if (!save.prototype?.render) return (save as Save)(props);
  return new (save as SaveClass)({ attributes: props.attributes }).render(props);
}

function saveElement(context: SaveContext): ReactNode {
  const { blockType, attributes, innerBlocks } = context;
  setSaveContext(context);
  let element = callSave(blockType.save, { attributes, innerBlocks });
  // From version 2 on the save function asks for these itself, where it wants them.
  const isGivenProps = !((blockType.apiVersion ?? 1) > 1) && hasFilter(extraProps);
  if (isGivenProps && isValidElement<Record<string, unknown>>(element)) {
    const props = applyFilters(extraProps, { ...element.props }, blockType, attributes);
    if (!isShallowEqual(props, element.props)) element = cloneElement(element, props);
  }
  return applyFilters('blocks.getSaveElement', element, blockType, attributes);
}

function contextOf(
  nameOrType: string | BlockType,
  attributes: Attributes,
  innerBlocks: readonly Block[] = noBlocks,
): SaveContext {
  const blockType = typeof nameOrType === 'string' ? registeredType(nameOrType) : nameOrType;
  return { blockType, attributes, innerBlocks };
}

/** What a block's type writes for it, as an element. Inner components of it may still ask for the save context. */
export function getSaveElement(
  nameOrType: string | BlockType,
  attributes: Attributes,
  innerBlocks?: readonly Block[],
): ReactNode {
  return saveElement(contextOf(nameOrType, attributes, innerBlocks));
}

/** The HTML of a block, without its delimiters. */
export function getSaveContent(
  nameOrType: string | BlockType,
  attributes: Attributes,
  innerBlocks?: readonly Block[],
): string {
  return saveMarkup(contextOf(nameOrType, attributes, innerBlocks));
}

export function saveMarkup(context: SaveContext): string {
  return keepingSaveContext(() => renderToString(saveElement(context)));
}
