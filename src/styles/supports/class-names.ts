/*
 * Puts two kinds of class on a saved root element: those the user typed, which go last, and the
 * one made from the block type's name, which goes first. Both supports are on unless a type
 * declares them otherwise.
 */
import { clsx } from 'clsx';
import { getBlockDefaultClassName, hasBlockSupport } from '@/content';
import { type BlockSupport, perBlockType, uniqueClasses } from './support';

const takesCustomClasses = perBlockType((type) => hasBlockSupport(type, 'customClassName', true));

/** The classes that the user gives a block. */
export const customClassName: BlockSupport = {
  registration: {
    'core/custom-class-name/attribute': (type) =>
      hasBlockSupport(type, 'customClassName', true)
        ? { ...type, attributes: { ...type.attributes, className: { type: 'string' } } }
        : type,
  },
  saveProps: {
    'core/custom-class-name/save-props': (props, type, { className }) => {
      // Appended, so classes set earlier keep their place before the user's.
      if (className && takesCustomClasses(type)) props.className = clsx(props.className, className);
      return props;
    },
  },
};

const defaultClass = perBlockType((type) =>
  hasBlockSupport(type, 'className', true) ? getBlockDefaultClassName(type.name) : undefined,
);

/** The class that every block of a type has, before all others. */
export const generatedClassName: BlockSupport = {
  saveProps: {
    'core/generated-class-name/save-props': (props, type) => {
      // Undefined for a type that turned `className` off; its props then pass through untouched.
      const first = defaultClass(type);
      if (!first) return props;
      props.className = uniqueClasses(clsx(first, props.className));
      return props;
    },
  },
};
