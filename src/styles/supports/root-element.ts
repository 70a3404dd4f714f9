import { clsx } from 'clsx';
import { getBlockDefaultClassName, hasBlockSupport } from '@/content';
import {
  type BlockSupport,
  declareAttribute,
  declareTypedAttribute,
  perBlockType,
  uniqueClasses,
} from './support';

/** The early name for what `apiVersion` 2 says: the save places the root's properties itself. */
export const lightBlockWrapper: BlockSupport = {
  registration: {
    'core/compat/migrateLightBlockWrapper': (type) =>
      (type.apiVersion ?? 1) < 2 && hasBlockSupport(type, 'lightBlockWrapper')
        ? { ...type, apiVersion: 2 }
        : type,
  },
};

const hasAnchor = perBlockType((type) => hasBlockSupport(type, 'anchor'));

/** The support for an id of the root element. */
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
    // The anchor owns the element's id: without an anchor, an id of the save's own goes, too.
    'core/anchor/save-props': (props, type, attributes) => {
      if ((attributes.anchor || 'id' in props) && hasAnchor(type))
        props.id = attributes.anchor || null;
      return props;
    },
  },
};

const takesCustomClasses = perBlockType((type) => hasBlockSupport(type, 'customClassName', true));

/** The support for classes that a person gives a block. */
export const customClassName: BlockSupport = {
  registration: {
    'core/custom-class-name/attribute': (type) =>
      hasBlockSupport(type, 'customClassName', true)
        ? { ...type, attributes: { ...type.attributes, className: { type: 'string' } } }
        : type,
  },
  saveProps: {
    'core/custom-class-name/save-props': (props, type, { className }) => {
      if (className && takesCustomClasses(type)) props.className = clsx(props.className, className);
      return props;
    },
  },
};

const defaultClass = perBlockType((type) =>
  hasBlockSupport(type, 'className', true) ? getBlockDefaultClassName(type.name) : undefined,
);

/** The support for the class that every block of a type has, before all others. */
export const generatedClassName: BlockSupport = {
  saveProps: {
    'core/generated-class-name/save-props': (props, type) => {
      const first = defaultClass(type);
      if (!first) return props;
      props.className = uniqueClasses(clsx(first, props.className));
      return props;
    },
  },
};

const hasAriaLabel = perBlockType((type) => hasBlockSupport(type, 'ariaLabel'));

/**
 * The support for a label of the root element. It was given elsewhere and is kept; nothing here
 * edits it.
 */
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
      if (attributes.ariaLabel && hasAriaLabel(type)) props['aria-label'] = attributes.ariaLabel;
      return props;
    },
  },
};
