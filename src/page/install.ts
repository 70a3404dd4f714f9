import { registerFormatType, unregisterFormatType } from '@/content';
import { addFilter, type HookTypes, hasFilter, removeFilter } from '@/platform';
import { highlight } from './formats/highlight';
import {
  withChildLayoutStyles,
  withInspectorControls,
  withLayoutStyles,
} from './layout/layout-support';
import { withDataAlign } from './supports/alignment';
import { withInspectorControl } from './supports/anchor';
import { withBlockControls } from './supports/block-panels';
import { withElementsStyles } from './supports/elements';
import {
  withBorderColorPaletteStyles,
  withColorPaletteStyles,
  withFontSizeInlineStyles,
} from './supports/preset-styles';

type WrappedBy = 'editor.BlockListBlock' | 'editor.BlockEdit';

/**
 * What wraps a block's element and its view, by the names that plug-ins know. Both lists follow the order
 * of the supports: alignment, anchor, border, colour, font size, the other styles, layout.
 */
const wrappers: { readonly [Hook in WrappedBy]: Readonly<Record<string, HookTypes[Hook]>> } = {
  'editor.BlockListBlock': {
    'core/editor/align/with-data-align': withDataAlign,
    'core/border/with-border-color-palette-styles': withBorderColorPaletteStyles,
    'core/color/with-color-palette-styles': withColorPaletteStyles,
    'core/font-size/with-font-size-inline-styles': withFontSizeInlineStyles,
    'core/editor/with-elements-styles': withElementsStyles,
    'core/editor/layout/with-layout-styles': withLayoutStyles,
    'core/editor/layout/with-child-layout-styles': withChildLayoutStyles,
  },
  'editor.BlockEdit': {
    'core/editor/anchor/with-inspector-control': withInspectorControl,
    'core/style/with-block-controls': withBlockControls,
    'core/editor/layout/with-inspector-controls': withInspectorControls,
  },
};

/** Makes the canvas one of a web page. Once, after the editor's own set-up. */
export function installPageCanvas(): void {
  if (hasFilter('editor.BlockListBlock', 'core/editor/align/with-data-align')) return;
  // The phone's panels open in a sheet.
  removeFilter('editor.BlockEdit', 'core/style/with-block-controls');
  unregisterFormatType(highlight.name);
  registerFormatType(highlight.name, highlight);
  for (const [hook, callbacks] of Object.entries(wrappers))
    for (const [namespace, wrap] of Object.entries(callbacks)) addFilter(hook, namespace, wrap);
}
