import { clsx } from 'clsx';
import { useMemo } from 'react';
import type { BlockStyleObject } from '@/document';
import { createHigherOrderComponent, useInstanceId } from '@/platform';
import { compileCSS, shouldSkipSerialization } from '@/styles';
import { __EXPERIMENTAL_ELEMENTS } from '@/styles/sheet';
import type { PageBlockProps } from '../page-block';
import { toSheetValues } from '../sheet-values';
import { BlockStyleSheet } from '../style-sheet';

/** The rules for the links in an element of that class, also while a pointer is over them. */
function getLinkRules(elements: BlockStyleObject['elements'], className: string): string {
  const link = toSheetValues(elements?.link);
  const selector = `.editor-styles-wrapper .${className} ${__EXPERIMENTAL_ELEMENTS.link}`;
  const hovered = (link as Record<string, BlockStyleObject> | undefined)?.[':hover'];
  return [
    compileCSS(link, { selector }),
    compileCSS(hovered, { selector: `${selector}:hover` }),
  ].join('');
}

/** Has the links of a block wear the colours that the block has for them. */
export const withElementsStyles = createHigherOrderComponent<PageBlockProps>(
  (Block) => (props) => {
    const { elements } = props.attributes.style ?? {};
    const className = `qz-elements-${useInstanceId()}`;
    const isSkipped = shouldSkipSerialization(props.name, 'color', 'link');
    const css = useMemo(
      () => (isSkipped ? '' : getLinkRules(elements, className)),
      [isSkipped, elements, className],
    );
    return (
      <>
        <BlockStyleSheet css={css} />
        <Block {...props} className={clsx(props.className, elements && className)} />
      </>
    );
  },
  'withElementsStyles',
);
