import type { GlobalStylesConfig } from '@/styles';
import type { PageLayoutDefinition } from '@/styles/sheet';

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

const fontFamilies = [
  { name: 'Book', slug: 'book', fontFamily: 'Charter, "Bitstream Charter", Cambria, serif' },
  { name: 'Sign', slug: 'sign', fontFamily: 'system-ui, sans-serif' },
];

const spacingSizes = [
  { name: 'Small', slug: '20', size: '0.75rem' },
  { name: 'Medium', slug: '40', size: '1.25rem' },
  { name: 'Large', slug: '60', size: '2.5rem' },
];

/** Children below each other: only the gap between them is theirs. */
const inRows: PageLayoutDefinition['spacingStyles'] = [
  { selector: ' > *', rules: { 'margin-block-start': null, 'margin-block-end': '0' } },
  { selector: ' > :first-child', rules: { 'margin-block-start': '0' } },
];

/** How containers lay out what is in them, by the names that posts have for it. */
export const layouts: Readonly<Record<string, PageLayoutDefinition>> = {
  default: { name: 'default', className: 'is-layout-flow', spacingStyles: inRows },
  constrained: {
    name: 'constrained',
    className: 'is-layout-constrained',
    spacingStyles: inRows,
    baseStyles: [
      {
        selector: ' > :where(:not(.alignfull))',
        rules: {
          'max-width': 'var(--qz--style--global--content-size)',
          'margin-inline': 'auto',
        },
      },
      {
        selector: ' > .alignwide',
        rules: { 'max-width': 'var(--qz--style--global--wide-size)' },
      },
    ],
  },
  flex: {
    name: 'flex',
    className: 'is-layout-flex',
    displayMode: 'flex',
    spacingStyles: [{ rules: { gap: null } }],
    baseStyles: [{ rules: { 'flex-wrap': 'wrap' } }, { selector: ' > *', rules: { margin: '0' } }],
  },
};

const features = {
  color: { palette: { theme: palette }, gradients: { theme: gradients } },
  typography: { fontSizes: { theme: fontSizes }, fontFamilies: { theme: fontFamilies } },
  spacing: { spacingSizes: { theme: spacingSizes } },
  layout: { contentSize: '620px', wideSize: '900px', definitions: layouts },
};

const link = { color: { text: 'var(--qz--preset--color--sea)' } };

/** The site's theme, as a host hands it over. */
export const theme = {
  rawFeatures: JSON.stringify(features),
  rawStyles: JSON.stringify({ elements: { link } }),
};

const side = 'var:preset|spacing|40';

/**
 * The theme with all that the site's pages wear. This host hands over only a part: the editor has the
 * colours of the phone then.
 */
export const siteTheme: GlobalStylesConfig = {
  settings: features,
  styles: {
    color: { text: 'var:preset|color|ink', background: 'var:preset|color|foam' },
    typography: { fontFamily: 'var:preset|font-family|book', fontSize: '18px', lineHeight: 1.6 },
    spacing: { padding: { top: side, right: side, bottom: side, left: side }, blockGap: side },
    elements: {
      link,
      heading: { typography: { fontFamily: 'var:preset|font-family|sign', lineHeight: 1.2 } },
      button: {
        color: { text: 'var:preset|color|foam', background: 'var:preset|color|sea' },
        border: { radius: '6px' },
        spacing: { padding: { top: '0.4em', right: '1em', bottom: '0.4em', left: '1em' } },
        typography: { textDecoration: 'none' },
      },
      caption: { typography: { fontSize: 'var:preset|font-size|small' } },
      cite: { typography: { fontSize: 'var:preset|font-size|small' } },
    },
    blocks: {
      'core/columns': { css: '& > * { flex: 1 1 12rem }' },
      'core/cover': {
        color: { text: 'var:preset|color|foam' },
        css: `
          position: relative; display: grid; align-items: center; padding: 1.25rem;
          & > :not(div) { position: absolute; inset: 0; width: 100%; height: 100%; object-fit: cover }
          & > span { z-index: 1; background: #000 }
          & > .has-background-dim-40 { opacity: 0.4 }
          & > div { z-index: 2 }`,
      },
      'core/file': { css: '& a + a { margin-inline-start: 0.75rem }' },
      'core/gallery': { css: '& > figure { flex: 1 1 40% } & img { width: 100% }' },
      'core/media-text': { css: 'display: grid; gap: 1.25rem; align-items: center' },
      'core/pullquote': { typography: { fontSize: 'var:preset|font-size|large', lineHeight: 1.3 } },
      'core/quote': {
        border: { left: { color: 'var:preset|color|sand', style: 'solid', width: '4px' } },
        spacing: { padding: { left: side } },
      },
      'core/table': {
        css: `
          width: 100%; border-collapse: collapse;
          &.has-fixed-layout { table-layout: fixed }
          & :is(td, th) { padding: 0.4em 0.6em; border: 1px solid }`,
      },
    },
    // Posts say how wide a border is, and seldom that it has a line.
    css: `
      figure, blockquote { margin-inline: 0 }
      img, video, audio { display: block; max-width: 100% }
      :where([style*="border"]) { border: 0 solid }
      .has-text-align-left { text-align: left }
      .has-text-align-center { text-align: center }
      .has-text-align-right { text-align: right }`,
  },
};
