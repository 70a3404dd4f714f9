/*
 * Gives the values that the editor's settings have before a host or a theme says anything, and the
 * empty record that preferences start from. The palette, gradients and image sizes are built once,
 * at loading, through a helper that leaves the translation of their names to the moment of
 * reading. They then stand in the settings under flat keys, where use-setting.ts looks for colours
 * and gradients when `__experimentalFeatures` has none. The objects are shared by whoever imports
 * them, so changes belong on a copy.
 */
import { __ } from '@/platform';
import type { BlockEditorSettings } from './settings';

/** A preset whose name is translated when it is shown: the language is set after this has loaded. */
const named = <Fields extends object>(name: string, fields: Fields) => ({
  // Being a getter, it translates at each reading: the same preset says "Black" and, after
  // `setLocaleData({ Black: ['Schwarz'] })`, "Schwarz". A plain property would keep the language
  // of loading, and spreading a preset into another object does fix the name there. The fields are
  // spread after the getter, so a `name` among them would take its place.
  get name(): string {
    return __(name);
  },
  ...fields,
});

/** The palette of an editor without a theme. Slugs and values stand in saved posts. */
const defaultColors = [
  named('Black', { slug: 'black', color: '#000000' }),
  named('Cyan bluish gray', { slug: 'cyan-bluish-gray', color: '#abb8c3' }),
  named('White', { slug: 'white', color: '#ffffff' }),
  named('Pale pink', { slug: 'pale-pink', color: '#f78da7' }),
  named('Vivid red', { slug: 'vivid-red', color: '#cf2e2e' }),
  named('Luminous vivid orange', { slug: 'luminous-vivid-orange', color: '#ff6900' }),
  named('Luminous vivid amber', { slug: 'luminous-vivid-amber', color: '#fcb900' }),
  named('Light green cyan', { slug: 'light-green-cyan', color: '#7bdcb5' }),
  named('Vivid green cyan', { slug: 'vivid-green-cyan', color: '#00d084' }),
  named('Pale cyan blue', { slug: 'pale-cyan-blue', color: '#8ed1fc' }),
  named('Vivid cyan blue', { slug: 'vivid-cyan-blue', color: '#0693e3' }),
  named('Vivid purple', { slug: 'vivid-purple', color: '#9b51e0' }),
];

/**
 * The stops are written out and don't refer to the palette, so changing a colour there leaves its
 * gradient as it was. For example, rgba(6,147,227,1) is the #0693e3 of "vivid-cyan-blue" written a
 * second time.
 */
const defaultGradients = [
  named('Vivid cyan blue to vivid purple', {
    gradient: 'linear-gradient(135deg,rgba(6,147,227,1) 0%,rgb(155,81,224) 100%)',
    slug: 'vivid-cyan-blue-to-vivid-purple',
  }),
  named('Light green cyan to vivid green cyan', {
    gradient: 'linear-gradient(135deg,rgb(122,220,180) 0%,rgb(0,208,130) 100%)',
    slug: 'light-green-cyan-to-vivid-green-cyan',
  }),
  named('Luminous vivid amber to luminous vivid orange', {
    gradient: 'linear-gradient(135deg,rgba(252,185,0,1) 0%,rgba(255,105,0,1) 100%)',
    slug: 'luminous-vivid-amber-to-luminous-vivid-orange',
  }),
  named('Luminous vivid orange to vivid red', {
    gradient: 'linear-gradient(135deg,rgba(255,105,0,1) 0%,rgb(207,46,46) 100%)',
    slug: 'luminous-vivid-orange-to-vivid-red',
  }),
  named('Very light gray to cyan bluish gray', {
    gradient: 'linear-gradient(135deg,rgb(238,238,238) 0%,rgb(169,184,195) 100%)',
    slug: 'very-light-gray-to-cyan-bluish-gray',
  }),
  named('Cool to warm spectrum', {
    gradient:
      'linear-gradient(135deg,rgb(74,234,220) 0%,rgb(151,120,209) 20%,rgb(207,42,186) 40%,rgb(238,44,130) 60%,rgb(251,105,98) 80%,rgb(254,248,76) 100%)',
    slug: 'cool-to-warm-spectrum',
  }),
  named('Blush light purple', {
    gradient: 'linear-gradient(135deg,rgb(255,206,236) 0%,rgb(152,150,240) 100%)',
    slug: 'blush-light-purple',
  }),
  named('Blush bordeaux', {
    gradient: 'linear-gradient(135deg,rgb(254,205,165) 0%,rgb(254,45,45) 50%,rgb(107,0,62) 100%)',
    slug: 'blush-bordeaux',
  }),
  named('Luminous dusk', {
    gradient: 'linear-gradient(135deg,rgb(255,203,112) 0%,rgb(199,81,192) 50%,rgb(65,88,208) 100%)',
    slug: 'luminous-dusk',
  }),
  named('Pale ocean', {
    gradient:
      'linear-gradient(135deg,rgb(255,245,203) 0%,rgb(182,227,212) 50%,rgb(51,167,181) 100%)',
    slug: 'pale-ocean',
  }),
  named('Electric grass', {
    gradient: 'linear-gradient(135deg,rgb(202,248,128) 0%,rgb(113,206,126) 100%)',
    slug: 'electric-grass',
  }),
  named('Midnight', {
    gradient: 'linear-gradient(135deg,rgb(2,3,129) 0%,rgb(40,116,252) 100%)',
    slug: 'midnight',
  }),
];

