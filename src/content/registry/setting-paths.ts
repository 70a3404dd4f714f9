/** Editor settings whose value is a record of lists by origin: `custom`, `theme`, `default`. */
export const __EXPERIMENTAL_PATHS_WITH_MERGE: Readonly<Record<string, true>> = {
  'color.duotone': true,
  'color.gradients': true,
  'color.palette': true,
  'typography.fontFamilies': true,
  'typography.fontSizes': true,
  'spacing.spacingSizes': true,
};
