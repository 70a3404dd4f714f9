import { ScrollView, StyleSheet, View } from 'react-native';
import { readWholeNumber } from '@/blocks';
import { isRichTextEmpty } from '@/content';
import { keepFocus } from '@/controls';
import { requestImageFullscreenPreview } from '@/host-bridge';
import { glyphs, Icon } from '@/icons';
import {
  askAboutUpload,
  BlockTouchable,
  Image,
  isMediaAddress,
  MediaUploadProgress,
} from '@/media';
import { __, isRTL } from '@/platform';
import { createStyles, Touchable } from '@/platform/device';
import { RichText } from '@/text';
import { describeCaption } from '../../edit/caption-label';
import { type GalleryItem, toGalleryItem } from '../own-images';

interface GalleryImageProps {
  readonly item: GalleryItem;
  readonly accessibilityLabel: string;
  readonly isCropped: boolean;
  readonly isBlockSelected: boolean;
  /** Whether this is the picture of the selected gallery that can be changed. */
  readonly isChosen: boolean;
  readonly onChoose: () => void;
  readonly onChange: (changes: Partial<GalleryItem>) => void;
  readonly onRemove: () => void;
  // The first picture can't be moved backward, and the last one not forward.
  readonly onMoveBackward?: () => void;
  readonly onMoveForward?: () => void;
}

/** A picture that is no block, with its caption on it. */
export function GalleryImage(props: GalleryImageProps) {
  const { item, isChosen, isCropped, accessibilityLabel, onChange, onChoose } = props;
  const { url = '', caption = '' } = item;
  const file = { id: readWholeNumber(item.id), url };
  const hasCaption = !isRichTextEmpty(caption);
  const styles = useStyles();

  function press(isUploadInProgress: boolean) {
    if (!isChosen) onChoose();
    const isAsked = askAboutUpload(file, isUploadInProgress);
    if (isChosen && !isAsked && isMediaAddress(url)) requestImageFullscreenPreview(url);
  }
  return (
    <View style={styles.tile}>
      <MediaUploadProgress
        mediaId={file.id}
        mediaUrl={url}
        renderContent={(upload) => {
          const isIdle = !upload.isUploadInProgress;
          const isCaptionShown = isIdle && !upload.isUploadFailed && (isChosen || hasCaption);
          return (
            <>
              <Image
                {...upload}
                alt={item.alt || accessibilityLabel}
                height="100%"
                isSelected={isChosen}
                onPress={() => press(upload.isUploadInProgress)}
                onSelectMediaUploadOption={({ id, url }) =>
                  // The description and the caption are still right for a part of the picture.
                  onChange({ ...toGalleryItem({ id, url }), alt: item.alt, caption })
                }
                mediaPickerOptions={[
                  {
                    label: __('Remove'),
                    isDestructive: true,
                    separated: true,
                    onPress: props.onRemove,
                  },
                ]}
                resizeMode={isCropped ? 'cover' : 'contain'}
                retryIcon={glyphs.warning}
                url={url}
              />
              {isCaptionShown && (
                <Caption
                  isChosen={isChosen}
                  onChange={(html) => onChange({ caption: html })}
                  value={caption}
                />
              )}
              {isChosen && isIdle && <Movers {...props} />}
              {!isChosen && (
                <BlockTouchable
                  accessibilityLabel={
                    hasCaption
                      ? `${accessibilityLabel}. ${describeCaption.image(caption)}`
                      : accessibilityLabel
                  }
                  accessibilityRole="button"
                  isSelected={props.isBlockSelected}
                  onPress={() => press(upload.isUploadInProgress)}
                  style={styles.cover}
                />
              )}
            </>
          );
        }}
      />
    </View>
  );
}

interface CaptionProps extends Pick<GalleryImageProps, 'isChosen'> {
  readonly value: string;
  readonly onChange: (html: string) => void;
}

function Caption({ isChosen, value, onChange }: CaptionProps) {
  const styles = useStyles();
  return (
    <View style={[styles.caption, !isChosen && styles.untouchable]}>
      <ScrollView bounces={false} keyboardShouldPersistTaps="always" nestedScrollEnabled>
        <RichText
          isSecondary
          accessibilityLabel={describeCaption.image(value)}
          deleteEnter
          fontSize={12}
          onChange={onChange}
          placeholder={isChosen ? __('Add caption') : ''}
          placeholderTextColor={styles.hint.color}
          style={styles.text}
          tagName="p"
          textAlign="center"
          value={value}
        />
      </ScrollView>
    </View>
  );
}

function Movers({ onMoveBackward, onMoveForward }: GalleryImageProps) {
  const [back, forth] = isRTL()
    ? [glyphs.arrowRight, glyphs.arrowLeft]
    : [glyphs.arrowLeft, glyphs.arrowRight];
  const styles = useStyles();
  return (
    <View style={styles.movers}>
      <Mover icon={back} label={__('Move Image Backward')} onPress={onMoveBackward} />
      <View style={styles.line} />
      <Mover icon={forth} label={__('Move Image Forward')} onPress={onMoveForward} />
    </View>
  );
}

interface MoverProps {
  readonly icon: (typeof glyphs)['arrowLeft'];
  readonly label: string;
  readonly onPress?: () => void;
}

function Mover({ icon, label, onPress }: MoverProps) {
  const styles = useStyles();
  return (
    <Touchable
      {...keepFocus}
      accessibilityLabel={label}
      accessibilityRole="button"
      disabled={!onPress}
      onPress={onPress}
      style={[styles.mover, !onPress && styles.disabled]}
    >
      <Icon color={styles.glyph.color} icon={icon} size={15} />
    </Touchable>
  );
}

const useStyles = createStyles((colors) => ({
  tile: { height: 150, backgroundColor: colors.mediaGround },
  cover: { ...StyleSheet.absoluteFill, zIndex: 1 },
  caption: {
    position: 'absolute',
    bottom: 2,
    left: 2,
    right: 2,
    zIndex: 1,
    // The caption leaves room for the buttons above that move the picture.
    maxHeight: 103,
    backgroundColor: colors.mediaShade,
  },
  untouchable: { pointerEvents: 'none' },
  text: { color: colors.onMedia },
  hint: { color: colors.onMedia },
  movers: {
    position: 'absolute',
    top: 0,
    start: 0,
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 2,
    backgroundColor: colors.floating,
  },
  mover: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  glyph: { color: colors.onFloating },
  line: { width: 1, height: 20, backgroundColor: colors.floatingLine },
}));
