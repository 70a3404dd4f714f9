import { type Glyph, glyphs } from '@/icons';
import { bar, box, type Corner, draw, line, loop, shape } from '@/icons/pen';
import { Path, SVG } from '@/icons/svg';
import { getIconColor } from '@/vantrel';
import { onSquare } from './on-square';

/** An icon in the form in which a block type or a variation takes it. */
interface BlockIcon {
  readonly src: Glyph;
  /** Null for the editor's own colour. */
  readonly foreground: string | null;
}

/** The colour is asked for at each use: the post of another site may be open by then. */
const blockIcon = (src: Glyph): BlockIcon => ({
  src,
  get foreground() {
    return getIconColor();
  },
});

/** A heart: two half circles on the upper sides of a square that stands on its corner. */
const heart: readonly Corner[] = [
  [12, 19.5, 0.5],
  [1.75, 9.25, 4.75],
  [8.5, 2.5, 4.75],
  [12, 6],
  [15.5, 2.5, 4.75],
  [22.25, 9.25, 4.75],
];

export const LoomIcon = blockIcon(glyphs.LoomIcon);
export const SmartFrameIcon = blockIcon(glyphs.SmartFrameIcon);

/** The letter D, made of bars. */
export const DescriptIcon = blockIcon(
  <SVG viewBox="0 0 43 43">
    <Path
      d={[
        box(8, 7, 18, 4.2),
        box(8, 13.2, 6.5, 4.2),
        box(21.5, 13.2, 10.5, 4.2),
        box(8, 19.4, 6.5, 4.2),
        box(26, 19.4, 9, 4.2),
        box(8, 25.6, 6.5, 4.2),
        box(21.5, 25.6, 10.5, 4.2),
        box(8, 31.8, 18, 4.2),
      ].join('')}
      fillRule="evenodd"
    />
  </SVG>,
);

export const DonationsIcon = blockIcon(onSquare(draw(loop(...heart))));

export const ConversationIcon = blockIcon(
  onSquare(
    draw(
      loop([8.75, 8.75, 1.25], [20.25, 8.75, 1.25], [20.25, 20.25], [17, 17], [8.75, 17, 1.25]),
      line([6.25, 13.5], [3.75, 16], [3.75, 4, 1.25], [15.25, 4, 1.25], [15.25, 6.25]),
    ),
  ),
);

export const DialogueIcon = blockIcon(onSquare(glyphs.comment));

/** Two films, each with a line of text. */
const Transcript = () => (
  <Path
    d={[5, 14].map((y) => shape([4, y], [9, y + 2.75], [4, y + 5.5]) + bar(12, y + 2, 8)).join('')}
    fill={getIconColor() ?? undefined}
  />
);

export const TranscriptIcon = blockIcon(
  onSquare(
    <SVG viewBox="0 0 24 24">
      <Transcript />
    </SVG>,
  ),
);

export const TranscriptSpeakerIcon = blockIcon(
  onSquare(draw(shape([4, 4], [9.5, 7], [4, 10]), bar(4, 13, 16), bar(4, 17.5, 9))),
);
