import { useCallback } from 'react';
import { store, useBlockEditContext } from '@/document';
import { createHigherOrderComponent, useDispatch, useSelect } from '@/platform';
import { getGradientSlugByValue, getGradientValueBySlug } from '../supports/color-presets';
import { __experimentalGetGradientClass } from '../theme/preset-names';
import { useGradients } from './all-origins';
import { pairOf } from './attribute-pair';

export interface GradientAttributes {
  readonly gradientAttribute?: string;
  readonly customGradientAttribute?: string;
}

/** The gradient of the block around this view, and how to change it. */
export function useGradient({
  gradientAttribute = 'gradient',
  customGradientAttribute = 'customGradient',
}: GradientAttributes = {}) {
  const { clientId } = useBlockEditContext();
  const gradients = useGradients();
  const [slug, customGradient] = useSelect(
    (select) => {
      const attributes = select(store).getBlockAttributes(clientId!);
      return [attributes?.[gradientAttribute], attributes?.[customGradientAttribute]];
    },
    [clientId, gradientAttribute, customGradientAttribute],
  );
  const { updateBlockAttributes } = useDispatch(store);
  const setGradient = useCallback(
    (value?: string) => {
      const found = getGradientSlugByValue(gradients, value);
      const pair = pairOf(gradientAttribute, customGradientAttribute, found, value);
      updateBlockAttributes(clientId!, pair);
    },
    [gradients, clientId, gradientAttribute, customGradientAttribute, updateBlockAttributes],
  );
  return {
    gradientClass: __experimentalGetGradientClass(slug),
    gradientValue: slug ? getGradientValueBySlug(gradients, slug) : customGradient,
    setGradient,
  };
}

/** Hands a component the value of its block's gradient. */
export const withGradient = createHigherOrderComponent(
  (Component) => (props) => <Component {...props} gradientValue={useGradient().gradientValue} />,
  'withGradient',
);
