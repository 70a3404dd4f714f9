import { type ReactNode, useMemo } from 'react';
import { getAccessibleBlockLabel, getEditWrapperProps } from '@/content';
import { Boundary } from '@/controls';
import { useRegistry } from '@/platform';
import { GlobalStylesContext } from '@/styles/phone';
import { alignmentHelpers, fillsWindow } from '../alignment/alignment';
import { BlockToolbarStrip } from '../toolbar/block-toolbar-strip';
import { BlockEdit } from './block-edit';
import { createBlockHandlers } from './block-handlers';
import { FailedBlock } from './failed-block';
import { BlockInvalidWarning } from './invalid-warning';
import { PressArea } from './press-area';
import { BlockSelectionOutline, InnerBlockOutline } from './selection-outline';
import { BlockWidthProvider, type Surroundings } from './surroundings';
import type { ShownBlock } from './use-shown-block';

interface BlockBodyProps {
  readonly block: ShownBlock;
  readonly surroundings: Surroundings;
  /** The block's margin on both sides. */
  readonly marginHorizontal: number;
  readonly blockWidth: number;
  /** How much of it the controls below the block can have; absent: all. */
  readonly controlsRoom?: number;
}

const noAttributes: Readonly<Record<string, any>> = {};

/** A block with what stands around it: it can be pressed, and shows that it is selected. */
export function BlockBody(props: BlockBodyProps) {
  const { block } = props;
  return (
    <Boundary
      instead={(retry) => (
        // Whatever reads its attributes may be what has failed.
        <Body {...props} block={{ ...block, attributes: noAttributes }}>
          <FailedBlock clientId={block.clientId} name={block.name} onChange={retry} />
        </Body>
      )}
    >
      <Body {...props} />
    </Boundary>
  );
}

interface BodyProps extends BlockBodyProps {
  /** In the place of the block's own view. */
  readonly children?: ReactNode;
}

function Body(props: BodyProps) {
  const { block, surroundings, marginHorizontal, blockWidth } = props;
  const { controlsRoom = blockWidth, children } = props;
  const { clientId, name, type, attributes, isValid, isSelected, canRemove } = block;
  const { marginVertical, isLocked, isParentSelected, isStackedHorizontally } = surroundings;
  const margins = { marginHorizontal, marginVertical };
  const registry = useRegistry();
  const handlers = useMemo(() => createBlockHandlers(registry, clientId), [registry, clientId]);
  const wrapperProps = useMemo(() => getEditWrapperProps(type, attributes), [type, attributes]);
  const style = surroundings.getBlockStyle(name, attributes, wrapperProps.style);
  const isInSelection = isSelected || block.hasSelectedInnerBlock;

  return (
    <PressArea
      label={
        !isInSelection && type
          ? getAccessibleBlockLabel(type, attributes, block.index + 1)
          : undefined
      }
      onPress={handlers.selectTapped}
      onTouch={handlers.noteTouch}
      {...margins}
    >
      {isSelected && (
        <BlockSelectionOutline
          align={attributes.align}
          blockWidth={blockWidth}
          name={name}
          {...margins}
        />
      )}
      {isParentSelected && <InnerBlockOutline {...margins} />}
      {children ??
        (isValid ? (
          <GlobalStylesContext value={style}>
            <BlockWidthProvider value={blockWidth}>
              <BlockEdit
                name={name}
                clientId={clientId}
                attributes={attributes}
                isSelected={isSelected}
                isSelectionEnabled={surroundings.isSelectionEnabled}
                blockWidth={blockWidth}
                contentStyle={surroundings.contentStyle}
                parentWidth={surroundings.parentWidth}
                parentBlockAlignment={surroundings.parentBlockAlignment}
                setAttributes={handlers.setAttributes}
                toggleSelection={handlers.toggleSelection}
                insertBlocksAfter={isLocked ? undefined : handlers.insertBlocksAfter}
                mergeBlocks={canRemove ? handlers.mergeBlocks : undefined}
                onReplace={canRemove ? handlers.onReplace : undefined}
                onRemove={canRemove ? handlers.onRemove : undefined}
                onFocus={handlers.onFocus}
                style={style}
                wrapperProps={wrapperProps}
                __unstableParentLayout={surroundings.parentLayout}
              />
            </BlockWidthProvider>
          </GlobalStylesContext>
        ) : (
          <BlockInvalidWarning clientId={clientId} />
        ))}
      {isSelected && (
        <Boundary>
          <BlockToolbarStrip
            clientId={clientId}
            color={style.baseColors?.color?.text}
            index={block.index}
            isFullWidth={
              alignmentHelpers.isFullWidth(attributes.align) ||
              fillsWindow(blockWidth, surroundings.window)
            }
            isStackedHorizontally={isStackedHorizontally}
            onDelete={surroundings.onDeleteBlock}
            room={controlsRoom}
          />
        </Boundary>
      )}
    </PressArea>
  );
}
