/*
 * Shows two sheets for one link. Both spread the same sheet object, so they share the attributes
 * and the handlers, and what is set in one appears in the other. A single open state names the
 * visible sheet, so the two are never open together.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/controls';
import { type LinkAttributes, LinkSettingsNavigation, type LinkSettingsOptions } from '@/panels';
import type { SampleProps } from '../samples';

const typed: LinkSettingsOptions = {
  url: { label: 'URL', placeholder: 'Add URL', autoFocus: true, autoFill: true },
  linkLabel: { label: 'Link label', placeholder: 'None' },
  openInNewTab: { label: 'Open in new tab' },
  linkRel: { label: 'Link Rel', placeholder: 'None' },
  footer: { label: 'Briefly describe the link' },
};
/**
 * The later keys win over the spread: url stays without its label and placeholder, and the link
 * label and footer become undefined.
 */
const chosen: LinkSettingsOptions = { ...typed, url: {}, linkLabel: undefined, footer: undefined };

/** The link of a block in a sheet: its address is typed there, or chosen on a page of its own. */
export default function LinksSample({ report }: SampleProps) {
  const [link, setLink] = useState<LinkAttributes>({});
  const [open, setOpen] = useState<'typed' | 'chosen'>();
  const sheet = {
    ...link,
    onClose: () => setOpen(undefined),
    // A change may hold some of the attributes only, so it is merged over the former ones: { url }
    // leaves rel as it was.
    setAttributes(changes: LinkAttributes) {
      report(changes);
      setLink((former) => ({ ...former, ...changes }));
    },
    showIcon: true,
    withBottomSheet: true,
  };
  const remove = () => {
    // All three keys are named because the merge keeps whatever a change leaves out.
    sheet.setAttributes({ url: '', rel: '', linkTarget: '' });
    setOpen(undefined);
  };
  return (
    <View style={{ flexDirection: 'row', height: 52, margin: 16 }}>
      <Button fixedRatio={false} onClick={() => setOpen('typed')}>
        Typed
      </Button>
      <Button fixedRatio={false} onClick={() => setOpen('chosen')}>
        Chosen
      </Button>
      <LinkSettingsNavigation {...sheet} isVisible={open === 'typed'} options={typed} />
      <LinkSettingsNavigation
        {...sheet}
        actions={[{ label: 'Remove link', onPress: remove }]}
        hasPicker
        isVisible={open === 'chosen'}
        options={chosen}
      />
    </View>
  );
}
