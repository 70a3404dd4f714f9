import { type FontSizePickerProps, FontSizePicker as PlainPicker } from '@/controls';
import { useSetting } from '@/document';

/** With the sizes that the theme offers. */
export const FontSizePicker = (props: Pick<FontSizePickerProps, 'value' | 'onChange'>) => (
  <PlainPicker
    {...props}
    disableCustomFontSizes={!useSetting('typography.customFontSize')}
    fontSizes={useSetting('typography.fontSizes')}
  />
);
