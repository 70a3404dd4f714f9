import { defaultColors, defaultGradients, defaultImageSizes } from './presets';
import type { BlockEditorSettings } from './settings';

const fromRight = { enterDirection: 'rightToLeft' };

export const PREFERENCES_DEFAULTS = { insertUsage: {} };

export const SETTINGS_DEFAULTS: BlockEditorSettings = {
  alignWide: true,
  supportsLayout: false,
  colors: defaultColors,
  // The theme's settings alone give font sizes.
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
