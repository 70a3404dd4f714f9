import { BottomSheet, type OfferedLink } from '@/controls';
import { __, sprintf } from '@/platform';

interface CopiedLinkRowProps {
  /** The address on the clipboard. */
  readonly url: string;
  readonly onLinkPicked: (link: OfferedLink) => void;
}

/** Offers the address that somebody has copied. */
export const CopiedLinkRow = ({ url, onLinkPicked }: CopiedLinkRowProps) => (
  <BottomSheet.LinkSuggestionItemCell
    accessibilityLabel={
      // translators: %s: an address.
      sprintf(__('Copy URL from the clipboard, %s'), url)
    }
    accessible
    onLinkPicked={onLinkPicked}
    suggestion={{ type: 'clipboard', url, title: url, isDirectEntry: true }}
  />
);
