import type { MediaItem } from '@/blocks';
import type { EditProps } from '@/canvas';
import { PanelBody, SelectControl, ToggleControl } from '@/controls';
import { BlockIcon } from '@/inserter';
import { AudioPlayer, BlockFile, MediaPlaceholder } from '@/media';
import { noticesStore } from '@/notices';
import { InspectorControls } from '@/panels';
import { __, _x, isURL, isWebAddress, useDispatch } from '@/platform';
import { BlockCaption } from '@/text';
import { describeCaption } from '../../edit/caption-label';
import { useWasJustAdded } from '../../edit/just-added';
import { ReplaceButton, useMediaSelection } from '../../edit/media-block';
import type { AudioAttributes } from '../index';

type AudioEditProps = EditProps<AudioAttributes>;

export function AudioEdit(props: AudioEditProps) {
  const { clientId, attributes, setAttributes, isSelected } = props;
  const { id, src } = attributes;
  const { createErrorNotice } = useDispatch(noticesStore);
  const { isMediaSelected, selectMedia } = useMediaSelection(props);
  const wasJustAdded = useWasJustAdded(props);

  const source = {
    allowedTypes: ['audio'],
    onSelect: ({ id, url }: MediaItem) =>
      setAttributes(url ? { src: url, id } : { src: undefined, id: undefined }),
    onSelectURL(url: string) {
      if (!isURL(url) || !isWebAddress(url))
        createErrorNotice(__('Invalid URL. Audio file not found.'));
      else if (url !== src) setAttributes({ src: url, id: undefined });
    },
  } as const;

  if (!src)
    return (
      <MediaPlaceholder
        {...source}
        autoOpenMediaUpload={wasJustAdded}
        icon={<BlockIcon icon="audio" />}
        onFocus={props.onFocus}
      />
    );
  return (
    <>
      {isSelected && <AudioSettings attributes={attributes} setAttributes={setAttributes} />}
      <BlockFile {...source} id={id} isSelected={isSelected} url={src}>
        {(upload, replace) => (
          <>
            {isMediaSelected && !upload.isUploadInProgress && (
              <ReplaceButton onClick={replace} title={__('Replace audio')} />
            )}
            <AudioPlayer
              {...upload}
              attributes={attributes}
              isSelected={isSelected}
              onPress={selectMedia}
            />
          </>
        )}
      </BlockFile>
      <BlockCaption
        accessibilityLabelCreator={describeCaption.audio}
        clientId={clientId}
        insertBlocksAfter={props.insertBlocksAfter}
      />
    </>
  );
}

type SettingsProps = Pick<AudioEditProps, 'attributes' | 'setAttributes'>;

const AudioSettings = ({ attributes, setAttributes }: SettingsProps) => (
  <InspectorControls>
    <PanelBody title={__('Settings')}>
      <ToggleControl
        checked={Boolean(attributes.autoplay)}
        help={__('Autoplay may cause usability issues for some users.')}
        label={__('Autoplay')}
        onChange={(autoplay) => setAttributes({ autoplay })}
      />
      <ToggleControl
        checked={Boolean(attributes.loop)}
        label={__('Loop')}
        onChange={(loop) => setAttributes({ loop })}
      />
      <SelectControl
        hideCancelButton
        label={_x('Preload', 'noun; Audio block parameter')}
        onChange={(preload) => setAttributes({ preload: preload || undefined })}
        options={[
          { value: '', label: __('Browser default') },
          { value: 'auto', label: __('Auto') },
          { value: 'metadata', label: __('Metadata') },
          { value: 'none', label: _x('None', 'Preload value') },
        ]}
        value={attributes.preload ?? ''}
      />
    </PanelBody>
  </InspectorControls>
);
