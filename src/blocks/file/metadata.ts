/*
 * Declares the file block: its names, its supports and where each attribute is kept. Values with a
 * `source` are read back from the saved HTML, so their selectors must fit the markup that the
 * block saves.
 */
import type { AttributeSchema, BlockMetadata } from '@/content';

/**
 * The name and the button are both links; the `download` attribute, by which the button's text is
 * found, tells them apart.
 */
const nameLink = 'a:not([download])';
const fromNameLink = (attribute: string): AttributeSchema => ({
  type: 'string',
  source: 'attribute',
  selector: nameLink,
  attribute,
});

export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/file',
  title: 'File',
  category: 'media',
  description: 'Add a link to a downloadable file.',
  keywords: ['document', 'pdf', 'download'],
  textdomain: 'default',
  attributes: {
    id: { type: 'number' },
    href: { type: 'string' },
    // The element id of the link with the name, by which the button is described.
    fileId: fromNameLink('id'),
    fileName: { type: 'string', source: 'html', selector: nameLink },
    // The file itself or the page that shows it.
    textLinkHref: fromNameLink('href'),
    textLinkTarget: fromNameLink('target'),
    showDownloadButton: { type: 'boolean', default: true },
    downloadButtonText: { type: 'string', source: 'html', selector: 'a[download]' },
    displayPreview: { type: 'boolean' },
    previewHeight: { type: 'number', default: 600 },
  },
  supports: {
    anchor: true,
    align: true,
    color: {
      gradients: true,
      link: true,
      text: false,
      __experimentalDefaultControls: { background: true, link: true },
    },
  },
};
