import type { ReactNode } from 'react';
import { Text, TextInput, View } from 'react-native';
import { createStyles } from '@/platform/device';

export interface BaseControlProps {
  readonly label?: string;
  readonly help?: string;
  /** False where a screen reader has to reach what stands inside. */
  readonly accessible?: boolean;
  readonly children?: ReactNode;
}

/** A control with its name above and an explanation below, all one to a screen reader. */
export function BaseControl({ label, help, accessible = true, children }: BaseControlProps) {
  const styles = useStyles();
  return (
    <View accessibilityLabel={accessible ? label : undefined} accessible={accessible}>
      {label && <Text style={styles.text}>{label}</Text>}
      {children}
      {help && <Text style={styles.text}>{help}</Text>}
    </View>
  );
}

export interface TextareaControlProps extends Omit<BaseControlProps, 'accessible' | 'children'> {
  readonly value?: string;
  readonly onChange: (value: string) => void;
  /** 1 for a single line. */
  readonly rows?: number;
}

/** A text of several lines. */
export function TextareaControl(props: TextareaControlProps) {
  const { label, help, value, onChange, rows = 4 } = props;
  return (
    <BaseControl accessible={false} help={help} label={label}>
      <TextInput
        accessibilityLabel={label}
        multiline={rows > 1}
        numberOfLines={rows}
        onChangeText={onChange}
        style={useStyles().area}
        textAlignVertical="top"
        value={value}
      />
    </BaseControl>
  );
}

const useStyles = createStyles((colors) => ({
  text: { color: colors.text },
  area: { height: 80, borderWidth: 1, borderColor: 'gray', color: colors.text },
}));
