import { colord } from 'colord';
import { processColor, StyleSheet } from 'react-native';
import { type ColorScheme, usePreferredColorScheme } from './color-scheme';
import { getPhone, type Phone } from './phone';

/**
 * The colours of the editor's own views by what they are for, in the light and in the dark. Those of
 * the post's texts and blocks come from the theme.
 */
const pairs = {
  // Grounds.
  /** Ground of the post. */
  ground: ['#fff', '#000'],
  /** Ground of bars, sheets and dialogs. */
  surface: ['#fff', '#2e2e2e'],
  /** Ground of a box in the post that stands for something, such as a block that can't be shown. */
  card: ['#e9eff3', '#1e2327'],
  /** Round ground of a glyph, which has the colour `onBadge`. */
  badge: ['#87a6bc', '#787c82'],
  onBadge: ['#fff', '#000'],
  /** Ground of a box in the post for text in a fixed width. */
  codeGround: ['#f3f6f8', '#101517'],
  /** Ground of a picture to choose something by, such as a block type. */
  tile: ['#f3f6f8', '#ffffff12'],
  /** Laid over what a finger touches. */
  pressed: ['#0000001f', '#ffffff33'],
  /** Ground of a tool that is on; `onSelected` is what is drawn there. */
  selected: ['#2e4453', '#2e4453'],
  onSelected: ['#fff', '#fff'],
  /** Ground of what has to stand out from everything around; `onInverse` is its text. */
  inverse: ['#1d2327', '#f0f0f1'],
  onInverse: ['#fff', '#1d2327'],
  /** Ground of a bar that floats over the post; the next three are drawn on it. */
  floating: ['#2e2e2e', '#2e2e2e'],
  onFloating: ['#fff', '#fff'],
  onFloatingWeak: ['#fff6', '#fff6'],
  floatingLine: ['#e9eff366', '#e9eff366'],
  /** Ground of texts to choose one of; `segment` is that of the chosen one. */
  segments: ['#0000000a', '#ffffff14'],
  segment: ['#fff', '#ffffff3f'],
  /**
   * Ground of the list that completes a text; `completion` is that of the entry that Enter takes.
   */
  completions: ['#f6f7f7', '#2e2e2e'],
  completion: ['#4f748e1a', '#ffffff14'],
  /** Ground of a banner with news; on iOS something of the post shines through. */
  notice: ['#f4f4f4', '#2a2a2a'],
  noticeOnIOS: ['rgba(255, 255, 255, 0.97)', 'rgba(42, 42, 42, 0.97)'],
  /** Ground of a picture in the help. */
  helpPicture: ['#f3f6f8', '#2e4453'],
  /** Ground of the button under a file, which the site shows in the same colours. */
  download: ['#595959', '#595959'],
  onDownload: ['#fff', '#fff'],
  onDownloadWeak: ['rgba(255, 255, 255, 0.43)', 'rgba(255, 255, 255, 0.43)'],
  /** Laid over everything around a dialog. */
  backdrop: ['#0006', '#0006'],
  /** Like `backdrop`, for a view that changes its opacity. */
  dim: ['#000', '#000'],
  shadow: ['#000', '#000'],
  /** Where a row goes on beyond the edge of what it scrolls in. */
  edgeShadow: ['#0000001f', '#00000080'],
  lowShadow: ['rgba(0, 0, 0, 0.25)', 'rgba(0, 0, 0, 0.25)'],

  /** Ground of a button in the post, where neither it nor the theme has a colour. */
  button: ['#595959', '#595959'],
  onButton: ['#fff', '#fff'],
  /** Ground of a link to a service that has no address yet. */
  socialLink: ['#0000003f', '#ffffff3f'],
  onSocialLink: ['#fff', '#fff'],
  /** Around the disc of a service, whose colour may be that of the post's ground. */
  socialLinkLine: ['#0000', '#ffffff59'],
  buttonHint: ['#ffffff6e', '#ffffff6e'],
  /** Caret in the texts of a search form. */
  buttonCaret: ['#ddd', '#ddd'],

  // Lines.
  /** Lines between rows, and around fields. */
  line: ['#e8eaeb', '#3c434a'],
  /** Line above the bar at the foot of the screen. */
  barLine: ['#e9eff3', '#2e2e2e'],
  /** Lines between groups of tools. */
  toolLine: ['#e9eff3', '#525354'],
  /** Lines in the post. */
  rule: ['#c8d7e1', '#646970'],
  /** Frame of a block that is nothing but its size; `boxLineHeld` while its size can be dragged. */
  boxLine: ['#e2e4e7', '#e2e4e74d'],
  boxLineHeld: ['#5198d9', '#5198d9'],
  /** Frame of each block in a selected container. */
  innerOutline: ['#87a6bc', '#3c434a'],
  /** Around a colour to choose; `swatchMarkLine` is around the mark on the chosen one. */
  swatchLine: ['#0000001e', '#ffffff14'],
  swatchMarkLine: ['#0000001e', '#0000001e'],
  segmentLine: ['#0000000a', '#0000000a'],
  segmentShadow: ['#0000001e', '#0000'],
  /** Something to drag, such as the grip on top of a sheet. */
  handle: ['#b0b5b8', '#6f7579'],
  /**
   * A slider up to its value; from there on it has the colour `trackEndOnAndroid` or `toolLine`.
   */
  track: ['#00669b', '#5198d9'],
  trackEndOnAndroid: ['#909090', '#909090'],
  thumb: ['#fff', '#fff'],
  thumbOnAndroid: ['#00669b', '#00669b'],
  thumbShadow: ['#0006', '#0006'],
  /** The mark where a new block goes. */
  insertion: ['#0087be', '#646970'],
  insertionText: ['#87a6bc', '#a7aaad'],

  // Pictures and films in the post.
  /** Ground in the place of a picture that isn't there; `mediaGlyph` is the glyph on it. */
  mediaGround: ['#f3f6f8', '#1d2327'],
  mediaGlyph: ['#c8d7e1', '#3c434a'],
  /** Frame of a selected picture or film. */
  mediaFrame: ['#00aadc', '#00aadc'],
  /** Ground of a film. */
  film: ['#000', '#000'],
  /** Texts on a dark cover. `onDarkCoverHint` also stands on the grounds of other blocks. */
  onDarkCover: ['#fff', '#fff'],
  onDarkCoverHint: ['#ffffffb3', '#ffffffb3'],
  onLightCover: ['#000', '#000'],
  onLightCoverHint: ['#000000a6', '#000000a6'],
  /** Laid over a picture so that `onMedia` can be read there. */
  mediaShade: ['#00000080', '#00000080'],
  onMedia: ['#fff', '#fff'],

  /** Name of a file, on the ground of its row. */
  fileName: ['#000d', '#fffd'],
  fileDetail: ['#0009', '#fff9'],

  // Texts and glyphs.
  heading: ['#1d2327', '#fff'],
  /** Title of a page in a sheet; `pageArrow` leads back from the page. */
  pageTitle: ['#000d', '#fffd'],
  pageText: ['#0009', '#fff9'],
  pageArrow: ['#50575e', '#fff9'],
  /** Title above rows that belong together. */
  groupTitle: ['#87a6bc', '#87a6bc'],
  text: ['#2e4453', '#fff'],
  /** Explanations and second lines. */
  textWeak: ['#456a84', '#a7aaad'],
  /** The line under the title of a row. */
  secondLine: ['#537994', '#fff'],
  segmentText: ['#0009', '#e0e0e0'],
  segmentTextChosen: ['#000d', '#f4f4f4'],
  /** Code of a colour, such as "#2271B1"; `hint` is what may stand in its place. */
  code: ['#000d', '#fffd'],
  hint: ['#87a6bc', '#fffd'],
  placeholder: ['#87a6bc', '#646970'],
  /** What is written into the post or its title, where the theme says nothing. */
  written: ['#1a1a1a', '#fff'],
  /** Bullets, numbers and the bar of a quotation, where the theme says nothing. */
  marker: ['#000', '#fff'],
  writtenLink: ['#016087', '#5198d9'],
  glyph: ['#2e4453', '#dcdfe2'],
  helpIcon: ['#87a6bc', '#a7aaad'],
  glyphWeak: ['#7b9ab1', '#c3c4c7'],
  /** A letter or number at the foot of a glyph, such as the level of a heading. */
  subscript: ['#7b9ab1', '#a7aaad'],
  noticeText: ['#212121', '#fff'],
  /** The glyph that empties a field. */
  glyphOfField: ['#a8bece', '#ffffff6d'],

  // What the colour itself says.
  /** Outlines, marks and progress. */
  accent: ['#0087be', '#5198d9'],
  /** Texts and glyphs that do something or are chosen. */
  action: ['#2271b1', '#5198d9'],
  onAction: ['#fff', '#fff'],
  /** Like `action`, where it has to be read in small type. */
  actionStrong: ['#0675c4', '#5aaef0'],
  /** Ground of a mark on something new; `onNews` is its text. */
  news: ['#c9356e', '#c9356e'],
  onNews: ['#fff', '#fff'],
  /** Stars on something new. */
  stars: ['#f0c930', '#f0c930'],
  /** Actions that take something away. */
  danger: ['#d94f4f', '#d94f4f'],
  error: ['#d63638', '#f86368'],
  warning: ['#9d6e00', '#deb100'],
} as const;

