import * as controls from '@/controls';
import { type EditorSettings, editorStore } from '@/packages/editor/state';
import type { Registry } from '@/platform';

const getGlobalStyles = (controls as any).getGlobalStyles ?? (() => ({}));
const getColorsAndGradients = (controls as any).getColorsAndGradients ?? (() => ({}));

interface ThemeTexts {
  /** The theme's styles and features, each as JSON text. */
  readonly rawStyles?: string;
  readonly rawFeatures?: string;
}

/** The theme's colours, sizes and styles; the editor's own colours when the host lacks a text. */
export function getThemeSettings(
  registry: Registry,
  { rawStyles, rawFeatures }: ThemeTexts,
): Partial<EditorSettings> {
  if (rawStyles && rawFeatures) return getGlobalStyles(rawStyles, rawFeatures);
  const { colors, gradients } = registry.select(editorStore).getEditorSettings();
  return getColorsAndGradients(colors, gradients, rawFeatures);
}
