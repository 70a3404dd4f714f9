import type { ReactNode } from 'react';
import { G, Path, Rect } from 'react-native-svg';
import { isRTL } from '@/platform';
import { type Colors, useColors } from '@/platform/device';
import { type GlyphName, glyphs } from './glyphs';
import { shape } from './pen';
import { SVG } from './svg';

const width = 360;
const height = 200;

/**
 * The x of something in a picture. Where the editor is mirrored, so are its pictures, but not what
 * stands in them.
 */
const mirrored = (x: number, ownWidth: number) => (isRTL() ? width - x - ownWidth : x);

interface BoxProps {
  readonly at: readonly [x: number, y: number, width: number, height: number];
  readonly fill?: string;
  readonly line?: string;
  readonly radius?: number;
  readonly opacity?: number;
}

const Box = ({ at: [x, y, width, height], fill = 'none', line, radius, opacity }: BoxProps) => (
  <Rect
    fill={fill}
    height={height}
    opacity={opacity}
    rx={radius}
    stroke={line}
    strokeWidth={2}
    width={width}
    x={mirrored(x, width)}
    y={y}
  />
);

interface SignProps {
  readonly glyph: GlyphName;
  readonly at: readonly [x: number, y: number];
  readonly fill: string;
  readonly size?: number;
  /** Colour of a disc behind the sign, when the text beside the picture speaks of it. */
  readonly halo?: string;
}

function Sign({ glyph, at: [x, y], fill, size = 24, halo }: SignProps) {
  const { viewBox, children } = glyphs[glyph].props;
  const [edge] = viewBox!.split(' ').map(Number);
  const scale = size / 24;
  const left = mirrored(x, size) - edge * scale;
  return (
    <>
      {halo && (
        <Box
          at={[x - 8, y - 8, size + 16, size + 16]}
          fill={halo}
          opacity={0.2}
          radius={size / 2 + 8}
        />
      )}
      <G fill={fill} transform={`translate(${left} ${y - edge * scale}) scale(${scale})`}>
        {children}
      </G>
    </>
  );
}

interface TextProps {
  readonly at: readonly [x: number, y: number];
  /** The width of each line. */
  readonly widths: readonly number[];
  readonly fill: string;
}

const Text = ({ at: [x, y], widths, fill }: TextProps) =>
  widths.map((width, index) => (
    <Box at={[x, y + 16 * index, width, 8]} fill={fill} key={width} radius={4} />
  ));

/** A bay with hills behind it. */
function Photo({ at }: Pick<BoxProps, 'at'>) {
  const [x, y, width, height] = at;
  const left = mirrored(x, width);
  const hill = (from: number, top: number, to: number) =>
    shape(
      [left + width * from, y + height * 0.8],
      [left + (width * (from + to)) / 2, y + height * top, 8],
      [left + width * to, y + height * 0.8],
    );
  const sun = height / 7;
  return (
    <>
      <Box at={at} fill="#bfe0ea" radius={6} />
      <Box
        at={[x + width * 0.7, y + height * 0.16, 2 * sun, 2 * sun]}
        fill="#f2c14e"
        radius={sun}
      />
      <Path d={hill(0.3, 0.3, 1)} fill="#4f9d8f" />
      <Path d={hill(0, 0.42, 0.6)} fill="#2f7f78" />
      <Box at={[x, y + height * 0.78, width, height * 0.22]} fill="#0f6b8a" radius={6} />
    </>
  );
}

interface SceneProps {
  readonly colors: Colors;
}

/** The post, as far as the picture shows it. */
const Page = ({ colors }: SceneProps) => (
  <Box at={[40, 20, 280, 200]} fill={colors.ground} radius={16} />
);

interface ToolsProps extends SceneProps {
  readonly signs: readonly Omit<SignProps, 'at'>[];
}

