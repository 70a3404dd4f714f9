import {
  type Block,
  type BlockDefinition,
  type BlockDeprecation,
  type BlockTransforms,
  createBlock,
} from '@/content';
import { escapeHTML, type HtmlElement, isScriptAddress, renderToString } from '@/platform';
import { Caption } from '../shared/figure';
import {
  type EmbedAttributes,
  getEmbedClasses,
  metadata,
  save,
  saveWithCaptionClass,
} from './saved-form';
import { variations } from './variations';

const { attributes, supports } = metadata;

const deprecated: readonly BlockDeprecation[] = [
  { attributes, supports, save: saveWithCaptionClass() },
  {
    attributes,
    supports,
    save: ({ attributes }) => {
      const { url, caption } = attributes;
      if (!url) return null;
      const line = `\n${url}\n`;
      return (
        <figure className={getEmbedClasses(attributes)}>
          {line}
          <Caption value={caption} />
        </figure>
      );
    },
  },
];

/** The address as HTML, with a link unless that could run a script. */
const getLinkHtml = (url: string): string =>
  isScriptAddress(url) ? escapeHTML(url) : renderToString(<a href={url}>{url}</a>);

/** A link to what was embedded, with the caption below. */
const createLink = ({ url, caption }: Pick<EmbedAttributes, 'url' | 'caption'>): Block =>
  createBlock('core/paragraph', {
    content: getLinkHtml(url!) + (caption?.trim() ? `<br />${caption}` : ''),
  });

/** Puts a paragraph with a link in the place of an embed that can't be shown. */
export function fallback(url: string, onReplace: (block: Block) => void, caption?: string): void {
  onReplace(createLink({ url, caption }));
}

/** Whether a pasted paragraph is one address and nothing else. It may be marked up as a link. */
function isAddress({ nodeName, textContent }: HtmlElement): boolean {
  const isLone = /^\s*https?:\/\/\S+\s*$/i.test(textContent);
  // Two addresses without a blank between them look like one.
  return nodeName === 'P' && isLone && textContent.match(/https/gi)?.length === 1;
}

const transforms: BlockTransforms<EmbedAttributes> = {
  from: [
    {
      type: 'raw',
      isMatch: isAddress,
      transform: ({ textContent }) => createBlock('core/embed', { url: textContent.trim() }),
    },
  ],
  to: [
    {
      type: 'block',
      blocks: ['core/paragraph'],
      isMatch: ({ url }) => !!url,
      transform: createLink,
    },
  ],
};

export const embed: BlockDefinition<EmbedAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'embedContentIcon', save, deprecated, transforms, variations },
};
