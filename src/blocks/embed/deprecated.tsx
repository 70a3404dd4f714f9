import type { DeprecatedForm } from '@/content';
import { Caption } from '../shared/caption';
import { metadata } from './metadata';
import { getEmbedClasses, saveWithCaptionClass } from './save';

const { attributes, supports } = metadata;

export const deprecated: readonly DeprecatedForm[] = [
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
