import { type ChangeEvent, useState } from 'react';
import { useSettled } from '@/controls';

type Field = HTMLInputElement | HTMLTextAreaElement;

/**
 * For fields that report something else than what is written in them. While a person writes, the text
 * stays as it was typed: "-" on the way to "-5", or nothing where an empty field would show a default.
 */
export function useTypedText(shown: string, onChange: (text: string) => void) {
  const [typed, setTyped] = useState<string>();
  const settled = useSettled();
  return {
    value: typed ?? shown,
    onChange({ target }: ChangeEvent<Field>) {
      setTyped(target.value);
      onChange(target.value);
    },
    onBlur() {
      setTyped(undefined);
      settled();
    },
  };
}
