import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { __ } from '@/platform';
import { createStyles, isIOS, showActionSheet } from '@/platform/device';
import { BottomSheetView } from '../bottom-sheet/bottom-sheet-view';
import { Cell } from '../bottom-sheet/cell';
import { PanelBody } from '../rows/panel';
import { useSettled } from '../rows/settled';
import { TextControl } from '../rows/text-control';
import type { PickerOption } from './entry';

export interface PickerInstance {
  presentPicker(): void;
}

export interface PickerProps<Value> {
  readonly ref?: Ref<PickerInstance>;
  readonly options: readonly PickerOption<Value>[];
  readonly onChange: (value: Value) => void;
  /** The list has gone, after a choice or without one: another may open. */
  readonly onHide?: () => void;
  readonly title?: string;
  /** What a screen reader calls the list where it has no title. */
  readonly accessibilityLabel?: string;
  /** Labels without an icon are centred otherwise. */
  readonly leftAlign?: boolean;
  readonly hideCancelButton?: boolean;
  readonly testID?: string;
}

/** A list to choose one from; opened by `presentPicker`. iOS has a list of its own for it. */
export function Picker<Value extends string | number>(props: PickerProps<Value>) {
  const { ref, options, onChange, title, testID } = props;
  const [isVisible, setVisible] = useState(false);
  const settled = useSettled();
  const close = () => setVisible(false);

  async function presentOnIOS() {
    const labels = options.map(({ label }) => label);
    const disabledButtonIndices = options.flatMap(({ disabled }, at) => (disabled ? [at] : []));
    const destructive = options.findIndex(({ isDestructive }) => isDestructive);
    const chosen = await showActionSheet({
      title,
      options: [...labels, __('Cancel')],
      cancelButtonIndex: labels.length,
      destructiveButtonIndex: destructive < 0 ? undefined : destructive,
      disabledButtonIndices,
      pointsToTouch: true,
    });
    if (chosen < options.length) {
      onChange(options[chosen].value);
      settled();
    }
    props.onHide?.();
  }

  useImperativeHandle(ref, () => ({
    presentPicker: () => (isIOS() ? void presentOnIOS() : setVisible(true)),
  }));

  return (
    <BottomSheetView
      accessibilityLabel={title || options.map(({ label }) => label).join(', ')}
      hideHeader
      isVisible={isVisible}
      onClose={close}
      onDismiss={props.onHide}
      testID={testID}
    >
      <Options {...props} close={close} />
    </BottomSheetView>
  );
}

function Options<Value extends string | number>(
  props: PickerProps<Value> & { readonly close: () => void },
) {
  const { options, onChange, title, leftAlign, hideCancelButton, close } = props;
  const styles = useStyles();
  return (
    <PanelBody style={styles.panel} title={title}>
      {options.map(({ value, label, icon, disabled, separated }) => (
        <View key={`${label}-${value}`}>
          {separated && options.length > 1 && <View style={styles.line} />}
          <Cell
            disabled={disabled}
            icon={icon}
            label={label}
            leftAlign={leftAlign}
            onPress={() => {
              onChange(value);
              close();
            }}
            separatorType="none"
            style={disabled && styles.disabled}
          />
        </View>
      ))}
      {!hideCancelButton && (
        <TextControl label={__('Cancel')} onPress={close} separatorType="none" />
      )}
    </PanelBody>
  );
}

const useStyles = createStyles((colors) => ({
  panel: { paddingHorizontal: 0 },
  line: { height: 1, marginVertical: 8, marginHorizontal: -16, backgroundColor: colors.line },
  disabled: { opacity: 0.3 },
}));
