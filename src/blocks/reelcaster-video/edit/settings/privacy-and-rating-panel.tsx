import { PanelBody, SelectControl, ToggleControl } from '@/controls';
import { __, _x } from '@/platform';
import { VIDEO_PRIVACY_LEVELS } from '../../video-service';
import { PanelsRow } from './panels-row';
import type { VideoSettingsProps } from './settings-props';

interface PrivacyAndRatingProps extends VideoSettingsProps {
  /** Whether the site makes videos private that have no setting of their own. */
  readonly privateEnabledForSite?: boolean;
}

/** Who may watch the video, and what they may do with it. */
export const PrivacyAndRatingPanel = (props: PrivacyAndRatingProps) => (
  <PanelsRow label={__('Privacy and Rating', 'vantrel-reelcaster-pkg')}>
    <PrivacyAndRatingSettings {...props} />
  </PanelsRow>
);

const getRatings = () => [
  {
    value: 'G',
    label: _x('G', 'Video rating for "General Audiences".', 'vantrel-reelcaster-pkg'),
  },
  {
    value: 'PG-13',
    label: _x(
      'PG-13',
      'Video rating for "Parental Guidance", unsuitable for children under 13.',
      'vantrel-reelcaster-pkg',
    ),
  },
  {
    value: 'R-17',
    label: _x(
      'R',
      'Video rating for "Restricted", not recommended for children under 17.',
      'vantrel-reelcaster-pkg',
    ),
  },
];

export function PrivacyAndRatingSettings(props: PrivacyAndRatingProps) {
  const { attributes, setAttributes, privateEnabledForSite } = props;
  const { rating = '', privacySetting, allowDownload, displayEmbed } = attributes;
  const privacy = 'Reelcaster privacy setting';
  /** `isPrivate` is what comes of the setting. */
  const levels = [
    {
      value: VIDEO_PRIVACY_LEVELS.indexOf('site-default'),
      label: privateEnabledForSite
        ? _x('Site Default (Private)', privacy, 'vantrel-reelcaster-pkg')
        : _x('Site Default (Public)', privacy, 'vantrel-reelcaster-pkg'),
      isPrivate: privateEnabledForSite,
    },
    {
      value: VIDEO_PRIVACY_LEVELS.indexOf('public'),
      label: _x('Public', privacy, 'vantrel-reelcaster-pkg'),
      isPrivate: false,
    },
    {
      value: VIDEO_PRIVACY_LEVELS.indexOf('private'),
      label: _x('Private', privacy, 'vantrel-reelcaster-pkg'),
      isPrivate: true,
    },
  ];
  return (
    <PanelBody>
      <SelectControl
        hideCancelButton
        label={_x('Rating', 'The age rating for this video.', 'vantrel-reelcaster-pkg')}
        onChange={(rating) => setAttributes({ rating })}
        options={getRatings()}
        value={rating}
      />
      <SelectControl
        hideCancelButton
        label={__('Privacy', 'vantrel-reelcaster-pkg')}
        onChange={(privacySetting) =>
          setAttributes({
            privacySetting,
            isPrivate: levels.find(({ value }) => value === privacySetting)!.isPrivate,
          })
        }
        options={levels}
        value={privacySetting}
      />
      <ToggleControl
        checked={allowDownload}
        label={__('Allow download', 'vantrel-reelcaster-pkg')}
        onChange={(allowDownload) => setAttributes({ allowDownload })}
      />
      <ToggleControl
        checked={displayEmbed}
        help={__(
          'Gives viewers the option to share the video link and HTML embed code',
          'vantrel-reelcaster-pkg',
        )}
        label={__('Show video sharing menu', 'vantrel-reelcaster-pkg')}
        onChange={(displayEmbed) => setAttributes({ displayEmbed })}
      />
    </PanelBody>
  );
}
