import { isEmptyObject } from 'es-toolkit';
import { useEffect } from 'react';
import type { MediaItem } from '@/blocks';
import type { EditProps } from '@/canvas';
import { PanelBody } from '@/controls';
import { blockEditorStore } from '@/document';
import { BlockIcon } from '@/inserter';
import { MediaPlaceholder, MediaUpload } from '@/media';
import { noticesStore } from '@/notices';
import { InspectorControls } from '@/panels';
import { __, useRegistry, useSelect } from '@/platform';
import { BlockCaption } from '@/text';
import { describeCaption } from '../../edit/caption-label';
import { useWasJustAdded } from '../../edit/just-added';
import { ReplaceButton, useMediaSelection } from '../../edit/media-block';
import {
  type FilmEvent,
  getFilmChanges,
  getStage,
  noteFormer,
  readPickedMedia,
  readTypedAddress,
} from '../film';
import { type ReelcasterVideoAttributes as Attributes, metadata } from '../saved-form';
import { getNews } from '../sync';
import type { VideoItem } from '../video-service';
import { ReelcasterPlayer } from './player/reelcaster-player';
import { ReelcasterDetailsPanel } from './settings/details-panel';
import { PlaybackBarColorPanel } from './settings/playback-bar-color-panel';
import { PlaybackSettingsPanel } from './settings/playback-settings-panel';
import { PrivacyAndRatingPanel } from './settings/privacy-and-rating-panel';
import { ReelcasterUploadProgress } from './upload-progress';
import { learnVideo } from './video-exchange';
import { changeSettings, getVideo } from './video-record';

/** What takes the films that people choose. The block may have changed since they were asked. */
function useFilmReceiver(clientId: string) {
  const { select, dispatch } = useRegistry();
  const refuse = (text: string) => void dispatch(noticesStore).createErrorNotice(text);

  function receive(event: FilmEvent) {
    const attributes = select(blockEditorStore).getBlockAttributes(clientId) as Attributes | null;
    if (!attributes) return;
    if (event.type === 'fileChosen' && getStage(attributes) === 'shown')
      noteFormer(event.file, attributes);
    const changes = getFilmChanges(attributes, event);
    dispatch(blockEditorStore).updateBlockAttributes(clientId, changes);
  }

  return {
    onSelect(media: MediaItem) {
      const event = readPickedMedia(media);
      if (event) receive(event);
      else refuse(__('Failed to insert media.'));
    },
    onSelectURL(text: string) {
      const event = readTypedAddress(text);
      if (event) receive(event);
      else refuse(__('Invalid Reelcaster URL', 'vantrel-reelcaster-pkg'));
    },
  };
}

/**
 * What is known of the block's video; the block itself repeats most of it. A service that was down is
 * asked again when somebody selects the block.
 */
function useVideo(attributes: Attributes, isSelected: boolean): VideoItem {
  const registry = useRegistry();
  const { guid } = attributes;
  const video = useSelect((select) => getVideo({ select }, guid), [guid]);
  // A block may say something else after an undo, or when it was read anew.
  const isUpToDate = isEmptyObject(getNews(video, attributes));
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (guid) learnVideo(registry, guid);
  }, [registry, guid, isUpToDate, isSelected]);
  return video;
}

export function ReelcasterEdit(props: EditProps<Attributes>) {
  const { clientId, attributes, isSelected } = props;
  const registry = useRegistry();
  const { isMediaSelected } = useMediaSelection(props);
  const wasJustAdded = useWasJustAdded(props);
  const video = useVideo(attributes, isSelected);
  const source = { allowedTypes: ['video'], ...useFilmReceiver(clientId) } as const;

  const settings = {
    // The type's default would call a video private of which nobody knows anything.
    attributes: { ...attributes, privacySetting: video.privacy_setting },
    setAttributes: (changes: Partial<Attributes>) => changeSettings(registry, clientId, changes),
  };

  const stage = getStage(attributes);
  if (stage === 'empty')
    return (
      <MediaPlaceholder
        {...source}
        autoOpenMediaUpload={wasJustAdded}
        icon={<BlockIcon icon="ReelcasterIcon" />}
        labels={metadata}
        onFocus={props.onFocus}
      />
    );
  if (stage !== 'shown') return <ReelcasterUploadProgress {...props} />;
  return (
    <>
      {isSelected && (
        <InspectorControls>
          <ReelcasterDetailsPanel {...settings} />
          <PanelBody title={__('More', 'vantrel-reelcaster-pkg')}>
            <PlaybackSettingsPanel {...settings} />
            <PlaybackBarColorPanel {...settings} />
            <PrivacyAndRatingPanel
              {...settings}
              privateEnabledForSite={video.private_enabled_for_site}
            />
          </PanelBody>
        </InspectorControls>
      )}
      <MediaUpload
        {...source}
        isReplacingMedia
        render={({ open, getMediaOptions }) => (
          <>
            {isSelected && getMediaOptions()}
            {isMediaSelected && <ReplaceButton onClick={open} title={__('Edit video')} />}
          </>
        )}
      />
      <ReelcasterPlayer attributes={attributes} isSelected={isSelected} />
      <BlockCaption
        accessibilityLabelCreator={describeCaption.video}
        clientId={clientId}
        insertBlocksAfter={props.insertBlocksAfter}
      />
    </>
  );
}
