import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { PhoneFile } from '@/content';
import { Spinner } from '@/controls';
import { __, useSelect } from '@/platform';
import { createStyles } from '@/platform/device';
import { isOnPhone } from './phone-files';
import { type Upload, uploadsStore } from './uploads';

/** How far the host is with a block's file; nothing for the site's files. */
export const useUpload = ({ id, url }: PhoneFile): Upload | undefined =>
  useSelect(
    (select) => (id && isOnPhone(url) ? select(uploadsStore).getUpload(id) : undefined),
    [id, url],
  );

export interface UploadFlags {
  readonly isUploadInProgress: boolean;
  readonly isUploadFailed: boolean;
  /** What stands over a file that failed. */
  readonly retryMessage: string;
}

export interface MediaUploadProgressProps {
  readonly mediaId: PhoneFile['id'];
  readonly mediaUrl: PhoneFile['url'];
  readonly renderContent: (flags: UploadFlags) => ReactNode;
  readonly containerStyle?: StyleProp<ViewStyle>;
  /** Of the track, and of the bar on it. */
  readonly progressBarStyle?: StyleProp<ViewStyle>;
  readonly spinnerStyle?: StyleProp<ViewStyle>;
}

/** Lays a bar over the upper edge of a file while it is uploaded. */
export function MediaUploadProgress(props: MediaUploadProgressProps) {
  const styles = useStyles();
  const upload = useUpload({ id: props.mediaId, url: props.mediaUrl });
  const isRunning = upload?.status === 'running';
  return (
    <View style={[styles.container, props.containerStyle]}>
      {isRunning && (
        <View style={[styles.track, props.progressBarStyle]}>
          <Spinner
            label={__('Uploading…')}
            progress={100 * upload.progress}
            style={props.spinnerStyle}
            testID="spinner"
          />
        </View>
      )}
      {props.renderContent({
        isUploadInProgress: isRunning,
        isUploadFailed: upload?.status === 'failed',
        retryMessage: __('Failed to insert media.\nTap for more info.'),
      })}
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  container: { flexGrow: 1, zIndex: 1, pointerEvents: 'box-none' },
  track: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: 6,
    backgroundColor: colors.card,
  },
}));
