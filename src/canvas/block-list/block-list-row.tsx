import { memo, type ReactNode, useMemo, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { InsertionPointMarker } from '@/inserter';
import { BlockBody } from '../block/block-body';
import type { Surroundings } from '../block/surroundings';
import { useShownBlock } from '../block/use-shown-block';
import { getWrapperStyles } from '../wrapper-styles';

export interface BlockListRowProps extends Pick<ViewProps, 'onLayout'> {
  readonly clientId: string;
  /** Where the next block goes, when that is beside this one. */
  readonly marker?: 'before' | 'after';
  /** Counts from 1. */
  readonly position: number;
  readonly surroundings: Surroundings;
  /** Lies over the block while it is dragged. */
  readonly veil?: ReactNode;
  /** Given once the block has gone from the list, for what is left of it there; it may be elsewhere. */
  readonly goneStyle?: ViewProps['style'];
}

/** One block of a list, as wide as its alignment and its container let it be. */
export const BlockListRow = memo(function BlockListRow({
  clientId,
  marker,
  position,
  surroundings,
  veil,
  onLayout,
  goneStyle,
}: BlockListRowProps) {
  const block = useShownBlock(clientId);
  const name = block?.name;
  const align: string | undefined = block?.attributes.align;
  const look = useMemo(() => {
    const options = {
      ...surroundings,
      align,
      blockName: name,
      givenWidth: Number(surroundings.contentStyle?.[clientId]?.width ?? 0),
      hasParents: Boolean(surroundings.rootClientId),
    };
    return getWrapperStyles(options, surroundings.window);
  }, [surroundings, align, name, clientId]);
  const [rowWidth, setRowWidth] = useState(look.isInLine ? undefined : look.expectedWidth);
  if (!block || goneStyle) return <View style={goneStyle} />;

  const blockWidth = (rowWidth ?? look.expectedWidth) - 2 * look.inset;
  const place = marker && (
    <InsertionPointMarker testID={`block-insertion-point-${marker}-row-${position}`} />
  );
  return (
    <View
      onLayout={(event) => {
        onLayout?.(event);
        const width = Math.floor(event.nativeEvent.layout.width);
        if (width) setRowWidth(width);
      }}
      style={look.styles}
    >
      {marker === 'before' && place}
      <BlockBody
        block={block}
        blockWidth={blockWidth}
        // As long as its width isn't known, they mustn't make it wider.
        controlsRoom={rowWidth === undefined ? 0 : blockWidth}
        marginHorizontal={look.marginHorizontal ?? 0}
        surroundings={surroundings}
      />
      {marker === 'after' && place}
      {veil}
    </View>
  );
});
