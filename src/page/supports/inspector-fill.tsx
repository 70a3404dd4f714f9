import type { BlockStyleObject } from '@/document';
import type { InspectorGroup } from '@/panels';
import type { SupportAttributes } from '@/styles';
import { BlockSettings } from '../block-settings';
import type { StyleItemsProps } from '../panels/style-panel';

/**
 * Where the items of a style panel stand among a block's settings. The panel's style is not quite that
 * of the block, which keeps presets in attributes of their own.
 */
export const createInspectorFill = (
  group: InspectorGroup,
  toStyle: (attributes: SupportAttributes) => BlockStyleObject | undefined,
  toAttributes: (style: BlockStyleObject) => SupportAttributes,
) =>
  function InspectorFill(props: Pick<StyleItemsProps, 'resetAllFilter' | 'children'>) {
    const reset = (attributes: SupportAttributes) => ({
      ...attributes,
      ...toAttributes(props.resetAllFilter(toStyle(attributes) ?? {})),
    });
    return (
      <BlockSettings group={group} resetAllFilter={reset}>
        {props.children}
      </BlockSettings>
    );
  };
