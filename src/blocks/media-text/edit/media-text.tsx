import { useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import {
  BlockControls,
  BlockVerticalAlignmentToolbar,
  type EditProps,
  InnerBlocks,
} from '@/canvas';
import type { Template } from '@/content';
import { ToolbarButton, ToolbarGroup } from '@/controls';
import { glyphs } from '@/icons';
import { __, isRTL } from '@/platform';
import { getInnerWidth } from '../../edit/block-look';
import { ReplaceButton } from '../../edit/media-block';
import { clampMediaWidth } from '../media';
import type { MediaTextAttributes } from '../saved-form';
import { MediaContainer } from './media-container';
import { MediaTextSettings } from './media-text-settings';

const template: Template = [['core/paragraph']];

/**
 * The least width for media beside the other blocks. In a narrower block it stands above or below
 * them.
 */
const leastWidthBeside = 480;

const alignments: Readonly<Record<string, ViewStyle['alignItems']>> = {
  top: 'flex-start',
  bottom: 'flex-end',
};

/** A picture or film with blocks beside it. */
export function MediaTextEdit(props: EditProps<MediaTextAttributes>) {
  const { attributes, isSelected, style, blockWidth } = props;
  const { mediaPosition, mediaWidth, verticalAlignment, imageFill } = attributes;
  const openPicker = useRef<() => void>(undefined);
  const [wasMediaSelected, setMediaSelected] = useState(false);
  if (wasMediaSelected && !isSelected) setMediaSelected(false);

  const isStacked = attributes.isStackedOnMobile && blockWidth < leastWidthBeside;
  const share = isStacked ? 100 : clampMediaWidth(mediaWidth);
  const isLast = mediaPosition === 'right';
  const { backgroundColor } = style;
  const shareOfOthers = isStacked ? 100 : 100 - share;
  const padding = isStacked && !backgroundColor ? 0 : gap;
  return (
    <View
      style={[
        { backgroundColor },
        isStacked
          ? { flexDirection: isLast ? 'column-reverse' : 'column' }
          : {
              flexDirection: isLast ? 'row-reverse' : 'row',
              alignItems: alignments[verticalAlignment ?? ''] ?? 'center',
            },
      ]}
    >
      {isSelected && (
        <MediaTextControls
          {...props}
          isMediaSelected={wasMediaSelected}
          replaceMedia={() => openPicker.current?.()}
        />
      )}
      {isSelected && <MediaTextSettings {...props} />}
      <View style={[{ width: `${share}%` }, imageFill && !isStacked && styles.filled]}>
        <MediaContainer
          {...props}
          isMediaSelected={wasMediaSelected}
          isStacked={isStacked}
          onMediaSelected={() => setMediaSelected(true)}
          openPicker={openPicker}
        />
      </View>
      <View
        style={[
          { width: `${shareOfOthers}%`, paddingHorizontal: padding },
          isStacked && (isLast ? styles.above : styles.below),
          backgroundColor && styles.onGround,
        ]}
      >
        <InnerBlocks
          blockWidth={getInnerWidth(Math.floor((blockWidth * shareOfOthers) / 100), { padding })}
          template={template}
        />
      </View>
    </View>
  );
}

interface MediaTextControlsProps extends EditProps<MediaTextAttributes> {
  readonly isMediaSelected: boolean;
  readonly replaceMedia: () => void;
}

/** The buttons that a selected block has in the toolbar. */
export function MediaTextControls(props: MediaTextControlsProps) {
  const { attributes, setAttributes, isMediaSelected, replaceMedia } = props;
  const { mediaType, mediaUrl, mediaPosition, verticalAlignment } = attributes;
  const left = { icon: glyphs.pullLeft, title: __('Show media on left') };
  const right = { icon: glyphs.pullRight, title: __('Show media on right') };
  // Posts name the sides of a text that runs from the left.
  const [first, last] = isRTL() ? [right, left] : [left, right];
  return (
    <>
      {mediaUrl && <ReplaceButton onClick={replaceMedia} title={__('Edit media')} />}
      {(!isMediaSelected || mediaType === 'video') && (
        <BlockControls>
          <ToolbarGroup>
            <ToolbarButton
              {...first}
              isActive={mediaPosition === 'left'}
              onClick={() => setAttributes({ mediaPosition: 'left' })}
            />
            <ToolbarButton
              {...last}
              isActive={mediaPosition === 'right'}
              onClick={() => setAttributes({ mediaPosition: 'right' })}
            />
          </ToolbarGroup>
          <BlockVerticalAlignmentToolbar
            onChange={(alignment) => setAttributes({ verticalAlignment: alignment })}
            value={verticalAlignment}
          />
        </BlockControls>
      )}
    </>
  );
}

const gap = 12;

const styles = StyleSheet.create({
  filled: { alignSelf: 'stretch' },
  above: { marginBottom: 2 * gap },
  below: { marginTop: 2 * gap },
  onGround: { paddingBottom: gap },
});
