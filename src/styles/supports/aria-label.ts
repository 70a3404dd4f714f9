/*
 * Gives block types with the `ariaLabel` support an attribute read from the markup's `aria-label`,
 * and writes its value back on save.
 */
import { hasBlockSupport } from '@/content';
import { type BlockSupport, declareAttribute, perBlockType } from './support';

const hasAriaLabel = perBlockType((type) => hasBlockSupport(type, 'ariaLabel'));

/** Keeps the label that a root element was given elsewhere; nothing here edits it. */
export const ariaLabel: BlockSupport = {
  registration: {
    'core/aria-label/attribute': (type) =>
      hasBlockSupport(type, 'ariaLabel')
        ? declareAttribute(type, 'ariaLabel', {
            type: 'string',
            source: 'attribute',
            attribute: 'aria-label',
            selector: '*',
          })
        : type,
  },
  saveProps: {
    'core/aria-label/save-props': (props, type, attributes) => {
      // An empty label writes nothing, so an `aria-label` that already stands in `props` stays; a
      // filled one replaces it.
      if (attributes.ariaLabel && hasAriaLabel(type)) props['aria-label'] = attributes.ariaLabel;
      return props;
    },
  },
};
