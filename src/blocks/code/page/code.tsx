import type { EditProps } from '@/canvas';
import { richText } from '@/content';
import { useBlockProps } from '@/page';
import { __, escapeHTML } from '@/platform';
import { CodeField } from '../../page/code-field';
import type { CodeAttributes } from '..';

/** What a person reads of the stored code. The field has no formats. */
const toText = (html?: string) =>
  richText.getTextContent(richText.create({ html, preserveWhiteSpace: true }));

/** Code as it is typed: what looks like HTML in it is text. */
export function CodeEdit(props: EditProps<CodeAttributes>) {
  const { attributes, setAttributes, isSelected, onFocus, onBlur, style } = props;
  return (
    <div {...useBlockProps()}>
      <CodeField
        {...{ isSelected, onFocus, onBlur }}
        fontSize={style?.fontSize}
        label={__('Code')}
        onChange={(text) => setAttributes({ content: escapeHTML(text) })}
        placeholder={__('Write code…')}
        value={toText(attributes.content)}
      />
    </div>
  );
}
