import { useState } from 'react';
import { View } from 'react-native';
import type { MediaItem } from '@/blocks';
import type { EditProps } from '@/canvas';
import {
  BottomSheet,
  BottomSheetConsumer,
  ColorPalette,
  ColorPicker,
  colorsUtils,
} from '@/controls';
import { blockEditorStore } from '@/document';
import { BlockIcon } from '@/inserter';
import { MediaPlaceholder } from '@/media';
import { useTrial } from '@/panels';
import { __, useDispatch } from '@/platform';
import { useScreenReaderState } from '@/platform/device';
import { useMobileGlobalStylesColors } from '@/styles';
import { ALLOWED_MEDIA_TYPES } from '../background-type';
import { COVER_DEFAULT_HEIGHT, getOverlayColorChange, NO_OVERLAY } from '../changes';
import type { CoverAttributes } from '../saved-form';
import type { CompleteChange } from './cover-look';

interface CoverPlaceholderProps extends EditProps<CoverAttributes> {
  readonly complete: CompleteChange;
  readonly onSelectMedia: (media: MediaItem) => void;
  /**
   * Says whether somebody is making a colour of their own. Meanwhile the placeholder stays in sight
   * and shows it.
   */
  readonly setColorPickerOpen: (isOpen: boolean) => void;
}

/** An empty cover: asks for a picture, a film or a colour. */
export function CoverPlaceholder(props: CoverPlaceholderProps) {
  const { clientId, attributes, setAttributes, complete, setColorPickerOpen } = props;
  const { customOverlayColor } = attributes;
  const palette = useMobileGlobalStylesColors();
  const isScreenReaderOn = useScreenReaderState();
  const { selectBlock } = useDispatch(blockEditorStore);
  const { tryOut, keep } = useTrial(clientId, setAttributes);
  const [isSheetVisible, setSheetVisible] = useState(false);
  const closeSheet = () => setSheetVisible(false);
  const [offered] = useState(() => ({ colors: palette.slice(0, 4) }));

  const getChange = (color?: string) =>
    complete(color ? getOverlayColorChange(color, palette) : NO_OVERLAY);
  function choose(color: string) {
    selectBlock(clientId);
    setAttributes(getChange(color));
  }
  function makeColor() {
    selectBlock(clientId);
    setColorPickerOpen(true);
    setSheetVisible(true);
  }
  return (
    <>
      <MediaPlaceholder
        allowedTypes={ALLOWED_MEDIA_TYPES}
        backgroundColor={customOverlayColor}
        height={COVER_DEFAULT_HEIGHT}
        hideContent={Boolean(customOverlayColor)}
        icon={<BlockIcon icon="cover" />}
        labels={{ title: __('Cover') }}
        onFocus={props.onFocus}
        onSelect={props.onSelectMedia}
      >
        <View style={{ minHeight: 50, pointerEvents: isScreenReaderOn ? 'none' : 'auto' }}>
          <ColorPalette
            currentSegment={colorsUtils.segments[0]}
            customColorIndicatorStyles={{ width: 32, height: 32 }}
            defaultSettings={offered}
            onCustomPress={makeColor}
            setColor={choose}
            shouldShowCustomLabel={false}
            shouldShowCustomVerticalSeparator={false}
          />
        </View>
      </MediaPlaceholder>
      <BottomSheet
        accessibilityLabel={__('Select a color')}
        contentStyle={{ paddingHorizontal: 0 }}
        hideHeader
        isVisible={isSheetVisible}
        onClose={closeSheet}
        onDismiss={() => setColorPickerOpen(false)}
      >
        <BottomSheetConsumer>
          {({ listProps, safeAreaBottomInset, ...sheet }) => (
            <ColorPicker
              {...sheet}
              bottomLabelText={__('Select a color')}
              onBottomSheetClosed={keep}
              onNavigationBack={closeSheet}
              setColor={(color) => tryOut(getChange(color))}
            />
          )}
        </BottomSheetConsumer>
      </BottomSheet>
    </>
  );
}
