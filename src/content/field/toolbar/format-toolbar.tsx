import { displayShortcut, Fill, Slot, ToolbarButton, type ToolbarButtonProps } from '@/controls';

/** Where the buttons of formats go; those with a name of their own come first. */
const formatSlot = (name?: string) =>
  name ? `RichText.ToolbarControls.${name}` : 'RichText.ToolbarControls';

const formatToolbar = [
  formatSlot('bold'),
  formatSlot('italic'),
  formatSlot('link'),
  formatSlot(),
].map((name) => <Slot key={name} name={name} />);

/** Puts the buttons of the formats into the toolbar of the selected block. */
export const FormatToolbar = () => <Fill name="BlockFormatControls">{formatToolbar}</Fill>;

export interface RichTextToolbarButtonProps extends ToolbarButtonProps {
  /** "bold", "italic" or "link", which have their own places. */
  readonly name?: string;
  readonly shortcutType?: keyof typeof displayShortcut;
  readonly shortcutCharacter?: string;
}

/** The button of a format, drawn by the format's edit view. */
export function RichTextToolbarButton({
  name,
  shortcutType,
  shortcutCharacter,
  ...button
}: RichTextToolbarButtonProps) {
  const shortcut =
    shortcutType && shortcutCharacter && displayShortcut[shortcutType](shortcutCharacter);
  return (
    <Fill name={formatSlot(name)}>
      <ToolbarButton {...button} shortcut={shortcut || undefined} />
    </Fill>
  );
}
