import { type ReactNode, useRef, useState } from 'react';
import { TextInput, useWindowDimensions, View } from 'react-native';
import { __, sprintf } from '@/platform';
import { announce, createStyles, plainTextInput, Touchable } from '@/platform/device';
import { type NumberBounds, readNumber, removeNonDigit, toFixed } from './number-text';
import { useSettled } from './settled';

export interface RangeTextInputProps extends NumberBounds {
  readonly label?: string;
  readonly value?: number;
  readonly disabled?: boolean;
  readonly onChange: (value: number) => void;
  /** Takes the value away when all digits are deleted. Without it the lowest number takes its place. */
  readonly onClear?: () => void;
  /** Stands beside the number, in the same frame. */
  readonly children?: ReactNode;
}

interface TypedNumber {
  readonly text: string;
  /** What the text stands for; absent for an emptied box. */
  readonly number?: number;
}

/**
 * A number to type. While it is edited it shows what was typed, also beyond the bounds; each change
 * reports the number within them.
 */
export function RangeTextInput(props: RangeTextInputProps) {
  const { label, value, disabled, onChange, onClear, children, ...bounds } = props;
  const shown = value === undefined ? undefined : toFixed(value, bounds.decimalNum);
  const [typed, setTyped] = useState<TypedNumber>();
  const [lastShown, setLastShown] = useState(shown);
  if (shown !== lastShown) {
    setLastShown(shown);
    // A typed number makes way for another one. For an emptied box, the next one is what that has led to.
    if (typed && typed.number !== shown)
      setTyped(typed.number === undefined ? { ...typed, number: shown } : undefined);
  }
  const [hasFocus, setFocus] = useState(false);
  const input = useRef<TextInput>(null);
  const { fontScale } = useWindowDimensions();
  const settled = useSettled();
  const styles = useStyles();

  function change(text: string) {
    const digits = removeNonDigit(text, bounds.decimalNum);
    const clear = digits ? undefined : onClear;
    const number = clear ? undefined : readNumber(digits, bounds);
    setTyped({ text: digits, number });
    if (clear) return clear();
    if (number === undefined) return;
    // translators: %s: a number that was just typed.
    announce(sprintf(__('Current value is %s'), number));
    onChange(number);
  }

  return (
    <Touchable
      accessible={false}
      disabled={disabled}
      focusable={false}
      onPress={() => input.current?.focus()}
      style={[styles.box, hasFocus && styles.focusedBox]}
    >
      <View style={!hasFocus && styles.untouchable}>
        <TextInput
          ref={input}
          accessibilityLabel={label}
          editable={!disabled}
          keyboardType={bounds.decimalNum ? 'decimal-pad' : 'number-pad'}
          numberOfLines={1}
          onBlur={() => {
            setFocus(false);
            settled();
            setTyped(undefined);
          }}
          onChangeText={change}
          onFocus={() => setFocus(true)}
          returnKeyType="done"
          selectTextOnFocus
          style={[
            plainTextInput,
            styles.input,
            { width: 50 * Math.max(1, fontScale) },
            hasFocus && styles.focusedInput,
            Boolean(children) && styles.inputBeside,
          ]}
          value={typed?.text ?? String(shown ?? '')}
        />
      </View>
      {children}
    </Touchable>
  );
}

/** An iPhone draws a frame around the number and what stands beside it, Android a line under it. */
const useStyles = createStyles((colors, phone) => ({
  box: {
    flexDirection: 'row',
    marginStart: 8,
    ...(phone === 'ios' && { borderWidth: 1, borderRadius: 4, borderColor: colors.line }),
  },
  focusedBox:
    phone === 'ios'
      ? { borderWidth: 2, margin: -1, marginStart: 7, borderColor: colors.accent }
      : {},
  input: {
    minHeight: 25,
    paddingVertical: 4,
    paddingHorizontal: 0,
    textAlign: 'center',
    fontSize: 16,
    color: colors.text,
    borderColor: colors.line,
    borderBottomWidth: phone === 'ios' ? 0 : 1,
  },
  focusedInput:
    phone === 'ios' ? {} : { borderBottomWidth: 2, marginBottom: -1, borderColor: colors.accent },
  inputBeside: { borderEndWidth: phone === 'ios' ? 1 : 0 },
  /** The whole box is touched, and then the text gets the focus. */
  untouchable: { pointerEvents: 'none' },
}));
