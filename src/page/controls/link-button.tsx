import { glyphs } from '@/icons';
import { __ } from '@/platform';
import { Button } from './button';

export interface LinkButtonProps {
  readonly isLinked: boolean;
  readonly onClick: () => void;
}

/** Whether all sides of a box are set at once. */
export const LinkButton = ({ isLinked, onClick }: LinkButtonProps) => (
  <Button
    icon={isLinked ? glyphs.link : glyphs.linkOff}
    label={isLinked ? __('Unlink sides') : __('Link sides')}
    onClick={onClick}
  />
);
