/** The source texts of the layout grid. */
export const keys: readonly string[] = [
  'No gutter',
  'Changing the number of columns will reset your layout and could remove content.',
  'A column used inside a Layout Grid block.',
  '<strong>Night Ferry</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.',
  'Huge',
  'Large',
  'Medium',
  'Small',
  'No padding',
  'Layout',
  'Column',
  'Mobile',
  'Tablet',
  'Desktop',
  'Layout Grid',
];
