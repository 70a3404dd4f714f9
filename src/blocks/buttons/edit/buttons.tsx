/*
 * Draws a row of buttons in the native editor as inner blocks that may only be core/button, with a
 * control for their justification. The store tells ButtonsEdit whether the row or one of its
 * buttons is selected, which decides if the appender shows, and whether one button is left, in
 * which case deleting it removes the row as well. A press on the appender goes to the debounced
 * function of useAppendButton, which reads the store when the pause ends, not at the press.
 */
import { debounce } from 'es-toolkit';
import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { BlockControls, type EditProps, InnerBlocks, JustifyContentControl } from '@/canvas';
import { createBlock, getBlockSupport, type Template } from '@/content';
import { blockEditorStore } from '@/document';
import { useRegistry, useSelect } from '@/platform';
import { RowAppender } from '../../edit/row-appender';
import type { ButtonsAttributes } from '../saved-form';

const allowedBlocks = ['core/button'];
const justifications = ['left', 'center', 'right'];
/** In milliseconds: taps that follow one another faster than this add one button. */
const pause = 200;
const gap = 6;
const buttonLayout = { type: 'default', alignments: [] };

/** Adds a button at the end, and has the person write on it. */
function useAppendButton(clientId: string) {
  const registry = useRegistry();
  // The debounced function has to outlive a render: a new one would have a timer of its own, and
  // two quick taps could then add two buttons.
  const append = useMemo(
    () =>
      debounce(() => {
        const { getBlock, getBlockCount } = registry.select(blockEditorStore);
        const { insertBlock, selectBlock } = registry.dispatch(blockEditorStore);
        // The row may have been removed during the pause.
        if (!getBlock(clientId)) return;
        const button = createBlock('core/button');
        registry.batch(() => {
          // In a row of three the count is 3, the index just after the last button. The insertion
          // comes before the selection, which needs the button to be there.
          insertBlock(button, getBlockCount(clientId), clientId, false);
          selectBlock(button.clientId);
        });
      }, pause),
    [registry, clientId],
  );
  // Drops a tap that still waits when the row unmounts or its id changes.
  useEffect(() => append.cancel, [append]);
  return append;
}

export function ButtonsEdit(props: EditProps<ButtonsAttributes>) {
  const { clientId, name, attributes, setAttributes, isSelected, blockWidth } = props;
  // A row without a layout starts from the default in the block's supports, so that choosing a
  // justification stores the rest of that default with it.
  const { layout = getBlockSupport(name, '__experimentalLayout')?.default } = attributes;
  const { removeBlock } = useRegistry().dispatch(blockEditorStore);
  const append = useAppendButton(clientId);
  const { isOnly, isButtonSelected, preferredStyle } = useSelect(
    (select) => {
      const canvas = select(blockEditorStore);
      const selected = canvas.getSelectedBlockClientId();
      const { value } = canvas.getSettings().__experimentalPreferredStyleVariations ?? {};
      return {
        isOnly: canvas.getBlockCount(clientId) === 1,
        isButtonSelected: selected && canvas.getBlockRootClientId(selected) === clientId,
        preferredStyle: value?.['core/button'],
      };
    },
    [clientId],
  );
  // A preferred style of 'outline' gives the first button the class is-style-outline; without a
  // preference it starts with no attributes.
  const template = useMemo(
    (): Template => [
      ['core/button', preferredStyle ? { className: `is-style-${preferredStyle}` } : {}],
    ],
    [preferredStyle],
  );
  const hasAppender = isSelected || isButtonSelected;
  return (
    <View>
      {isSelected && (
        <BlockControls group="block">
          <JustifyContentControl
            allowedControls={justifications}
            onChange={(justifyContent) => setAttributes({ layout: { ...layout, justifyContent } })}
            value={layout?.justifyContent}
          />
        </BlockControls>
      )}
      <InnerBlocks
        __experimentalLayout={buttonLayout}
        allowedBlocks={allowedBlocks}
        blockWidth={blockWidth}
        horizontalAlignment={layout?.justifyContent}
        marginHorizontal={gap}
        marginVertical={gap}
        onDeleteBlock={isOnly ? () => removeBlock(clientId) : undefined}
        orientation="horizontal"
        parentWidth={blockWidth}
        renderFooterAppender={() => (hasAppender ? <RowAppender onAddBlock={append} /> : null)}
        template={template}
        templateInsertUpdatesSelection
      />
    </View>
  );
}