export type ColorName = keyof typeof pairs;
export type Colors = Readonly<Record<ColorName, string>>;

const pick = (index: 0 | 1) =>
  Object.fromEntries(Object.entries(pairs).map(([name, pair]) => [name, pair[index]])) as Colors;

export const colors: Readonly<Record<ColorScheme, Colors>> = { light: pick(0), dark: pick(1) };

/** The colours for what isn't part of a style, or in another scheme than the preferred one. */
export function useColors(scheme?: ColorScheme): Colors {
  const preferred = usePreferredColorScheme();
  return colors[scheme ?? preferred];
}

/**
 * Makes the hook that gives a view its styles. They are made once for each phone and scheme, not for
 * each drawing. What looks different on the two phones is a value in them:
 *
 *     const useStyles = createStyles((colors, phone) => ({
 *       box: { backgroundColor: colors.card, borderRadius: phone === 'ios' ? 8 : 4 },
 *     }));
 */
export function createStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  make: (colors: Colors, phone: Phone) => Styles & StyleSheet.NamedStyles<any>,
): () => Styles {
  const known: Record<Phone, Partial<Record<ColorScheme, Styles>>> = { ios: {}, android: {} };
  return () => {
    const scheme = usePreferredColorScheme();
    const phone = getPhone();
    known[phone][scheme] ??= StyleSheet.create(make(colors[scheme], phone));
    return known[phone][scheme];
  };
}

/**
 * The first of these colours that a phone can draw; the last one has to be such a colour. Posts and
 * themes also have colours in forms that only browsers read, which a phone would draw black, on
 * black at night, and a post may have anything in the place of one.
 */
export function getDrawableColor(...colors: readonly (string | undefined)[]): string {
  for (const color of colors) {
    if (!color || typeof color !== 'string') continue;
    if (processColor(color) != null) return color;
    const parsed = colord(color);
    if (parsed.isValid()) return parsed.toHex();
  }
  return colors.at(-1)!;
}