/** The tools at the foot of the screen, and the keyboard below them. */
const Tools = ({ colors, signs }: ToolsProps) => (
  <>
    <Box at={[40, 124, 280, 44]} fill={colors.surface} />
    <Box at={[40, 124, 280, 1]} fill={colors.rule} />
    {signs.map((sign, index) => (
      <Sign at={[58 + 48 * index, 134]} key={sign.glyph} {...sign} />
    ))}
    <Box at={[40, 168, 280, 32]} fill={colors.rule} />
    {[46, 80, 114, 148, 182, 216, 250, 284].map((x) => (
      <Box at={[x, 176, 30, 40]} fill={colors.surface} key={x} radius={5} />
    ))}
  </>
);

interface SelectedBlockProps extends SceneProps {
  readonly marked: 'movers' | 'options' | 'settings';
}

/** A selected block with the buttons at its foot, some of which the text beside the picture explains. */
function SelectedBlock({ colors, marked }: SelectedBlockProps) {
  const look = (name: typeof marked) =>
    marked === name ? { fill: colors.accent, halo: colors.accent } : { fill: colors.glyph };
  const { fill } = look('settings');
  return (
    <>
      <Page colors={colors} />
      <Box at={[50, 30, 260, 86]} line={colors.accent} radius={6} />
      <Text at={[64, 44]} fill={colors.rule} widths={[232, 168]} />
      <Sign at={[66, 82]} glyph="arrowUp" {...look('movers')} />
      <Sign at={[110, 82]} glyph="arrowDown" {...look('movers')} />
      <Sign at={[226, 82]} glyph="cog" {...look('settings')} />
      <Sign at={[270, 82]} glyph="moreHorizontalMobile" {...look('options')} />
      <Tools
        colors={colors}
        signs={[
          { fill, glyph: 'formatBold' },
          { fill, glyph: 'formatItalic' },
          { fill, glyph: 'link' },
          { fill, glyph: 'formatStrikethrough' },
        ]}
      />
    </>
  );
}

const paint = {
  sea: '#0f6b8a',
  sun: '#f2c14e',
  sand: '#f6ead2',
  leaf: '#4f9d8f',
  brick: '#c8553d',
  ink: '#2e4453',
  paper: '#fff',
};

