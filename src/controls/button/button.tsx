import {
  Children,
  cloneElement,
  Fragment,
  isValidElement,
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import {
  type ColorValue,
  type GestureResponderEvent,
  type StyleProp,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { createStyles, Touchable, usePreferredColorScheme } from '@/platform/device';
import { AnyIcon, type IconSource } from './any-icon';
import { getChoiceProps } from './choice-props';
import { keepFocus } from './keep-focus';
import { Tooltip } from './tooltip';
import { useLongPress } from './use-long-press';
import { useSteady } from './use-steady';

export interface ButtonProps {
  readonly ref?: Ref<View>;
  /** Stands after the icon. */
  readonly children?: ReactNode;
  readonly icon?: IconSource;
  /** Spoken, and the tooltip's text. */
  readonly label?: string;
  /** Spoken after the label: what a press does. */
  readonly hint?: string;
  readonly onClick?: (event: GestureResponderEvent) => void;
  readonly onLongPress?: () => void;
  readonly disabled?: boolean;
  readonly 'aria-disabled'?: boolean;
  readonly 'aria-expanded'?: boolean;
  readonly isPressed?: boolean;
  /** Keeps the content square. */
  readonly fixedRatio?: boolean;
  /** A short text at the icon's foot, such as the level of a heading. */
  readonly 'data-subscript'?: string | number;
  /** The look of the content; the edge counts while pressed. */
  readonly isActiveStyle?: {
    readonly borderRadius?: number;
    readonly borderWidth?: number;
    readonly borderColor?: ColorValue;
    readonly backgroundColor?: ColorValue;
  };
  readonly customContainerStyles?: StyleProp<ViewStyle>;
  readonly testID?: string;
  /** Shows the label above the button, until the next touch. */
  readonly showTooltip?: boolean;
  readonly shortcut?: string;
  /** Taken for the sake of callers that also draw pages; a phone's button looks and acts the same. */
  readonly className?: string;
  readonly role?: string;
  readonly name?: string;
  readonly variant?: string;

  // For plug-ins alone.
  readonly iconSize?: number;
  /** "top", or "top right". */
  readonly tooltipPosition?: string;
}

/**
 * An icon, a text or both, to press. It takes nothing from the text being edited, and is drawn again
 * only when it looks otherwise.
 */
export const Button = ({ onClick, onLongPress, ...look }: ButtonProps) => (
  <SteadyButton {...look} onClick={useSteady(onClick)} onLongPress={useSteady(onLongPress)} />
);

const SteadyButton = memo(function SteadyButton({
  ref,
  children,
  icon,
  iconSize,
  label,
  hint,
  onClick,
  onLongPress,
  disabled,
  'aria-disabled': ariaDisabled,
  'aria-expanded': expanded,
  isPressed,
  fixedRatio = true,
  'data-subscript': subscript,
  isActiveStyle = {},
  customContainerStyles,
  testID,
  showTooltip,
  tooltipPosition,
}: ButtonProps) {
  const colorScheme = usePreferredColorScheme();
  const styles = useStyles();
  const isDisabled = Boolean(ariaDisabled || disabled);
  const look = { colorScheme, isPressed };
  const { backgroundColor, ...edge } = isActiveStyle;
  return (
    <Tooltip
      disabled={isDisabled}
      position={tooltipPosition}
      text={label}
      visible={Boolean(showTooltip && label)}
    >
      <Touchable
        ref={ref}
        {...useLongPress(onClick, onLongPress)}
        {...keepFocus}
        {...getChoiceProps(isPressed)}
        accessibilityHint={hint}
        accessibilityLabel={label}
        accessibilityState={{ disabled: isDisabled, expanded }}
        disabled={isDisabled}
        style={({ pressed }) => [
          styles.container,
          fixedRatio && styles.reach,
          pressed && styles.touched,
          isDisabled && styles.passedOver,
          customContainerStyles,
        ]}
        testID={testID}
      >
        <View
          style={[
            styles.content,
            isDisabled && styles.disabled,
            fixedRatio && styles.square,
            isPressed && styles.pressed,
            isPressed && edge,
            backgroundColor !== undefined && { backgroundColor },
          ]}
        >
          {icon && <AnyIcon icon={icon} size={iconSize} {...look} />}
          {Children.map(children, (child) => {
            if (typeof child === 'string' || typeof child === 'number')
              return <Text style={[styles.text, isPressed && styles.textPressed]}>{child}</Text>;
            return isValidElement(child) && child.type !== Fragment
              ? cloneElement(child as ReactElement<typeof look>, look)
              : child;
          })}
          {subscript !== undefined && (
            <Text style={[styles.subscript, isPressed && styles.textPressed]}>{subscript}</Text>
          )}
        </View>
      </Touchable>
    </Tooltip>
  );
});

const useStyles = createStyles((colors, phone) => ({
  container: {
    // Not `flex`: on a phone, the row around it would then have no room for it.
    flexGrow: 1,
    flexShrink: 1,
    padding: 3,
    justifyContent: 'center',
    alignItems: 'center',
  },
  /** Wide enough for a finger. */
  reach: { minWidth: phone === 'ios' ? 44 : 48 },
  touched: { opacity: 0.7 },
  /** What is behind it gets the touch: a browser would take the focus from the text. */
  passedOver: { pointerEvents: 'none' },
  content: { flex: 1, flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  square: { aspectRatio: 1 },
  disabled: { opacity: 0.3 },
  pressed: { borderRadius: 6, borderColor: colors.selected, backgroundColor: colors.selected },
  text: { color: colors.text },
  textPressed: { color: colors.onSelected },
  subscript: {
    fontWeight: 'bold',
    fontSize: 13,
    alignSelf: 'flex-end',
    marginStart: -3,
    marginBottom: phone === 'ios' ? 0 : -0.5,
    color: colors.subscript,
  },
}));
