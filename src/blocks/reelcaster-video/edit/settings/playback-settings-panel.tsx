import { PanelBody, ToggleControl } from '@/controls';
import { __ } from '@/platform';
import { PanelsRow } from './panels-row';
import type { VideoSettingsProps } from './settings-props';

const getSwitches = ({ autoplay }: VideoSettingsProps['attributes']) =>
  [
    {
      name: 'autoplay',
      label: __('Autoplay', 'vantrel-reelcaster-pkg'),
      help: [
        __('Start playing the video as soon as the page loads.', 'vantrel-reelcaster-pkg'),
        autoplay &&
          __(
            'Note: Autoplaying videos may cause usability issues for some visitors.',
            'vantrel-reelcaster-pkg',
          ),
      ]
        .filter(Boolean)
        .join('\n\n'),
    },
    {
      name: 'loop',
      label: __('Loop', 'vantrel-reelcaster-pkg'),
      help: __('Restarts the video when it reaches the end.', 'vantrel-reelcaster-pkg'),
    },
    { name: 'muted', label: __('Muted', 'vantrel-reelcaster-pkg') },
    {
      name: 'controls',
      label: __('Show Controls', 'vantrel-reelcaster-pkg'),
      help: __('Display the video playback controls.', 'vantrel-reelcaster-pkg'),
    },
    {
      name: 'playsinline',
      label: __('Play Inline', 'vantrel-reelcaster-pkg'),
      help: __(
        'Play the video inline instead of full-screen on mobile devices.',
        'vantrel-reelcaster-pkg',
      ),
    },
  ] as const;

/** How the site plays the video, on a page of its own. */
export const PlaybackSettingsPanel = ({ attributes, setAttributes }: VideoSettingsProps) => (
  <PanelsRow label={__('Playback Settings', 'vantrel-reelcaster-pkg')}>
    <PanelBody>
      {getSwitches(attributes).map(({ name, ...texts }) => (
        <ToggleControl
          {...texts}
          checked={Boolean(attributes[name])}
          key={name}
          onChange={(isOn) => setAttributes({ [name]: isOn })}
        />
      ))}
      <ToggleControl
        checked={attributes.preload === 'metadata'}
        help={__('Preload the video metadata when the page is loaded.', 'vantrel-reelcaster-pkg')}
        label={__('Preload Metadata', 'vantrel-reelcaster-pkg')}
        onChange={(isOn) => setAttributes({ preload: isOn ? 'metadata' : 'none' })}
      />
    </PanelBody>
  </PanelsRow>
);
