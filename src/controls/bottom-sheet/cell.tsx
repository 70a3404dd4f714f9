import { type ReactNode, useState } from 'react';
import {
  type ColorValue,
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { glyphs } from '@/icons';
import { _x, isRTL, sprintf } from '@/platform';
import {
  isIOS,
  plainTextInput,
  usePreferredColorSchemeStyle,
  useScreenReaderState,
} from '@/platform/device';
import { getChoiceProps } from '../button/choice-props';
import { Icon, type IconSource } from '../button/icon';
import { useSettled } from '../rows/settled';
import { CellTouchable, type CellTouchableProps } from './cell-touchable';
import { bottomSheetStyles } from './sheet-styles';

export interface CellProps
  extends Omit<TextInputProps, 'value' | 'style' | 'children' | 'onPress' | 'accessible'>,
    Pick<CellTouchableProps, 'activeOpacity' | 'borderless' | 'disabled' | 'onLongPress'> {
  readonly label?: string;
  /** A second line under the label. */
  readonly subLabel?: string;
  /** Stands at the end of the row. */
  readonly value?: string | number | null;
  readonly valuePlaceholder?: string;
  /** Makes the value a text that a press on the row begins to edit. */
  readonly onChangeValue?: (value: string) => void;
  readonly onSubmit?: () => void;
  /** "number" asks for a keyboard of digits, with a decimal point where `step` is a fraction. */
  readonly type?: string;
  readonly step?: number;
  readonly icon?: IconSource;
  readonly iconStyle?: { readonly color?: ColorValue };
  readonly labelStyle?: StyleProp<TextStyle>;
  readonly valueStyle?: StyleProp<TextStyle>;
  /** A label that stands alone is centred otherwise. */
  readonly leftAlign?: boolean;
  readonly onPress?: () => void;
  /** Marks the row, or keeps the mark's place free, so that labels stay where they are. */
  readonly isSelected?: boolean;
  readonly separatorType?: 'leftMargin' | 'fullWidth' | 'topFullWidth' | 'none';
  readonly customActionButton?: { readonly title: string; readonly handler: () => void };
  readonly help?: string;
  readonly accessible?: boolean;
  readonly cellContainerStyle?: StyleProp<ViewStyle>;
  readonly cellRowContainerStyle?: StyleProp<ViewStyle>;
  readonly style?: StyleProp<ViewStyle>;
  /** More at the end of the row. */
  readonly children?: ReactNode;
}

export const typeToKeyboardType = (type?: string, step?: number): KeyboardTypeOptions => {
  if (type !== 'number') return 'default';
  return step && Math.abs(step) < 1 ? 'decimal-pad' : 'number-pad';
};

/** What a screen reader says of a row with a value. */
function describe({ label = '', value, help }: CellProps): string {
  const context = 'inline textinput cell';
  if (value && help)
    // translators: %1$s: a setting's name, %2$s: its value, %3$s: its explanation.
    return sprintf(_x('%1$s, %2$s, %3$s', context), label, value, help);
  if (value)
    // translators: %1$s: a setting's name, %2$s: its value.
    return sprintf(_x('%1$s, %2$s', context), label, value);
  if (help)
    // translators: %1$s: a setting's name, %2$s: its explanation.
    return sprintf(_x('%1$s, %2$s. Empty', context), label, help);
  // translators: %s: a setting's name.
  return sprintf(_x('%s. Empty', context), label);
}

/** The row of every list of settings: what it is called, and at the end what it is set to. */
export function Cell(props: CellProps) {
  const {
    label,
    subLabel,
    value,
    valuePlaceholder = '',
    onChangeValue,
    editable = true,
    onSubmit,
    type,
    step,
    autoFocus = false,
    icon,
    iconStyle,
    labelStyle,
    valueStyle,
    leftAlign,
    onPress,
    onLongPress,
    disabled,
    activeOpacity,
    borderless,
    isSelected,
    separatorType,
    customActionButton,
    help,
    accessible,
    accessibilityLabel,
    accessibilityHint,
    accessibilityRole = 'button',
    cellContainerStyle,
    cellRowContainerStyle,
    style,
    testID,
    children,
    ...input
  } = props;
  const [isEditing, setEditing] = useState(autoFocus);
  const isScreenReaderOn = useScreenReaderState();
  const look = useLook();
  const settled = useSettled();

  const hasValue = value !== undefined && value !== null;
  const isEditable = editable && Boolean(onChangeValue);
  const isInteractive = isEditable || Boolean(onPress || onLongPress);
  const isRow = accessible ?? !isEditing;
  const stands = hasValue || customActionButton || icon;
  const labelLook = [
    stands ? look.label : leftAlign ? look.labelAtStart : look.labelCentered,
    labelStyle,
  ];

  const press =
    onPress &&
    (() => {
      onPress();
      settled();
    });
  const hasInput = isEditable && (isEditing || value === '');
  const separator = <Separator hasIcon={Boolean(icon)} hasValue={hasValue} type={separatorType} />;
  return (
    <CellTouchable
      {...(isSelected !== undefined && getChoiceProps(isSelected))}
      accessibilityHint={
        isEditable
          ? _x('Double tap to edit this value', 'inline textinput cell')
          : accessibilityHint
      }
      accessibilityLabel={
        accessible === false
          ? undefined
          : accessibilityLabel || (hasValue ? describe(props) : label)
      }
      accessibilityRole={accessibilityRole}
      accessible={isRow}
      activeOpacity={activeOpacity}
      borderless={borderless}
      disabled={disabled || !isInteractive}
      onLongPress={onLongPress}
      onPress={isEditable ? () => setEditing(true) : press}
      style={[bottomSheetStyles.clipToBounds, style]}
      testID={testID}
    >
      {separatorType === 'topFullWidth' && separator}
      <View
        style={[
          bottomSheetStyles.cellContainer,
          isScreenReaderOn && accessible && styles.untouchable,
          cellContainerStyle,
        ]}
      >
        <View
          style={[
            bottomSheetStyles.cellRowContainer,
            !hasValue && styles.wide,
            cellRowContainerStyle,
          ]}
        >
          {icon && (
            <View style={[bottomSheetStyles.cellRowIcon, { marginEnd: isIOS() ? 12 : 32 }]}>
              <Icon color={iconStyle?.color ?? look.icon.color} icon={icon} size={24} />
            </View>
          )}
          {label && subLabel ? (
            <View style={styles.lines}>
              <Text style={labelLook}>{label}</Text>
              <Text style={look.subLabel}>{subLabel}</Text>
            </View>
          ) : (
            label && <Text style={labelLook}>{label}</Text>
          )}
          {customActionButton && (
            <TouchableOpacity accessibilityRole="button" onPress={customActionButton.handler}>
              <Text style={look.action}>{customActionButton.title}</Text>
            </TouchableOpacity>
          )}
        </View>
        {isSelected !== undefined && (
          <View style={styles.mark}>
            {isSelected && <Icon color={look.mark.color} icon={glyphs.check} size={24} />}
          </View>
        )}
        {hasValue &&
          (hasInput ? (
            <TextInput
              {...input}
              autoFocus={isEditing}
              editable={isEditable}
              key={String(isEditing)}
              keyboardType={typeToKeyboardType(type, step)}
              numberOfLines={1}
              onBlur={() => {
                setEditing(false);
                settled();
              }}
              onChangeText={onChangeValue}
              onFocus={() => setEditing(true)}
              onSubmitEditing={onSubmit}
              placeholder={valuePlaceholder}
              placeholderTextColor={bottomSheetStyles.placeholderColor.color}
              style={[plainTextInput, look.value, !isEditing && styles.untouchable, valueStyle]}
              value={String(value)}
            />
          ) : (
            <Text ellipsizeMode="middle" numberOfLines={1} style={[look.value, valueStyle]}>
              {value}
            </Text>
          ))}
        {children}
      </View>
      {help && (
        <Text
          id={input.id && `${input.id}__help`}
          style={[bottomSheetStyles.cellHelpLabel, isIOS() && bottomSheetStyles.cellHelpLabelIOS]}
        >
          {help}
        </Text>
      )}
      {separatorType !== 'topFullWidth' && separator}
    </CellTouchable>
  );
}

/** The row's texts in the colours of the scheme, and its value at the far end. */
function useLook() {
  const { cellTextDark, ...light } = bottomSheetStyles;
  return {
    label: usePreferredColorSchemeStyle(light.cellLabel, cellTextDark),
    labelAtStart: usePreferredColorSchemeStyle(light.cellLabelLeftAlignNoIcon, cellTextDark),
    labelCentered: usePreferredColorSchemeStyle(light.cellLabelCentered, cellTextDark),
    subLabel: usePreferredColorSchemeStyle(light.cellSubLabelText, cellTextDark),
    value: [
      usePreferredColorSchemeStyle(light.cellValue, cellTextDark),
      isRTL() && light.cellValueRTL,
    ],
    icon: usePreferredColorSchemeStyle(light.icon, light.iconDark),
    action: usePreferredColorSchemeStyle(light.resetButton, light.resetButtonDark),
    mark: usePreferredColorSchemeStyle(light.selectedIcon, light.selectedIconDark),
  };
}

interface SeparatorProps {
  readonly type: CellProps['separatorType'];
  readonly hasValue: boolean;
  readonly hasIcon: boolean;
}

function Separator({ type, hasValue, hasIcon }: SeparatorProps) {
  const { cellSeparator, cellSeparatorDark } = bottomSheetStyles;
  const line = usePreferredColorSchemeStyle(cellSeparator, cellSeparatorDark);
  if (type === 'none') return null;
  const isInset = type === 'leftMargin' || (!type && hasValue && hasIcon);
  return <View style={[line, isInset && { marginStart: isIOS() ? 36 : 56 }]} />;
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  wide: { flexGrow: 1 },
  mark: { width: 24 },
  lines: { flexShrink: 1 },
});
