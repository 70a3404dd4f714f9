import { cloneElement } from 'react';
import { draw } from './pen';
import { G, type Glyph, Path, SVG } from './svg';

/** A mark as its package has it: one path on 24 units. */
interface Drawing {
  readonly body: string;
}

const outlinesOf = ({ body }: Drawing): readonly string[] => body.split('"')[3].split(/(?<=z)/);

/** A glyph with a margin like that of the others: the marks themselves fill their whole square. */
const withMargin = (margin: number, outlines: readonly string[]): Glyph =>
  cloneElement(draw(...outlines), {
    viewBox: `${-margin} ${-margin} ${24 + 2 * margin} ${24 + 2 * margin}`,
  });

/** The mark of an outside service. A count leaves only the first of its outlines. */
export const mark = (drawing: Drawing, count?: number): Glyph =>
  withMargin(3.5, outlinesOf(drawing).slice(0, count));

/** What stands in the disc of a mark, as a picture of its own. */
export function markInDisc(drawing: Drawing): Glyph {
  const [disc, ...inner] = outlinesOf(drawing);
  // Each outline begins where the one before did.
  const [start] = disc.match(/^M[\d.]+ [\d.]+/)!;
  return withMargin(-1.5, [start, ...inner]);
}

/** A mark with the same margin on a square of another size. */
export const markOn = (side: number, drawing: Drawing): Glyph => (
  <SVG viewBox={`0 0 ${side} ${side}`}>
    <G transform={`scale(${side / 31}) translate(3.5 3.5)`}>
      <Path d={outlinesOf(drawing).join('')} />
    </G>
  </SVG>
);