/**
 * `imageDefaultSize` below names one of these slugs, "large"; renaming that one means changing
 * both.
 */
const defaultImageSizes = [
  named('Thumbnail', { slug: 'thumbnail' }),
  named('Medium', { slug: 'medium' }),
  named('Large', { slug: 'large' }),
  named('Full Size', { slug: 'full' }),
];

/**
 * One object stands for nine block types below, so writing to it through one of them would change
 * the others too.
 */
const fromRight = { enterDirection: 'rightToLeft' };

export const PREFERENCES_DEFAULTS = { insertUsage: {} };

/**
 * The presets stand under `colors` and `gradients`, not in `__experimentalFeatures`. A lookup of
 * "color.palette" therefore finds nothing in the features and falls back to `colors`. Features
 * given through `updateSettings` replace the record here as a whole, so its two colour switches
 * are then gone unless the new record repeats them.
 */
export const SETTINGS_DEFAULTS: BlockEditorSettings = {
  alignWide: true,
  supportsLayout: false,
  colors: defaultColors,
  // Font sizes come from the theme's settings alone.
  fontSizes: undefined,
  imageDefaultSize: 'large',
  imageSizes: defaultImageSizes,
  imageEditing: true,
  maxWidth: 580,
  allowedBlockTypes: true,
  maxUploadFileSize: 0,
  allowedMimeTypes: null,
  canLockBlocks: true,
  enableVistafoldMediaCategory: true,
  clearBlockSelection: true,
  __experimentalCanUserUseUnfilteredHTML: false,
  __experimentalBlockDirectory: false,
  __mobileEnablePageTemplates: false,
  __experimentalBlockPatterns: [],
  __experimentalBlockPatternCategories: [],
  __unstableGalleryWithImageBlocks: false,
  __unstableIsPreviewMode: false,
  blockInspectorAnimation: {
    animationParent: 'core/navigation',
    'core/navigation': { enterDirection: 'leftToRight' },
    'core/navigation-submenu': fromRight,
    'core/navigation-link': fromRight,
    'core/search': fromRight,
    'core/social-links': fromRight,
    'core/page-list': fromRight,
    'core/spacer': fromRight,
    'core/home-link': fromRight,
    'core/site-title': fromRight,
    'core/site-logo': fromRight,
  },
  generateAnchors: false,
  gradients: defaultGradients,
  __unstableResolvedAssets: { styles: [], scripts: [] },
  // Text and background colours can be set until the theme says otherwise.
  __experimentalFeatures: { color: { text: true, background: true } },
};
