import { type Glyph, glyphs } from '@/icons';
import { __, isRTL, sprintf } from '@/platform';

interface Mover {
  readonly icon: Glyph;
  readonly title: string;
  /** In place of the title when the block can't go any further. */
  readonly titleAtEnd: string;
  readonly hint: string;
}

interface MoversSetup {
  readonly backward: Mover;
  readonly forward: Mover;
}

/** Texts and glyphs for moving a block; `position` counts from 1. */
export function getMoversSetup(isStackedHorizontally: boolean, position: number): MoversSetup {
  const describe = (text: string, step: 1 | -1) => sprintf(text, position, position + step);
  if (!isStackedHorizontally)
    return {
      backward: {
        icon: glyphs.arrowUp,
        title: describe(__('Move block up from row %1$s to row %2$s'), -1),
        titleAtEnd: __('Move block up'),
        hint: __('Double tap to move the block up'),
      },
      forward: {
        icon: glyphs.arrowDown,
        title: describe(__('Move block down from row %1$s to row %2$s'), 1),
        titleAtEnd: __('Move block down'),
        hint: __('Double tap to move the block down'),
      },
    };
  const left = {
    icon: glyphs.arrowLeft,
    titleAtEnd: __('Move block left'),
    hint: __('Double tap to move the block to the left'),
  };
  const right = {
    icon: glyphs.arrowRight,
    titleAtEnd: __('Move block right'),
    hint: __('Double tap to move the block to the right'),
  };
  const toLeft = __('Move block left from position %1$s to position %2$s');
  const toRight = __('Move block right from position %1$s to position %2$s');
  return isRTL()
    ? {
        backward: { ...right, title: describe(toRight, -1) },
        forward: { ...left, title: describe(toLeft, 1) },
      }
    : {
        backward: { ...left, title: describe(toLeft, -1) },
        forward: { ...right, title: describe(toRight, 1) },
      };
}
