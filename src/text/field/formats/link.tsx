import { useState } from 'react';
import { type FormatEditProps, richText } from '@/content';
import { glyphs } from '@/icons';
import { __, isLinkAddress } from '@/platform';
import { linkSelection } from '../../native-text/link-selection';
import { RichTextToolbarButton } from '../toolbar';
import { LinkFormatSheet } from './link-format-sheet';
import { findLinkedText, type LinkedText } from './linked-text';

/** Makes a link of a selected address; for other words it opens the sheet. */
function LinkEdit({ isActive, value, onChange }: FormatEditProps) {
  const [linked, setLinked] = useState<LinkedText>();
  const [isOpen, setOpen] = useState(false);

  function addLink() {
    const selected = richText.getTextContent(richText.slice(value));
    if (!isActive && isLinkAddress(selected)) {
      onChange(linkSelection(value, selected));
      return;
    }
    setLinked(findLinkedText(value));
    setOpen(true);
  }
  return (
    <>
      {linked && (
        <LinkFormatSheet
          isVisible={isOpen}
          linked={linked}
          onChange={onChange}
          onClose={() => setOpen(false)}
        />
      )}
      <RichTextToolbarButton
        icon={glyphs.link}
        isActive={isActive}
        name="link"
        onClick={addLink}
        shortcutCharacter="k"
        shortcutType="primary"
        title={__('Link')}
      />
    </>
  );
}

export const link = {
  name: 'core/link',
  title: 'Link',
  tagName: 'a',
  className: null,
  attributes: { url: 'href', target: 'target' },
  edit: LinkEdit,
};
