import { cloneElement } from 'react';
import { G, type Glyph, Rect } from '@/icons/svg';

/** Gives a glyph its full size also where its parts are measured. */
export const onSquare = (glyph: Glyph): Glyph =>
  cloneElement(
    glyph,
    undefined,
    <Rect fill="none" height={24} width={24} />,
    <G>{glyph.props.children}</G>,
  );
