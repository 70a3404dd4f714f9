import { type GestureResponderEvent, View } from 'react-native';
import { createStyles } from '@/platform/device';
import { Button, type ButtonProps } from '../button/button';
import { useSettled } from '../rows/settled';

/** Describes a button of a toolbar or an entry of its menus; further properties are those of `Button`. */
export interface ToolbarControl extends Omit<ButtonProps, 'onClick'> {
  readonly title?: string;
  readonly isActive?: boolean;
  readonly isDisabled?: boolean;
  readonly subscript?: string | number;
  readonly extraProps?: Partial<ButtonProps>;
  /** A menu calls it without an event. */
  readonly onClick?: (event?: GestureResponderEvent) => void;
}

export interface ToolbarButtonProps extends ToolbarControl {
  /** "has-left-divider" draws a line before the button. */
  readonly containerClassName?: string;
}

export function ToolbarButton({
  title,
  isActive,
  isDisabled,
  subscript,
  extraProps,
  containerClassName,
  onClick,
  ...others
}: ToolbarButtonProps) {
  const settled = useSettled();
  const { divider } = useStyles();
  const button = (
    <Button
      data-subscript={subscript}
      disabled={isDisabled}
      isPressed={isActive}
      label={title}
      onClick={
        onClick &&
        ((event) => {
          onClick(event);
          settled();
        })
      }
      {...extraProps}
      {...others}
    />
  );
  return containerClassName === 'has-left-divider' ? <View style={divider}>{button}</View> : button;
}

const useStyles = createStyles((colors) => ({
  divider: { borderStartWidth: 1, borderColor: colors.toolLine },
}));