const drawings = {
  // This one looks the same in the dark.
  blockLayoutCollage: () => (
    <>
      <Photo at={[20, 20, 128, 88]} />
      <Box at={[156, 20, 84, 40]} fill={paint.brick} radius={6} />
      <Sign at={[184, 26]} fill={paint.paper} glyph="heading" size={28} />
      <Box at={[156, 68, 84, 40]} fill={paint.sun} radius={6} />
      <Sign at={[184, 74]} fill={paint.ink} glyph="audio" size={28} />
      <Box at={[248, 20, 92, 88]} fill={paint.sand} radius={6} />
      <Sign at={[262, 26]} fill={paint.leaf} glyph="quote" size={28} />
      <Text at={[266, 62]} fill={paint.ink} widths={[58, 40]} />
      <Box at={[20, 116, 84, 64]} fill={paint.paper} radius={6} />
      <Text at={[32, 128]} fill={paint.ink} widths={[60, 48, 56]} />
      <Box at={[112, 116, 128, 64]} fill={paint.leaf} radius={6} />
      <Sign at={[156, 128]} fill={paint.paper} glyph="video" size={40} />
      <Box at={[248, 116, 92, 28]} fill={paint.sea} radius={14} />
      <Box at={[268, 126, 52, 8]} fill={paint.paper} radius={4} />
      <Box at={[248, 152, 42, 28]} fill={paint.brick} radius={6} />
      <Box at={[298, 152, 42, 28]} fill={paint.sun} radius={6} />
    </>
  ),
  richText: ({ colors }) => (
    <>
      <Page colors={colors} />
      <Text at={[60, 44]} fill={colors.rule} widths={[220, 240, 236, 130]} />
      <Box at={[118, 55, 84, 18]} fill={colors.ground} />
      <Box at={[118, 55, 84, 18]} fill={colors.accent} opacity={0.3} />
      <Box at={[124, 59, 72, 10]} fill={colors.glyph} radius={5} />
      <Tools
        colors={colors}
        signs={[
          { fill: colors.accent, halo: colors.accent, glyph: 'formatBold' },
          { fill: colors.glyph, glyph: 'formatItalic' },
          { fill: colors.glyph, glyph: 'link' },
          { fill: colors.glyph, glyph: 'formatStrikethrough' },
          { fill: colors.glyph, glyph: 'textColor' },
        ]}
      />
    </>
  ),
  embedMedia: ({ colors }) => (
    <>
      <Page colors={colors} />
      <Photo at={[56, 36, 152, 104]} />
      <Box at={[216, 36, 88, 104]} fill={paint.ink} radius={6} />
      <Sign at={[236, 64]} fill={paint.paper} glyph="video" size={48} />
      <Box at={[56, 150, 248, 34]} fill={colors.card} radius={6} />
      <Sign at={[64, 155]} fill={colors.glyph} glyph="audio" />
      <Box at={[100, 165, 188, 4]} fill={colors.rule} radius={2} />
      <Box at={[100, 165, 80, 4]} fill={colors.accent} radius={2} />
      <Box at={[174, 161, 12, 12]} fill={colors.accent} radius={6} />
    </>
  ),
  buildLayouts: ({ colors }) => (
    <>
      <Page colors={colors} />
      <Photo at={[56, 36, 248, 64]} />
      <Box at={[56, 36, 248, 64]} fill={paint.ink} opacity={0.5} radius={6} />
      <Box at={[124, 56, 112, 10]} fill={paint.paper} radius={5} />
      <Box at={[148, 74, 64, 6]} fill={paint.paper} radius={3} />
      <Photo at={[56, 110, 118, 74]} />
      <Text at={[188, 114]} fill={colors.rule} widths={[116, 92]} />
      <Box at={[188, 152, 84, 28]} fill={colors.accent} radius={14} />
      <Box at={[206, 163, 48, 6]} fill={colors.ground} radius={3} />
    </>
  ),
  add: ({ colors }) => (
    <>
      <Page colors={colors} />
      <Text at={[60, 44]} fill={colors.rule} widths={[220, 240, 130]} />
      <Tools
        colors={colors}
        signs={[
          { fill: colors.accent, halo: colors.accent, glyph: 'plusCircleFilled' },
          { fill: colors.glyph, glyph: 'undo' },
          { fill: colors.glyph, glyph: 'redo' },
        ]}
      />
    </>
  ),
  dragAndDrop: ({ colors }) => (
    <>
      <Page colors={colors} />
      <Text at={[60, 40]} fill={colors.rule} widths={[240, 160]} />
      <Box at={[56, 76, 248, 4]} fill={colors.accent} radius={2} />
      <Text at={[60, 96]} fill={colors.rule} widths={[230, 240, 200, 236, 120]} />
      <Box at={[96, 98, 180, 68]} fill={colors.shadow} opacity={0.15} radius={8} />
      <Box at={[92, 92, 180, 68]} fill={colors.surface} line={colors.accent} radius={8} />
      <Photo at={[100, 100, 72, 52]} />
      <Text at={[182, 106]} fill={colors.rule} widths={[76, 56]} />
      <Box at={[226, 128, 44, 44]} fill={colors.accent} opacity={0.35} radius={22} />
      <Box at={[236, 138, 24, 24]} fill={colors.accent} opacity={0.6} radius={12} />
    </>
  ),
  move: ({ colors }) => <SelectedBlock colors={colors} marked="movers" />,
  options: ({ colors }) => <SelectedBlock colors={colors} marked="options" />,
  settings: ({ colors }) => <SelectedBlock colors={colors} marked="settings" />,
} satisfies Record<string, (props: SceneProps) => ReactNode>;

export type HelpDrawingName = keyof typeof drawings;

export interface HelpDrawingProps {
  readonly name: HelpDrawingName;
  /** What a screen reader says; a picture without a label is left out. */
  readonly label?: string;
}

/** One of the pictures that the editor's help shows between its texts. */
export default function HelpDrawing({ name, label }: HelpDrawingProps) {
  const Scene: (props: SceneProps) => ReactNode = drawings[name];
  return (
    <SVG height="100%" label={label} viewBox={`0 0 ${width} ${height}`} width="100%">
      <Scene colors={useColors()} />
    </SVG>
  );
}
