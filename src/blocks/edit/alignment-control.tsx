/*
 * Shows a toolbar button with a menu of three text alignments, marks the present one and reports a
 * choice to the caller, which keeps the value.
 */
import { glyphs } from '@/icons';
import { __, isRTL } from '@/platform';
import { MenuButton } from './menu-button';

interface AlignmentControlProps {
  /** "left", "center" or "right"; absent for the side on which the language begins. */
  readonly value?: string;
  /**
   * Gets undefined when the alignment is cleared.
   */
  readonly onChange: (value: string | undefined) => void;
}

/** Choosing the present alignment again clears it. */
export function AlignmentControl({ value, onChange }: AlignmentControlProps) {
  const options = [
    { align: 'left', title: __('Align text left'), icon: glyphs.alignLeft },
    { align: 'center', title: __('Align text center'), icon: glyphs.alignCenter },
    { align: 'right', title: __('Align text right'), icon: glyphs.alignRight },
  ];
  // Nothing is found for an absent or unknown value; the button then shows the side on which the
  // language begins.
  const active = options.find(({ align }) => align === value);
  return (
    <MenuButton
      controls={options.map(({ align, title }) => ({
        title,
        isActive: align === value,
        onClick: () => onChange(align === value ? undefined : align),
      }))}
      icon={active?.icon ?? (isRTL() ? glyphs.alignRight : glyphs.alignLeft)}
      label={__('Align text')}
    />
  );
}
