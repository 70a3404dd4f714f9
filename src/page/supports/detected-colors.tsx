import equal from 'fast-deep-equal';
import { useLayoutEffect, useState } from 'react';
import { ContrastChecker, getContrastAdvice } from '@/panels';
import { useBlockRef } from './block-elements';

interface DetectedColors {
  readonly background?: string;
  readonly text?: string;
  readonly link?: string;
}

const TRANSPARENT = 'rgba(0, 0, 0, 0)';

/** The ground on which an element stands: its own, or that of what is around it. */
export function getGround(element: Element): string {
  const { backgroundColor } = getComputedStyle(element);
  const { parentElement } = element;
  return backgroundColor === TRANSPARENT && parentElement
    ? getGround(parentElement)
    : backgroundColor;
}

/** The colours that a block has on the page, wherever they come from. */
function detectColors(block: Element): DetectedColors {
  const link = block.querySelector<HTMLElement>('a');
  return {
    background: getGround(block),
    text: getComputedStyle(block).color,
    // biome-ignore lint/performance/useDomNodeTextContent: only a text that can be seen counts
    link: link?.innerText ? getComputedStyle(link).color : undefined,
  };
}

/** Warns of a text or a link that is hard to read on the page. */
export function DetectedColorsContrastChecker({ clientId }: { readonly clientId: string }) {
  const block = useBlockRef(clientId);
  const [colors, setColors] = useState<DetectedColors>({});
  // The colours may come from anywhere, so they are read again after each drawing.
  useLayoutEffect(() => {
    const element = block.current;
    if (!element) return;
    const detected = detectColors(element);
    if (!equal(detected, colors)) setColors(detected);
  });
  const { background = '', text, link } = colors;
  const pale = [text, link].find((color) => color && getContrastAdvice(color, background, false));
  return <ContrastChecker backgroundColor={background} textColor={pale} />;
}
