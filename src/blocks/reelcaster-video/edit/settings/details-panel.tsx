import { BottomSheetTextControl, PanelBody, TextControl } from '@/controls';
import { __ } from '@/platform';
import type { VideoSettingsProps } from './settings-props';

/** What the video is called, and what it is about. */
export const ReelcasterDetailsPanel = ({ attributes, setAttributes }: VideoSettingsProps) => (
  <PanelBody title={__('Details', 'vantrel-reelcaster-pkg')}>
    <TextControl
      label={__('Title', 'vantrel-reelcaster-pkg')}
      onChange={(title) => setAttributes({ title })}
      placeholder={__('Add title', 'vantrel-reelcaster-pkg')}
      value={attributes.title ?? ''}
    />
    <BottomSheetTextControl
      initialValue={attributes.description}
      label={__('Description', 'vantrel-reelcaster-pkg')}
      onChange={(description) => setAttributes({ description })}
      placeholder={__('Add description', 'vantrel-reelcaster-pkg')}
    />
  </PanelBody>
);
