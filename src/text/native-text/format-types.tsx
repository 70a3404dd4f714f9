import { type FormatEditProps, type FormatType, richText } from '@/content';
import { Boundary } from '@/controls';
import { useSelect } from '@/platform';

export interface OfferedFormatsOptions {
  /** Links and the like are left out. */
  readonly withoutInteractiveFormatting?: boolean;
  /** Names; absent: all. */
  readonly allowedFormats?: readonly string[];
}

const interactiveTags = new Set(
  'a audio button details embed iframe input label select textarea video'.split(' '),
);

/** The format types that a field offers. */
export const useOfferedFormats = ({
  withoutInteractiveFormatting,
  allowedFormats,
}: OfferedFormatsOptions): readonly FormatType[] =>
  useSelect(
    (select) =>
      select(richText.store)
        .getFormatTypes()
        .filter(
          ({ name, tagName }) =>
            (!allowedFormats || allowedFormats.includes(name)) &&
            !(withoutInteractiveFormatting && interactiveTags.has(tagName)),
        ),
    [allowedFormats, withoutInteractiveFormatting],
  );

const none = {};

interface FormatEditViewsProps extends Pick<FormatEditProps, 'value' | 'onChange' | 'onFocus'> {
  readonly formatTypes: readonly FormatType[];
  /** Given to the edit views as `contentRef`. */
  readonly forwardedRef: unknown;
}

/** The views through which formats are applied: buttons of the toolbar, and what they open. */
export function FormatEdit({ formatTypes, forwardedRef, ...field }: FormatEditViewsProps) {
  const { value } = field;
  const object = richText.getActiveObject(value);
  return formatTypes.map(({ name, edit: Edit }) => {
    if (!Edit) return null;
    const format = richText.getActiveFormat(value, name);
    const isObjectActive = object?.type === name;
    return (
      <Boundary key={name}>
        <Edit
          {...field}
          isActive={format !== undefined}
          activeAttributes={format?.attributes ?? none}
          isObjectActive={isObjectActive}
          activeObjectAttributes={(isObjectActive && object.attributes) || none}
          contentRef={forwardedRef}
        />
      </Boundary>
    );
  });
}
