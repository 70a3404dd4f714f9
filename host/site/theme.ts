const palette = [
  { name: 'Ink', slug: 'ink', color: '#1d2b36' },
  { name: 'Sea', slug: 'sea', color: '#1f7f9b' },
  { name: 'Coral', slug: 'coral', color: '#d4584a' },
  { name: 'Sand', slug: 'sand', color: '#ecd9b0' },
  { name: 'Foam', slug: 'foam', color: '#f4f8f7' },
];

const gradients = [
  {
    name: 'Sea to sand',
    slug: 'sea-to-sand',
    gradient: 'linear-gradient(135deg,#1f7f9b 0%,#ecd9b0 100%)',
  },
];

const fontSizes = [
  { name: 'Small', slug: 'small', size: '14px' },
  { name: 'Medium', slug: 'medium', size: '20px' },
  { name: 'Large', slug: 'large', size: '32px' },
];

/** The site's theme, as a host hands it over. */
export const theme = {
  rawFeatures: JSON.stringify({
    color: { palette: { theme: palette }, gradients: { theme: gradients } },
    typography: { fontSizes: { theme: fontSizes } },
  }),
  rawStyles: JSON.stringify({
    elements: { link: { color: { text: 'var(--qz--preset--color--sea)' } } },
  }),
};
