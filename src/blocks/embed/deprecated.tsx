import type { DeprecatedForm } from '@/content';
import { Caption } from '../shared/figure';
import { getEmbedClasses, metadata, saveWithCaptionClass } from './saved-form';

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
