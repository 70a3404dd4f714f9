/*
 * Draws the file block's download button and lets its text be written in place. While the text is
 * empty and the cursor is elsewhere, a hint stands in it; `HintWidth` reports how wide that hint
 * is, and the state set by it feeds back into the minimum width of the button and of the text.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { EditProps } from '@/canvas';
import { isRichTextEmpty } from '@/content';
import { __ } from '@/platform';
import { createStyles } from '@/platform/device';
import { RichText } from '@/text';
import { HintWidth } from '../../edit/hint-width';
import { useSelectedText } from '../../edit/media-block';
import { getSideOfScreen } from '../../edit/side-of-screen';
import type { FileAttributes } from '../saved-form';

interface DownloadButtonProps
  extends Pick<
    EditProps<FileAttributes>,
    'attributes' | 'setAttributes' | 'isSelected' | 'blockWidth'
  > {
  readonly isDimmed: boolean;
}

/**
 * Stands on both sides, which is why the widths below add or subtract it twice.
 */
const padding = 16;

/** The button as the site shows it; its text can be written. */
export function DownloadButton(props: DownloadButtonProps) {
  const { attributes, setAttributes, isSelected, isDimmed, blockWidth } = props;
  const { align, downloadButtonText } = attributes;
  const styles = useStyles();
  const [hintWidth, setHintWidth] = useState(0);
  // The name must equal the `identifier` of the text field below, or the hint would stay while
  // somebody writes.
  const isWritten = useSelectedText(isSelected) === 'downloadButtonText';
  const hint = isRichTextEmpty(downloadButtonText) && !isWritten ? __('Add text…') : '';
  // With a hint the text is at least as wide as the hint was measured, 0 until then; otherwise at
  // least 40, which makes the button 72 with its padding.
  const minWidth = hint ? hintWidth : 40;
  return (
    <View
      style={[
        styles.button,
        { minWidth: minWidth + 2 * padding },
        { alignSelf: align === 'center' ? align : (getSideOfScreen(align) ?? 'flex-start') },
        isDimmed && styles.dimmed,
      ]}
    >
      {hint !== '' && <HintWidth hint={hint} onMeasure={setHintWidth} />}
      <RichText
        isSecondary
        deleteEnter
        identifier="downloadButtonText"
        kind={__('Download button text')}
        maxWidth={blockWidth - 2 * padding}
        minWidth={minWidth}
        onChange={(html) => setAttributes({ downloadButtonText: html })}
        placeholder={hint}
        placeholderTextColor={styles.hint.color}
        selectionColor={styles.text.color}
        style={styles.text}
        tagName="p"
        textAlign="center"
        value={downloadButtonText}
        withoutInteractiveFormatting
      />
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  button: {
    marginTop: 16,
    paddingVertical: 8,
    paddingHorizontal: padding,
    borderRadius: 4,
    backgroundColor: colors.download,
  },
  dimmed: { opacity: 0.45 },
  text: { fontSize: 16, color: colors.onDownload, backgroundColor: 'transparent' },
  hint: { color: colors.onDownloadWeak },
}));
