import { type IconSource, ToolbarButton } from '@/controls';
import { __ } from '@/platform';
import { showActionSheet } from '@/platform/device';

interface MenuControl {
  readonly title: string;
  readonly isActive: boolean;
  readonly onClick: () => void;
}

interface MenuButtonProps {
  /** What a screen reader says, and the title above the choices. */
  readonly label: string;
  readonly icon: IconSource;
  readonly controls: readonly MenuControl[];
}

/** A toolbar button that offers several choices. */
export function MenuButton({ label, icon, controls }: MenuButtonProps) {
  async function choose() {
    const chosen = await showActionSheet({
      title: label,
      options: [
        ...controls.map(({ title, isActive }) => (isActive ? `✓ ${title}` : title)),
        __('Cancel'),
      ],
      cancelButtonIndex: controls.length,
    });
    controls[chosen]?.onClick();
  }
  return <ToolbarButton icon={icon} onClick={choose} title={label} />;
}
