/*
 * Draws the video block in the editor in one of three states: unsupported when there is a `guid`,
 * a placeholder when there is no `src`, and otherwise the film with its caption. The `guid` check
 * comes first, so such a block never reaches the placeholder even if it lacks an address.
 * Placeholder and film share `source`, so choosing and replacing a file follow the same path.
 */
import { createUpgradedEmbedBlock, type MediaItem } from '@/blocks';
import type { EditProps } from '@/canvas';
import { BlockIcon } from '@/inserter';
import { BlockFile, MediaPlaceholder } from '@/media';
import { noticesStore } from '@/notices';
import { __, isURL, isWebAddress, useDispatch } from '@/platform';
import { BlockCaption } from '@/text';
import { describeCaption } from '../../edit/caption-label';
import { Film } from '../../edit/film';
import { useWasJustAdded } from '../../edit/just-added';
import { ReplaceButton, useMediaSelection } from '../../edit/media-block';
import { UnsupportedBlockEdit } from '../../missing/edit/unsupported-block';
import type { VideoAttributes } from '../saved-form';
import { VideoPlaybackSettings } from './playback-settings';

type VideoEditProps = EditProps<VideoAttributes>;

export function VideoEdit(props: VideoEditProps) {
  const { clientId, attributes, setAttributes, isSelected, onReplace } = props;
  const { id, src, guid } = attributes;
  const { createErrorNotice } = useDispatch(noticesStore);
  // This and the other hooks have to stay above the early returns, since React needs the same
  // hooks in the same order on each render.
  const { isMediaSelected, selectMedia } = useMediaSelection(props);
  const wasJustAdded = useWasJustAdded(props);

  const source = {
    allowedTypes: ['video'],
    // The poster is cleared because it belonged to the film before.
    onSelect: ({ id, url }: MediaItem) => setAttributes({ id, src: url, poster: undefined }),
    onSelectURL(url: string) {
      // A rejected address leaves the attributes as they were; the notice is the only effect.
      if (!isURL(url) || !isWebAddress(url)) return void createErrorNotice(__('Invalid URL.'));
      // An address that an embed can show replaces the whole block. Without `onReplace`, or
      // without a matching embed, it becomes the `src`, and `id` is cleared because it named the
      // earlier file.
      const embed = onReplace && createUpgradedEmbedBlock({ attributes: { url } });
      if (embed) onReplace([embed]);
      else setAttributes({ src: url, id: undefined, poster: undefined });
    },
  } as const;

  // Films of the hosting service have no file that could be shown or replaced here.
  if (guid) return <UnsupportedBlockEdit {...props} attributes={{ originalName: props.name }} />;
  if (!src)
    return (
      <MediaPlaceholder
        {...source}
        autoOpenMediaUpload={wasJustAdded}
        icon={<BlockIcon icon="video" />}
        onFocus={props.onFocus}
      />
    );
  return (
    <>
      {isSelected && (
        <VideoPlaybackSettings attributes={attributes} setAttributes={setAttributes} />
      )}
      <BlockFile {...source} id={id} isSelected={isSelected} url={src}>
        {(upload, replace) => (
          <>
            {isMediaSelected && <ReplaceButton onClick={replace} title={__('Edit video')} />}
            <Film
              {...upload}
              id={id}
              isFramed={isMediaSelected}
              isSelected={isSelected}
              onPress={isMediaSelected ? undefined : selectMedia}
              url={src}
            />
          </>
        )}
      </BlockFile>
      <BlockCaption
        accessibilityLabelCreator={describeCaption.video}
        clientId={clientId}
        insertBlocksAfter={props.insertBlocksAfter}
      />
    </>
  );
}
