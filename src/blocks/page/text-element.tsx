import type { ComponentType } from 'react';
import type { EditProps } from '@/canvas';
import { useBlockProps } from '@/page';

/** The text says what it is, and takes the focus. */
const unnamed = { 'aria-label': undefined, role: undefined, tabIndex: undefined };

/** With colours of a theme around it, a phone's view draws no ground of its own. */
const themed = { baseColors: { color: {} } };

/** A phone's view of a text, in the element that the page has for it: the text looks like that one. */
export const inElement = <Attributes,>(
  Edit: ComponentType<EditProps<Attributes>>,
  getTag: (attributes: Attributes) => string,
) =>
  function TextPageEdit(props: EditProps<Attributes>) {
    const Element = getTag(props.attributes) as 'h1';
    return (
      <Element {...useBlockProps(unnamed)}>
        <Edit {...props} style={{ ...props.style, ...themed }} />
      </Element>
    );
  };
