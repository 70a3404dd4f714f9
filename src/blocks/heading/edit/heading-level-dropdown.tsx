import { __, sprintf } from '@/platform';
import { MenuButton } from '../../edit/menu-button';
import { HeadingLevelIcon } from './heading-level-icon';

interface HeadingLevelDropdownProps {
  readonly selectedLevel: number;
  readonly onChange: (level: number) => void;
}

export const HeadingLevelDropdown = ({ selectedLevel, onChange }: HeadingLevelDropdownProps) => (
  <MenuButton
    controls={[1, 2, 3, 4, 5, 6].map((level) => ({
      title: sprintf(__('Heading %d'), level),
      isActive: level === selectedLevel,
      onClick: () => onChange(level),
    }))}
    icon={<HeadingLevelIcon level={selectedLevel} />}
    label={__('Change heading level')}
  />
);
