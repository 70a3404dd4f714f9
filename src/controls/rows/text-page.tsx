import type { ReactNode } from 'react';
import { TextInput, View } from 'react-native';
import { createStyles, growingTextInput, plainTextInput, useColors } from '@/platform/device';
import { PageRow, type PageRowProps } from '../bottom-sheet/page-row';
import { FooterMessageControl } from './footer-message';
import { useSettled } from './settled';

export interface BottomSheetTextControlProps
  extends Omit<PageRowProps, 'value' | 'onChange' | 'children'> {
  readonly initialValue?: string;
  /** Gets the whole text with every letter. */
  readonly onChange: (text: string) => void;
  /** Stands below the field. */
  readonly footerNote?: ReactNode;

  // For plug-ins alone.
  /** Stands in the row, in place of the field's. */
  readonly cellPlaceholder?: string;
}

/** A row that opens a page on which a longer text is written. */
export function BottomSheetTextControl(props: BottomSheetTextControlProps) {
  const { initialValue = '', onChange, placeholder, cellPlaceholder, footerNote, ...row } = props;
  const styles = useStyles();
  const settled = useSettled();
  const { groupTitle: hint } = useColors();
  return (
    <PageRow
      {...row}
      value={initialValue || cellPlaceholder || placeholder || ''}
      valueStyle={!initialValue && { color: hint }}
    >
      {() => (
        <>
          <View style={styles.panel}>
            <TextInput
              accessibilityLabel={row.label}
              autoFocus
              defaultValue={initialValue}
              multiline
              onBlur={settled}
              onChangeText={onChange}
              placeholder={placeholder}
              placeholderTextColor={hint}
              style={[plainTextInput, growingTextInput, styles.field]}
            />
          </View>
          {footerNote && <FooterMessageControl label={footerNote} />}
        </>
      )}
    </PageRow>
  );
}

const useStyles = createStyles((colors) => ({
  panel: {
    marginHorizontal: -16,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
  field: { minHeight: 52, textAlignVertical: 'top', fontSize: 17, color: colors.text },
}));
