import { hasBlockSupport } from '@/content';
import { type BlockSupport, declareTypedAttribute, perBlockType } from './support';

const hasAnchor = perBlockType((type) => hasBlockSupport(type, 'anchor'));

export const anchor: BlockSupport = {
  registration: {
    'core/anchor/attribute': (type) =>
      hasBlockSupport(type, 'anchor')
        ? declareTypedAttribute(type, 'anchor', {
            type: 'string',
            source: 'attribute',
            attribute: 'id',
            selector: '*',
          })
        : type,
  },
  saveProps: {
    // The anchor owns the element's id: without one, an id of the save's own goes too.
    'core/anchor/save-props': (props, type, attributes) => {
      if ((attributes.anchor || 'id' in props) && hasAnchor(type))
        props.id = attributes.anchor || null;
      return props;
    },
  },
};
