import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isOnPhone } from '@/blocks';
import type { PhoneFile } from '@/content';
import { Spinner } from '@/controls';
import { type MediaProgressEvent, subscribeMediaUpload } from '@/host-bridge';
import { __, useSelect } from '@/platform';
import { createStyles } from '@/platform/device';
import { getRetryMessage } from './upload-dialogs';
import {
  MEDIA_UPLOAD_STATE_FAILED,
  MEDIA_UPLOAD_STATE_RESET,
  MEDIA_UPLOAD_STATE_SUCCEEDED,
  MEDIA_UPLOAD_STATE_UPLOADING,
  type MediaId,
  uploadsStore,
} from './uploads';

/**
 * The id under which the host may be uploading the file; nothing for the site's files. Plug-ins don't
 * always tell the address.
 */
export const getUploadId = ({ id, url }: PhoneFile): MediaId | undefined =>
  url === undefined || isOnPhone(url) ? id || undefined : undefined;

/** Gets the host's report as it is. */
export type ReportCallback = (report: MediaProgressEvent) => void;

/**
 * Hands the host's reports on, by their state, as long as the view is shown. For plug-ins: what the
 * editor's own blocks keep is written also when they have no view.
 */
export function useReports(
  subscribe: typeof subscribeMediaUpload,
  isOwn: (mediaId: MediaId) => boolean,
  callbacks: Readonly<Record<number, ReportCallback | undefined>>,
): void {
  const hear = useEffectEvent((report: MediaProgressEvent) => {
    if (isOwn(report.mediaId)) callbacks[report.state]?.(report);
  });
  const isHeard = Object.values(callbacks).some(Boolean);
  useEffect(() => {
    if (!isHeard) return undefined;
    const subscription = subscribe((report) => hear(report));
    return () => subscription.remove();
  }, [isHeard, subscribe]);
}

export interface UploadFlags {
  readonly isUploadInProgress: boolean;
  readonly isUploadFailed: boolean;
  /** What stands over a file that failed. */
  readonly retryMessage: string;
}

/** What plug-ins hear of an upload. */
export interface UploadCallbacks {
  readonly onFinishMediaUploadWithSuccess?: ReportCallback;
  readonly onFinishMediaUploadWithFailure?: ReportCallback;
  readonly onMediaUploadStateReset?: ReportCallback;
}

/** Hands the reports of uploads on, those about running ones to `onProgress`. */
export const useUploadReports = (
  isOwn: (mediaId: MediaId) => boolean,
  onProgress: ReportCallback | undefined,
  callbacks: UploadCallbacks,
): void =>
  useReports(subscribeMediaUpload, isOwn, {
    [MEDIA_UPLOAD_STATE_UPLOADING]: onProgress,
    [MEDIA_UPLOAD_STATE_SUCCEEDED]: callbacks.onFinishMediaUploadWithSuccess,
    [MEDIA_UPLOAD_STATE_FAILED]: callbacks.onFinishMediaUploadWithFailure,
    [MEDIA_UPLOAD_STATE_RESET]: callbacks.onMediaUploadStateReset,
  });

export interface MediaUploadProgressProps extends UploadCallbacks {
  readonly mediaId: PhoneFile['id'];
  readonly mediaUrl?: PhoneFile['url'];
  readonly renderContent?: (flags: UploadFlags) => ReactNode;
  readonly containerStyle?: StyleProp<ViewStyle>;
  /** For the track and the bar on it. */
  readonly progressBarStyle?: StyleProp<ViewStyle>;

  // For plug-ins alone.
  readonly onUpdateMediaProgress?: ReportCallback;
  readonly spinnerStyle?: StyleProp<ViewStyle>;
}

interface ProgressBarProps {
  readonly label: string;
  /** From 0 to 1. */
  readonly progress: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly spinnerStyle?: StyleProp<ViewStyle>;
}

/** Lies over the upper edge of what is below it, so that nothing moves when it comes and goes. */
export function ProgressBar({ label, progress, style, spinnerStyle }: ProgressBarProps) {
  const styles = useStyles();
  return (
    <View style={[styles.track, style]}>
      <Spinner label={label} progress={100 * progress} style={spinnerStyle} testID="spinner" />
    </View>
  );
}

/** Lays a bar over a file while it is uploaded. */
export function MediaUploadProgress(props: MediaUploadProgressProps) {
  const { mediaId, mediaUrl } = props;
  const styles = useStyles();
  const id = getUploadId({ id: mediaId, url: mediaUrl });
  const upload = useSelect((select) => (id ? select(uploadsStore).getUpload(id) : undefined), [id]);
  const isRunning = upload?.status === 'running';
  useUploadReports((reported) => reported === mediaId, props.onUpdateMediaProgress, props);
  return (
    <View style={[styles.container, props.containerStyle]}>
      {isRunning && (
        <ProgressBar
          label={__('Uploading…')}
          progress={upload.progress}
          style={props.progressBarStyle}
          spinnerStyle={props.spinnerStyle}
        />
      )}
      {props.renderContent?.({
        isUploadInProgress: isRunning,
        isUploadFailed: upload?.status === 'failed',
        retryMessage: getRetryMessage(),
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
