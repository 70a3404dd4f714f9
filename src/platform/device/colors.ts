import { colord } from 'colord';
import { processColor, StyleSheet } from 'react-native';
import { type ColorScheme, usePreferredColorScheme } from './color-scheme';

/**
 * The colours of the editor's own views by what they are for, in the light and in the dark. Those of
 * the post's texts and blocks come from the theme.
 */
const pairs = {
  // Grounds.
  /** Behind the post. */
  ground: ['#fff', '#000'],
  /** Of bars, sheets and dialogs. */
  surface: ['#fff', '#2e2e2e'],
  /** Of a box in the post that stands for something. */
  card: ['#e9eff3', '#1e2327'],
  /** Round, behind a glyph of the colour `onBadge`. */
  badge: ['#87a6bc', '#787c82'],
  onBadge: ['#fff', '#000'],
  /** Of a box in the post for text in a fixed width. */
  codeGround: ['#f3f6f8', '#101517'],
  /** Of a picture to choose by. */
  tile: ['#f3f6f8', '#ffffff12'],
  /** Laid over what a finger touches. */
  pressed: ['#0000001f', '#ffffff33'],
  /** Of a tool that is on, with `onSelected` for what is drawn there. */
  selected: ['#2e4453', '#2e4453'],
  onSelected: ['#fff', '#fff'],
  /** Of what has to stand out from everything around, with `onInverse` for its text. */
  inverse: ['#1d2327', '#f0f0f1'],
  onInverse: ['#fff', '#1d2327'],
  /** Of a bar that floats over the post, with what is drawn on it. */
  floating: ['#2e2e2e', '#2e2e2e'],
  onFloating: ['#fff', '#fff'],
  onFloatingWeak: ['#fff6', '#fff6'],
  floatingLine: ['#e9eff366', '#e9eff366'],
  /** Behind texts to choose one of, and of the chosen one. */
  segments: ['#0000000a', '#ffffff14'],
  segment: ['#fff', '#ffffff3f'],
  /** Behind what completes a text, and of the one that Enter takes. */
  completions: ['#f6f7f7', '#2e2e2e'],
  completion: ['#4f748e1a', '#ffffff14'],
  /** Behind a banner with news; on iOS something of the post shines through. */
  notice: ['#f4f4f4', '#2a2a2a'],
  noticeOnIOS: ['rgba(255, 255, 255, 0.9)', 'rgba(42, 42, 42, 0.9)'],
  /** Behind a picture of the help. */
  helpPicture: ['#f3f6f8', '#2e4453'],
  /** Of the button under a file, which the site shows in the same colours. */
  download: ['#595959', '#595959'],
  onDownload: ['#fff', '#fff'],
  onDownloadWeak: ['rgba(255, 255, 255, 0.43)', 'rgba(255, 255, 255, 0.43)'],
  /** Over everything that a dialog holds up. */
  backdrop: ['#0006', '#0006'],
  /** The same at an opacity of its own, for what changes. */
  dim: ['#000', '#000'],
  shadow: ['#000', '#000'],
  lowShadow: ['rgba(0, 0, 0, 0.25)', 'rgba(0, 0, 0, 0.25)'],

  /** Of a button in the post, where neither it nor the theme has a colour. */
  button: ['#595959', '#595959'],
  onButton: ['#fff', '#fff'],
  /** Of a link to a service that has no address yet. */
  socialLink: ['#0000003f', '#ffffff3f'],
  onSocialLink: ['#fff', '#fff'],
  buttonHint: ['#ffffff6e', '#ffffff6e'],
  /** The caret in the texts of a search form. */
  buttonCaret: ['#ddd', '#ddd'],

  // Lines.
  /** Between rows, and around fields. */
  line: ['#e8eaeb', '#3c434a'],
  /** Above the bar at the foot of the screen. */
  barLine: ['#e9eff3', '#2e2e2e'],
  /** Between groups of tools. */
  toolLine: ['#e9eff3', '#525354'],
  /** In the post. */
  rule: ['#c8d7e1', '#646970'],
  /** Around a block that is nothing but its size, and around one that can be taken hold of. */
  boxLine: ['#e2e4e7', '#e2e4e74d'],
  boxLineHeld: ['#5198d9', '#5198d9'],
  /** Around each block of a selected container. */
  innerOutline: ['#87a6bc', '#3c434a'],
  /** Around a colour to choose, and around the mark on the chosen one. */
  swatchLine: ['#0000001e', '#ffffff14'],
  swatchMarkLine: ['#0000001e', '#0000001e'],
  segmentLine: ['#0000000a', '#0000000a'],
  segmentShadow: ['#0000001e', '#0000'],
  /** For a finger to drag. */
  handle: ['#b0b5b8', '#6f7579'],
  /** Of a slider: up to its value, and from there on. */
  track: ['#00669b', '#5198d9'],
  trackEndOnAndroid: ['#909090', '#909090'],
  thumb: ['#fff', '#fff'],
  thumbOnAndroid: ['#00669b', '#00669b'],
  thumbShadow: ['#0006', '#0006'],
  /** Where a new block goes. */
  insertion: ['#0087be', '#646970'],
  insertionText: ['#87a6bc', '#a7aaad'],

  // Pictures and films in the post.
  /** In the place of one that isn't there, with the glyph on it. */
  mediaGround: ['#f3f6f8', '#1d2327'],
  mediaGlyph: ['#c8d7e1', '#3c434a'],
  /** Around a selected one. */
  mediaFrame: ['#00aadc', '#00aadc'],
  /** Behind a film. */
  film: ['#000', '#000'],
  /** Of texts on a dark cover and on a light one. The hints also stand on other blocks' grounds. */
  onDarkCover: ['#fff', '#fff'],
  onDarkCoverHint: ['#ffffffb3', '#ffffffb3'],
  onLightCover: ['#000', '#000'],
  onLightCoverHint: ['#000000a6', '#000000a6'],
  /** Laid over one so that `onMedia` can be read there. */
  mediaShade: ['#00000080', '#00000080'],
  onMedia: ['#fff', '#fff'],

  /** On the ground of a file's row. */
  fileName: ['#000d', '#fffd'],
  fileDetail: ['#0009', '#fff9'],

  // Texts and glyphs.
  heading: ['#1d2327', '#fff'],
  /** Of a page in a sheet, and the arrow back from it. */
  pageTitle: ['#000d', '#fffd'],
  pageText: ['#0009', '#fff9'],
  pageArrow: ['#50575e', '#fff9'],
  /** Above rows that belong together. */
  groupTitle: ['#87a6bc', '#87a6bc'],
  text: ['#2e4453', '#fff'],
  /** Of explanations and second lines. */
  textWeak: ['#456a84', '#a7aaad'],
  /** Under the title of a row. */
  secondLine: ['#537994', '#fff'],
  segmentText: ['#0009', '#e0e0e0'],
  segmentTextChosen: ['#000d', '#f4f4f4'],
  /** Of a colour's code, and of what stands in its place. */
  code: ['#000d', '#fffd'],
  hint: ['#87a6bc', '#fffd'],
  placeholder: ['#87a6bc', '#646970'],
  /** What is written into the post or its title, where the theme says nothing. */
  written: ['#1a1a1a', '#fff'],
  /** Of bullets, numbers and the bar of a quotation, where the theme says nothing. */
  marker: ['#000', '#fff'],
  writtenLink: ['#016087', '#5198d9'],
  glyph: ['#2e4453', '#dcdfe2'],
  helpIcon: ['#87a6bc', '#a7aaad'],
  glyphWeak: ['#7b9ab1', '#c3c4c7'],
  /** At the foot of a glyph, such as the level of a heading. */
  subscript: ['#7b9ab1', '#a7aaad'],
  noticeText: ['#212121', '#fff'],
  /** Empties a field. */
  glyphOfField: ['#a8bece', '#ffffff6d'],

  // What they say.
  /** Of outlines, marks and progress. */
  accent: ['#0087be', '#5198d9'],
  /** Of texts and glyphs that do something or are chosen. */
  action: ['#2271b1', '#5198d9'],
  onAction: ['#fff', '#fff'],
  /** The same where it has to be read in small type. */
  actionStrong: ['#0675c4', '#5aaef0'],
  /** Of a mark on something new, with `onNews` for its text. */
  news: ['#c9356e', '#c9356e'],
  onNews: ['#fff', '#fff'],
  /** Of stars on something new. */
  stars: ['#f0c930', '#f0c930'],
  /** Of actions that take something away. */
  danger: ['#d94f4f', '#d94f4f'],
  error: ['#d63638', '#f86368'],
  warning: ['#9d6e00', '#deb100'],
} as const;

