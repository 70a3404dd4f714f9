import type { ComponentType } from 'react';
import type { EditProps } from '@/canvas';
import { useBlockProps } from '@/page';

/** A phone's view of a text, in the element that the page has for it: the text looks like that one. */
export const inElement = <Attributes,>(
  Edit: ComponentType<EditProps<Attributes>>,
  getTag: (attributes: Attributes) => string,
) =>
  function TextPageEdit(props: EditProps<Attributes>) {
    const Element = getTag(props.attributes) as 'h1';
    return (
      <Element {...useBlockProps()}>
        <Edit {...props} />
      </Element>
    );
  };
