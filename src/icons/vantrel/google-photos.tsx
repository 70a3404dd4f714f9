import { arcOf, box, frameOf, lineOf, loopOf, shape } from '@/icons/pen';
import { G, Path, SVG, type SVGProps } from '@/icons/svg';

interface PinwheelProps {
  readonly x: number;
  readonly y: number;
  /** Radius of each half disc. */
  readonly radius: number;
  /** Colours of the half discs, from the left one clockwise. */
  readonly colors: readonly string[];
}

/** Four half discs around a point. */
function Pinwheel({ x, y, radius, colors }: PinwheelProps) {
  const left = x - 2 * radius;
  const top = y - radius;
  const petal = shape([x, y], [left, y], [left, top, radius], [x, top, radius]);
  return colors.map((fill, turns) => (
    <Path d={petal} fill={fill} key={fill} transform={`rotate(${90 * turns} ${x} ${y})`} />
  ));
}

export const GooglePhotosIcon = (props: SVGProps) => (
  <SVG height={24} viewBox="1.2 10.8 169.6 169.6" width={24} {...props}>
    <Pinwheel colors={['#f6bc04', '#ea4335', '#4285f4', '#34a853']} radius={33} x={86} y={95.6} />
  </SVG>
);

const stem = box(0, -112, 14, 112);
const bowl = frameOf(14, 0, -80, 80, 80, 40);

/** Width and outline of each letter. The line on which letters stand is 0. */
const letters: Readonly<Record<string, readonly [width: number, outline: string]>> = {
  G: [112, arcOf(14, 56, -56, 49, 0, 315) + lineOf(14, [60, -56], [112, -56])],
  P: [76, stem + loopOf(14, [7, -105], [69, -105, 29], [69, -46, 29], [7, -46])],
  e: [80, arcOf(14, 40, -40, 33, 40, 360) + lineOf(14, [7, -40], [80, -40])],
  g: [80, bowl + lineOf(14, [73, -80], [73, 27, 32], [12, 27])],
  h: [68, stem + lineOf(14, [7, -30], [7, -73, 27], [61, -73, 27], [61, 0])],
  l: [14, stem],
  o: [80, bowl],
  s: [
    69,
    lineOf(
      14,
      [60, -55],
      [60, -73, 16],
      [7, -73, 16],
      [7, -40, 16],
      [62, -40, 16],
      [62, -7, 16],
      [7, -7, 16],
      [7, -25],
    ),
  ],
  t: [46, lineOf(14, [20, -104], [20, -7, 18], [46, -7]) + box(0, -80, 46, 13)],
};

/** The letters of a word, from `x` on. */
function Word({ text, x }: { readonly text: string; readonly x: number }) {
  const parts = [...text].map((name, index) => {
    const before = [...text.slice(0, index)].reduce((sum, name) => sum + letters[name][0] + 14, x);
    return { outline: letters[name][1], before };
  });
  return (
    <G fill="#757575" id={text}>
      {parts.map(({ outline, before }) => (
        <Path d={outline} key={before} transform={`translate(${before} 0)`} />
      ))}
    </G>
  );
}

export const GooglePhotosLogo = () => (
  <SVG id="Layer_1" viewBox="0 0 1292 448">
    <G id="Icon">
      <Pinwheel colors={['#F6B704', '#E54335', '#4280EF', '#34A353']} radius={60} x={150} y={224} />
    </G>
    <G transform="translate(330 274) scale(0.89)">
      <Word text="Google" x={0} />
      <Word text="Photos" x={570} />
    </G>
  </SVG>
);