export type ColorName = keyof typeof pairs;
export type Colors = Readonly<Record<ColorName, string>>;

const pick = (index: 0 | 1) =>
  Object.fromEntries(Object.entries(pairs).map(([name, pair]) => [name, pair[index]])) as Colors;

export const colors: Readonly<Record<ColorScheme, Colors>> = { light: pick(0), dark: pick(1) };

/** For colours that aren't part of a style, or of another scheme than the preferred one. */
export function useColors(scheme?: ColorScheme): Colors {
  const preferred = usePreferredColorScheme();
  return colors[scheme ?? preferred];
}

/**
 * Makes the hook that gives a view its styles. They are made once for each scheme, not for each
 * drawing:
 *
 *     const useStyles = createStyles((colors) => ({ box: { backgroundColor: colors.card } }));
 */
export function createStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  make: (colors: Colors) => Styles & StyleSheet.NamedStyles<any>,
): () => Styles {
  const known: Partial<Record<ColorScheme, Styles>> = {};
  return () => {
    const scheme = usePreferredColorScheme();
    known[scheme] ??= StyleSheet.create(make(colors[scheme]));
    return known[scheme];
  };
}

/**
 * The first of the colours that a phone can draw; the last one is known to be. Posts and themes also
 * have colours in forms that only browsers read: a text would be black then, on black at night.
 */
export function getDrawableColor(...colors: readonly (string | undefined)[]): string {
  for (const color of colors) {
    if (!color) continue;
    if (processColor(color) != null) return color;
    const parsed = colord(color);
    if (parsed.isValid()) return parsed.toHex();
  }
  return colors.at(-1)!;
}
