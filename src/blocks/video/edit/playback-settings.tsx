/*
 * Shows the playback settings of a video in the inspector: a row of switches and a choice of
 * preloading. The component holds no state; it draws what `attributes` says and sends each change
 * through `setAttributes`.
 */
import type { EditProps } from '@/canvas';
import { PanelBody, SelectControl, ToggleControl } from '@/controls';
import { InspectorControls } from '@/panels';
import { __, _x } from '@/platform';
import type { VideoAttributes } from '../saved-form';

/**
 * Each `name` is both the attribute that is read and the key that is written, so it has to match
 * the schema's spelling exactly. The list is built per call to translate its labels at drawing
 * time.
 */
const getSwitches = () =>
  [
    {
      name: 'autoplay',
      label: __('Autoplay'),
      help: __('Autoplay may cause usability issues for some users.'),
    },
    { name: 'loop', label: __('Loop') },
    { name: 'muted', label: __('Muted') },
    { name: 'controls', label: __('Playback controls') },
    { name: 'playsInline', label: __('Play inline') },
  ] as const;

/**
 * Takes only these two props, so it can be drawn without the rest of the edit props. An attribute
 * that is unset shows as a switch that is off.
 */
type SettingsProps = Pick<EditProps<VideoAttributes>, 'attributes' | 'setAttributes'>;

/** Settings for how the site plays the film. */
export const VideoPlaybackSettings = ({ attributes, setAttributes }: SettingsProps) => (
  <InspectorControls>
    <PanelBody title={__('Settings')}>
      {getSwitches().map(({ name, ...texts }) => (
        <ToggleControl
          {...texts}
          checked={Boolean(attributes[name])}
          key={name}
          onChange={(isOn) => setAttributes({ [name]: isOn })}
        />
      ))}
      <SelectControl
        hideCancelButton
        label={__('Preload')}
        onChange={(preload) => setAttributes({ preload })}
        options={[
          { value: 'auto', label: __('Auto') },
          { value: 'metadata', label: __('Metadata') },
          { value: 'none', label: _x('None', 'Preload value') },
        ]}
        value={attributes.preload}
      />
    </PanelBody>
  </InspectorControls>
);
