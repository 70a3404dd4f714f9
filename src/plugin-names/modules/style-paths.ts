/** The block attribute that holds the slug of a preset chosen for a style value. */
export const STYLE_PATH_TO_PRESET_BLOCK_ATTRIBUTE: Readonly<Record<string, string>> = {
  'color.background': 'backgroundColor',
  'color.text': 'textColor',
  'color.gradient': 'gradient',
  'typography.fontSize': 'fontSize',
  'typography.fontFamily': 'fontFamily',
};
