import { glyphs } from '@/icons';
import { ToggleGroupControl, ToggleGroupControlOptionIcon } from '@/page/controls';
import { __ } from '@/platform';

const getOptions = () => [
  { value: 'left', label: __('Justify items left'), icon: glyphs.justifyLeft },
  { value: 'center', label: __('Justify items center'), icon: glyphs.justifyCenter },
  { value: 'right', label: __('Justify items right'), icon: glyphs.justifyRight },
  {
    value: 'space-between',
    label: __('Space between items'),
    icon: glyphs.justifySpaceBetween,
  },
  { value: 'stretch', label: __('Stretch items'), icon: glyphs.justifyStretch },
];

interface JustificationControlProps {
  readonly className?: string;
  /** The names of those that are offered. */
  readonly offered: readonly string[];
  readonly value: string;
  readonly onChange: (value: string) => void;
}

/** Where the blocks of a container stand in it from side to side. */
export const JustificationControl = ({ offered, ...group }: JustificationControlProps) => (
  <ToggleGroupControl {...group} label={__('Justification')}>
    {getOptions()
      .filter(({ value }) => offered.includes(value))
      .map((option) => (
        <ToggleGroupControlOptionIcon key={option.value} {...option} />
      ))}
  </ToggleGroupControl>
);
