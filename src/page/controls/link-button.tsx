import { glyphs } from '@/icons';
import { __ } from '@/platform';
import { Button, type ButtonProps } from './button';

export interface LinkButtonProps extends Omit<ButtonProps, 'icon' | 'isPressed'> {
  readonly isLinked: boolean;
}

/** Whether all sides of a box are set at once. */
export const LinkButton = ({ isLinked, ...button }: LinkButtonProps) => (
  <Button
    icon={isLinked ? glyphs.link : glyphs.linkOff}
    label={isLinked ? __('Unlink sides') : __('Link sides')}
    {...button}
  />
);
