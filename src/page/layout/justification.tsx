import { getJustifications } from '@/canvas';
import { ToggleGroupControl, ToggleGroupControlOptionIcon } from '@/page/controls';
import { __ } from '@/platform';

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
    {getJustifications()
      .filter(({ align }) => offered.includes(align))
      .map(({ align, title, icon }) => (
        <ToggleGroupControlOptionIcon key={align} icon={icon} label={title} value={align} />
      ))}
  </ToggleGroupControl>
);
