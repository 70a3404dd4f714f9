/*
 * Edits a file block. Without an address it shows a placeholder for picking a file; with one it
 * shows the name, the download button if wanted and, while selected, the toolbar and settings.
 * `BlockFile` supplies the state of the upload and the function that replaces the file, and the
 * parts inside are drawn from these. Both ways of picking end in the same `onSelect`, which writes
 * the file's attributes and sees to it that the button has a text.
 */
import { useLayoutEffect, useState } from 'react';
import { Text } from 'react-native';
import { isOnPhone, type MediaItem } from '@/blocks';
import { BlockControls, type EditProps } from '@/canvas';
import { ToolbarButton, ToolbarGroup } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs, Icon } from '@/icons';
import { BlockIcon } from '@/inserter';
import { askAboutUpload, BlockFile, BlockTouchable, MediaPlaceholder } from '@/media';
import { __, _x, isRTL, useDispatch } from '@/platform';
import { createStyles } from '@/platform/device';
import { RichText } from '@/text';
import { useWasJustAdded } from '../../edit/just-added';
import { getPickedFileAttributes } from '../index';
import type { FileAttributes } from '../saved-form';
import { DownloadButton } from './download-button';
import { FileLinkSheet, FileSettings } from './file-settings';

type FileEditProps = EditProps<FileAttributes>;

/**
 * Alignments that the name's text can follow; others, such as "wide", fall back to the side where
 * reading starts.
 */
const textSides = ['left', 'center', 'right'] as const;

/**
 * An empty text counts as missing too, hence `||` and not `??`.
 */
const getButtonText = (text: string | undefined) => text || _x('Download', 'button label');

/**
 * Gives the button a text when somebody has left it empty: on the site it could neither be seen nor
 * pressed.
 */
function useButtonText({ clientId, attributes }: FileEditProps): void {
  const { changeUnasked, updateBlockAttributes } = useDispatch(blockEditorStore);
  // A block without a file is left alone, as `onSelect` gives it a text later. Whether the button
  // is shown doesn't matter here.
  const isMissing = Boolean(attributes.href) && !attributes.downloadButtonText;
  // biome-ignore lint/correctness/useExhaustiveDependencies: who empties it may want to write another
  useLayoutEffect(() => {
    if (!isMissing) return;
    // Nobody asked for this edit, so it goes through `changeUnasked` and not straight to the
    // store.
    changeUnasked(() =>
      updateBlockAttributes(clientId, { downloadButtonText: getButtonText(undefined) }),
    );
  }, [clientId]);
}

export function FileEdit(props: FileEditProps) {
  const { attributes, setAttributes, isSelected } = props;
  const { id, href, fileName, align, downloadButtonText } = attributes;
  const wasJustAdded = useWasJustAdded(props);
  const [isLinkOpen, setLinkOpen] = useState(false);
  const styles = useStyles();
  useButtonText(props);

  const source = {
    allowedTypes: ['any'],
    // Replacing keeps a button text that is already written, but the name and both addresses come
    // from the new file, so a link to the old attachment page is dropped.
    onSelect: (media: MediaItem) =>
      setAttributes({
        ...getPickedFileAttributes(media),
        downloadButtonText: getButtonText(downloadButtonText),
      }),
  } as const;

  // All hooks have run by now; one placed below this return would be skipped for a block without a
  // file, and React would fail once a file is picked.
  if (!href)
    return (
      <MediaPlaceholder
        {...source}
        autoOpenMediaUpload={wasJustAdded}
        icon={<BlockIcon icon="file" />}
        labels={{ title: __('File'), instructions: __('CHOOSE A FILE') }}
        onFocus={props.onFocus}
      />
    );

  // The settings stay during an upload and after a failed one, with copying disabled. The toolbar
  // hides only while an upload runs, so a failure alone doesn't keep anyone from replacing the
  // file. The upload row shows as long as the address is on the phone.
  return (
    <BlockFile
      {...source}
      id={id}
      isSelected={isSelected}
      progressBarStyle={styles.progress}
      url={href}
    >
      {({ isUploadInProgress, isUploadFailed }, replace) => (
        <>
          {isSelected && (
            <>
              <FileSettings {...props} isDisabled={isUploadInProgress || isUploadFailed} />
              <FileLinkSheet
                {...props}
                isDisabled={isUploadInProgress || isUploadFailed}
                isVisible={isLinkOpen}
                onClose={() => setLinkOpen(false)}
              />
            </>
          )}
          {isSelected && !isUploadInProgress && (
            <BlockControls>
              <ToolbarGroup>
                <ToolbarButton icon={glyphs.replace} onClick={replace} title={__('Edit file')} />
                <ToolbarButton
                  icon={glyphs.link}
                  onClick={() => setLinkOpen(true)}
                  title={__('Link To')}
                />
              </ToolbarGroup>
            </BlockControls>
          )}
          <RichText
            isSecondary
            deleteEnter
            identifier="fileName"
            kind={__('File name')}
            onChange={(html) => setAttributes({ fileName: html })}
            placeholder={__('File name')}
            tagName="p"
            textAlign={textSides.find((side) => side === align) ?? (isRTL() ? 'right' : 'left')}
            value={fileName}
            withoutInteractiveFormatting
          />
          {isOnPhone(href) && (
            <BlockTouchable
              accessibilityRole="button"
              isSelected={isSelected}
              onPress={() => askAboutUpload({ id, url: href }, isUploadInProgress)}
              style={styles.upload}
            >
              {isUploadFailed && <Icon color={styles.error.color} icon={glyphs.warning} />}
              <Text style={isUploadFailed ? styles.error : styles.detail}>
                {isUploadFailed ? __('Error') : __('Uploading…')}
              </Text>
            </BlockTouchable>
          )}
          {attributes.showDownloadButton && (
            <DownloadButton {...props} isDimmed={isUploadInProgress || isUploadFailed} />
          )}
        </>
      )}
    </BlockFile>
  );
}

const useStyles = createStyles((colors) => ({
  /** Above the name, which would be crossed out. */
  progress: { top: -8 },
  upload: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 4 },
  detail: { fontSize: 14, color: colors.textWeak },
  error: { fontSize: 14, color: colors.danger },
}));
