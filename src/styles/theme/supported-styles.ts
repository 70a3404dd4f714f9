/*
 * Works out which styles a block type supports from its declared supports, and narrows style
 * settings to them. The same list reaches other code as a private selector of the blocks store,
 * registered when this module loads, and reaches components through the hook.
 */
import { useMemo } from 'react';
import { type BlockType, blocksStore, getBlockSupport, getBlockType } from '@/content';
import { unlock } from '@/document';
import { useSelect } from '@/platform';
import { type BlockStyleSettings, narrowBlockStyleSettings } from './block-style-settings';

/** The support and the feature of it by which a block type declares each style. */
const declarations: Readonly<Record<string, readonly [support: string, feature: string]>> = {
  fontSize: ['typography', 'fontSize'],
  fontFamily: ['typography', '__experimentalFontFamily'],
  color: ['color', 'text'],
  background: ['color', 'gradients'],
  backgroundColor: ['color', 'background'],
  buttonColor: ['color', 'button'],
  headingColor: ['color', 'heading'],
  linkColor: ['color', 'link'],
  captionColor: ['color', 'caption'],
  filter: ['color', '__experimentalDuotone'],
  lineHeight: ['typography', 'lineHeight'],
  fontStyle: ['typography', '__experimentalFontStyle'],
  fontWeight: ['typography', '__experimentalFontWeight'],
  letterSpacing: ['typography', '__experimentalLetterSpacing'],
  textTransform: ['typography', '__experimentalTextTransform'],
  textDecoration: ['typography', '__experimentalTextDecoration'],
  columnCount: ['typography', 'textColumns'],
  padding: ['spacing', 'padding'],
  margin: ['spacing', 'margin'],
  blockGap: ['spacing', 'blockGap'],
  minHeight: ['dimensions', 'minHeight'],
  borderRadius: ['__experimentalBorder', 'radius'],
  borderColor: ['__experimentalBorder', 'color'],
  borderStyle: ['__experimentalBorder', 'style'],
  borderWidth: ['__experimentalBorder', 'width'],
};

/** Features that come with their support unless it says false. */
const included = new Set(['color', 'backgroundColor']);

/** The names of the styles that a block type supports. */
export function getSupportedStyles(type: BlockType): readonly string[] {
  const styles = Object.keys(declarations).filter((style) => {
    const [support, feature] = declarations[style];
    const declared = getBlockSupport(type, support);
    // A support given as plain true turns on just the text and background colors, or all four
    // border styles. Typography set to true therefore adds nothing; its features must be named.
    if (declared === true) return included.has(style) || support === '__experimentalBorder';
    // An explicit false wins over the default, while a missing feature falls back to it: a color
    // support of { background: false } drops backgroundColor but keeps color.
    return declared && (declared[feature] ?? included.has(style));
  });
  // Shadow is a support of its own with no feature to look up, so any truthy value adds it, at the
  // end.
  return getBlockSupport(type, 'shadow') ? [...styles, 'shadow'] : styles;
}

unlock(blocksStore).registerPrivateSelectors({
  getSupportedStyles(_state: unknown, blockName: string) {
    const type = getBlockType(blockName);
    // An unregistered block name gives an empty list.
    return type ? getSupportedStyles(type) : [];
  },
});

/** The settings narrowed to what the block type supports; the same record while nothing changes. */
export function useSettingsForBlockElement(
  settings: BlockStyleSettings,
  blockName: string,
): BlockStyleSettings {
  const type = useSelect((select) => select(blocksStore).getBlockType(blockName), [blockName]);
  // The result is kept while settings and type are the same objects, so a caller that builds new
  // settings on each render gets a new record each time.
  return useMemo(
    () => narrowBlockStyleSettings(settings, type ? getSupportedStyles(type) : [], type?.supports),
    [settings, type],
  );
}
