import { clsx } from 'clsx';
import {
  type Attributes,
  getBlockProps,
  isRichTextEmpty,
  RichTextContent,
  type Save,
} from '@/content';
import { __experimentalGetElementClassName } from '@/styles';

interface FileLook {
  /** For those who can't see the preview. */
  readonly getPreviewLabel: (attributes: Attributes) => string;
  readonly buttonClass?: string;
}

export const buttonClass = __experimentalGetElementClassName('button');

export const saveFile =
  ({ getPreviewLabel, buttonClass }: FileLook): Save =>
  ({ attributes }) => {
    const { href, fileId, fileName, textLinkHref, textLinkTarget, previewHeight } = attributes;
    if (!href) return null;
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
