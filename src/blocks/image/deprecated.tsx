import type { CSSProperties } from 'react';
import type { Attributes, BlockDeprecation, Save } from '@/content';
import { Caption } from '../shared/figure';
import { getFigureClasses, getIdClass, LinkedImage, metadata } from './saved-form';

const { attributes } = metadata;
const supports = {
  anchor: true,
  color: { __experimentalDuotone: 'img', text: false, background: false },
  __experimentalBorder: { radius: true, __experimentalDefaultControls: { radius: true } },
};

const saveFigure: Save = ({ attributes }) => (
  <figure className={getFigureClasses(attributes)}>
    <LinkedImage attributes={attributes} />
    <Caption value={attributes.caption} />
  </figure>
);

interface PlainLook {
  readonly className?: string;
  readonly style?: CSSProperties;
  readonly hasIdClass: boolean;
}

/**
 * Makes a form of the first images, which had no sizes to choose from, no titles and no settings of
 * the link.
 */
const plainForm = (getLook: (attributes: Attributes) => PlainLook): BlockDeprecation => ({
  attributes,
  save: ({ attributes }) => {
    const { url, alt, href, caption, width, height } = attributes;
    const { hasIdClass, ...look } = getLook(attributes);
    const className = (hasIdClass && getIdClass(attributes)) || undefined;
    const image = <img src={url} alt={alt} className={className} width={width} height={height} />;
    return (
      <figure {...look}>
        {href ? <a href={href}>{image}</a> : image}
        <Caption value={caption} />
      </figure>
    );
  },
});

const getAlignClass = ({ align }: Attributes) => align && `align${align}`;

export const deprecated: readonly BlockDeprecation[] = [
  { attributes, supports, save: saveFigure },
  {
    attributes,
    supports,
    save: (props) => {
      const figure = saveFigure(props);
      const isInText = ['left', 'right', 'center'].includes(props.attributes.align);
      return isInText ? <div>{figure}</div> : figure;
    },
  },
  plainForm((attributes) => ({
    className: getFigureClasses({ ...attributes, sizeSlug: undefined }),
    hasIdClass: true,
  })),
  plainForm((attributes) => ({ className: getAlignClass(attributes), hasIdClass: true })),
  plainForm((attributes) => {
    const { align, width } = attributes;
    const maxWidth = align === 'left' || align === 'right' ? '50%' : undefined;
    return {
      className: getAlignClass(attributes),
      style: width ? { width } : { maxWidth },
      hasIdClass: false,
    };
  }),
];
