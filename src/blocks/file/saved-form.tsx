import { clsx } from 'clsx';
import {
  type Attributes,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  isRichTextEmpty,
  RichTextContent,
  type Save,
} from '@/content';
import { isScriptAddress } from '@/platform';
import { getElementClassName, type SupportAttributes } from '@/styles';

const nameLink = 'a:not([download])';
const fromNameLink = (attribute: string) =>
  ({
    type: 'string',
    source: 'attribute',
    selector: nameLink,
    attribute,
  }) as const;

export const metadata = {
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
    // The id of the element with the file's name, which describes the button to screen readers.
    fileId: fromNameLink('id'),
    fileName: { type: 'string', source: 'html', selector: nameLink },
    // The address to which the name leads: the file, or the page that shows it.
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
} satisfies BlockMetadata;

export type FileAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

interface FileLook {
  /** Gives what a screen reader says of the preview. */
  readonly getPreviewLabel: (attributes: Attributes) => string;
  readonly buttonClass?: string;
}

export const buttonClass = getElementClassName('button');

export const saveFile =
  ({ getPreviewLabel, buttonClass }: FileLook): Save =>
  ({ attributes }) => {
    const { href, fileId, fileName, textLinkHref, textLinkTarget, previewHeight } = attributes;
    // An address in the comment alone has been checked by nobody, and a setting could make a link of it.
    if (!href || isScriptAddress(href)) return null;
    const id = isRichTextEmpty(fileName) ? undefined : fileId;
    return (
      <div {...getBlockProps()}>
        {attributes.displayPreview && (
          <object
            className="qz-block-file__embed"
            data={href}
            type="application/pdf"
            style={{ width: '100%', height: `${previewHeight}px` }}
            aria-label={getPreviewLabel(attributes)}
          />
        )}
        {!isRichTextEmpty(fileName) && (
          <a
            id={id}
            href={textLinkHref}
            target={textLinkTarget}
            rel={textLinkTarget ? 'noreferrer noopener' : undefined}
          >
            <RichTextContent value={fileName} />
          </a>
        )}
        {attributes.showDownloadButton && (
          <a
            href={href}
            className={clsx('qz-block-file__button', buttonClass)}
            download
            aria-describedby={id}
          >
            <RichTextContent value={attributes.downloadButtonText} />
          </a>
        )}
      </div>
    );
  };

export const save = saveFile({
  getPreviewLabel: ({ fileName }) => (isRichTextEmpty(fileName) ? 'PDF embed' : fileName),
  buttonClass,
});
