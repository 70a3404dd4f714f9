import { isJSON } from 'es-toolkit';
import type { Registry } from '@/platform';
import { type EditorSettings, editorStore } from '@/post';
import { getColorsAndGradients, getGlobalStyles } from '@/styles/phone';

/** The theme as the host tells of it: its styles and its features, each as JSON text. */
interface ThemeTexts {
  readonly rawStyles?: string;
  readonly rawFeatures?: string;
}

/** A host without a theme may say null. */
const isTheme = (text: unknown): text is string => isJSON(text) && text !== 'null';

/** The editor's own colours where the host has no theme, or one that can't be read. */
export function getThemeSettings(
  registry: Registry,
  { rawStyles, rawFeatures }: ThemeTexts,
): Partial<EditorSettings> {
  if (isTheme(rawStyles) && isTheme(rawFeatures)) return getGlobalStyles(rawStyles, rawFeatures);
  const { colors, gradients } = registry.select(editorStore).getEditorSettings();
  return getColorsAndGradients(colors, gradients, rawFeatures);
}
