export { Badge, type BadgeProps } from './badge';
export { BlockTouchable, type BlockTouchableProps } from './block-touchable';
export { describeFiles } from './describe-files';
export { FittedMedia, type FittedMediaProps } from './focal-point/fitted-media';
export { FocalPointMark, useMovingPoint } from './focal-point/focal-point-mark';
export {
  FocalPointPicker,
  type FocalPointPickerProps,
} from './focal-point/focal-point-picker';
export { followUploads } from './follow-uploads';
export { isOnPhone, namesPhoneFile, withUploadedFiles } from './phone-files';
export { CornerButton, type CornerButtonProps } from './picture/corner-button';
export {
  ImageEditingButton,
  type ImageEditingButtonProps,
  type MediaEditOption,
} from './picture/editing-button';
export { getImageWithFocalPointStyles, IMAGE_DEFAULT_FOCAL_POINT } from './picture/focal-crop';
export { Image, type ImageProps } from './picture/image';
export type { NaturalSize } from './picture/natural-size';
export { AudioPlayer, type AudioPlayerProps } from './player/audio-player';
export { isMediaAddress } from './player/open-media';
export type { PlayerInstance, PlayerProps } from './player/player';
export { PlayerView } from './player/player-view';
export { VIDEO_ASPECT_RATIO, VideoPlayer, type VideoPlayerProps } from './player/video-player';
export { addMedia } from './sources/add-media';
export { MediaPlaceholder, type MediaPlaceholderProps } from './sources/media-placeholder';
export { MediaUpload, type MediaUploadProps } from './sources/media-upload';
export {
  MEDIA_TYPE_ANY,
  MEDIA_TYPE_AUDIO,
  MEDIA_TYPE_IMAGE,
  MEDIA_TYPE_VIDEO,
  type MediaType,
} from './sources/sources';
export { askAboutUpload } from './upload-dialogs';
export {
  MediaUploadProgress,
  type MediaUploadProgressProps,
  type UploadFlags,
  useUpload,
} from './upload-progress';
export * from './uploads';
