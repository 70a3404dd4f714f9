import pexels from '@iconify-icons/simple-icons/pexels';
import { cloneElement } from 'react';
import { glyphs } from '@/icons';
import { markOn } from '@/icons/mark';
import { disc, shape } from '@/icons/pen';
import { G, Path, SVG, type SVGProps } from '@/icons/svg';

export const MediaLibraryIcon = () => cloneElement(glyphs.image, { width: 24, height: 24 });

const pexelsMark = markOn(24, pexels);

export const PexelsIcon = (props: SVGProps) =>
  cloneElement(pexelsMark, { width: 24, height: 24, ...props });

/** The left half of a disc. */
const half = (x: number, y: number, radius: number) =>
  shape(
    [x, y - radius],
    [x, y + radius],
    [x - radius, y + radius, radius],
    [x - radius, y - radius, radius],
  );

export const VistafoldIcon = (props: SVGProps) => (
  <SVG
    height={42}
    style={{ color: '#30272e', backgroundColor: '#ffe033', padding: 3, width: 22, height: 24 }}
    viewBox="0 0 46 42"
    width={46}
    {...props}
  >
    <G>
      {[9.5, 32.5].flatMap((y) =>
        [half(9.5, y, 9.5), half(23, y, 9.5), disc(36.5, y, 9.5)].map((d) => (
          <Path d={d} key={d} />
        )),
      )}
    </G>
  </SVG>
);
