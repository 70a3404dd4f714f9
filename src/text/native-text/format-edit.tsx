import { type FormatType, type RichTextValue, richText } from '@/content';

const none = {};

interface FormatEditProps {
  readonly formatTypes: readonly FormatType[];
  readonly value: RichTextValue;
  readonly onChange: (value: RichTextValue) => void;
  readonly onFocus: () => void;
  /** Given to the edit views as `contentRef`. */
  readonly forwardedRef: unknown;
}

/** The views through which formats are applied: buttons of the toolbar, and what they open. */
export function FormatEdit({
  formatTypes,
  value,
  onChange,
  onFocus,
  forwardedRef,
}: FormatEditProps) {
  const object = richText.getActiveObject(value);
  return formatTypes.map(({ name, edit: Edit }) => {
    if (!Edit) return null;
    const format = richText.getActiveFormat(value, name);
    const isObjectActive = object?.type === name;
    return (
      <Edit
        key={name}
        isActive={format !== undefined}
        activeAttributes={format?.attributes ?? none}
        isObjectActive={isObjectActive}
        activeObjectAttributes={(isObjectActive && object.attributes) || none}
        value={value}
        onChange={onChange}
        onFocus={onFocus}
        contentRef={forwardedRef}
      />
    );
  });
}
