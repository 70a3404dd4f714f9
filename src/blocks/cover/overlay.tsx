import { clsx } from 'clsx';
import type { Attributes } from '@/content';
import { __experimentalGetGradientClass, getColorClassName } from '@/styles';

const toTens = (ratio: number) => Math.round(ratio / 10) * 10;

/** Half an overlay is what themes take for granted. */
export const dimRatioToClass = (ratio: number): string | undefined =>
  ratio === 50 ? undefined : `has-background-dim-${toTens(ratio)}`;

export const hasGradient = ({ gradient, customGradient }: Attributes): boolean =>
  !!(gradient || customGradient);

/** Whether a gradient lies over a picture or film that can be seen through it. */
export const hasGradientOverMedia = (attributes: Attributes): boolean =>
  !!attributes.url && hasGradient(attributes) && attributes.dimRatio !== 0;

export const getOverlayColorClass = ({ overlayColor }: Attributes): string | undefined =>
  getColorClassName('background-color', overlayColor);

export const getOverlayStyle = (attributes: Attributes) => ({
  backgroundColor: getOverlayColorClass(attributes) ? undefined : attributes.customOverlayColor,
  background: attributes.customGradient || undefined,
});

/** The colour or gradient between the background and the inner blocks. */
export const Overlay = ({ attributes }: { readonly attributes: Attributes }) => {
  const { dimRatio, gradient } = attributes;
  return (
    <span
      aria-hidden="true"
      className={clsx(
        'qz-block-cover__background',
        getOverlayColorClass(attributes),
        dimRatioToClass(dimRatio),
        'has-background-dim',
        hasGradientOverMedia(attributes) && 'qz-block-cover__gradient-background',
        hasGradient(attributes) && 'has-background-gradient',
        __experimentalGetGradientClass(gradient),
      )}
      style={getOverlayStyle(attributes)}
    />
  );
};
