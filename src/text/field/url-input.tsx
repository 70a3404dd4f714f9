import { TextInput, type TextInputProps } from 'react-native';
import { __ } from '@/platform';

export interface URLInputProps extends Omit<TextInputProps, 'onChange'> {
  readonly onChange: (url: string) => void;
}

/** A field for an address. */
export const URLInput = ({ value = '', onChange, ...input }: URLInputProps) => (
  <TextInput
    autoCapitalize="none"
    autoCorrect={false}
    autoFocus
    keyboardType="url"
    onChangeText={onChange}
    placeholder={__('Paste URL')}
    selectTextOnFocus
    textContentType="URL"
    value={value}
    {...input}
  />
);
