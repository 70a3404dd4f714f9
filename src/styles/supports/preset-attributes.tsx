import { upperFirst } from 'es-toolkit';
import { useCallback, useRef, useState } from 'react';
import type { Attributes } from '@/content';
import {
  blockEditorStore,
  type ColorObject,
  type FontSizeObject,
  useBlockEditContext,
  useSetting,
} from '@/document';
import { createHigherOrderComponent, useDispatch, useSelect, type Wrapper } from '@/platform';
import {
  getColorClassName,
  getFontSizeClass,
  getGradientClass,
  kebabCase,
} from '../theme/class-names';
import { useGradients, useMultipleOriginColorsAndGradients, usePalette } from '../theme/palettes';
import { getBorderClassesAndStyles, getMultiOriginColor } from './border';
import {
  type ClassesAndStyles,
  getColorClassesAndStyles,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
  getGradientSlugByValue,
  getGradientValueBySlug,
  getMostReadableColor,
} from './color';
import type { SupportAttributes } from './support';
import { type FontSize, getFontSize } from './typography';

// The hooks and wrappers of this file read the settings of the block around them, so they work only
// in the view of a block.

/**
 * Name of the attribute that keeps a value which is no preset's; the slug of a preset is kept under
 * `name`.
 */
const customNameOf = (name: string): string => `custom${upperFirst(name)}`;
const setterNameOf = (name: string): string => `set${upperFirst(name)}`;

/** Values for both attributes: the one that isn't used is cleared. */
const pairOf = (
  name: string,
  customName: string,
  slug: string | undefined,
  value: unknown,
): Attributes => ({ [name]: slug || undefined, [customName]: slug ? undefined : value });

/** Attribute names, each alone or with the last word of its classes: `{textColor: 'color'}`. */
export type ColorSpecification = string | Readonly<Record<string, string>>;

type Palette = readonly ColorObject[];
type ColorRecord = Partial<ColorObject> & { readonly class?: string };

function wrapWithColors(
  wrapperName: string,
  usePresets: () => Palette,
  specification: readonly ColorSpecification[],
): Wrapper {
  const contexts: Readonly<Record<string, string>> = Object.assign(
    {},
    ...specification.map((part) => (typeof part === 'string' ? { [part]: kebabCase(part) } : part)),
  );
  const names = Object.keys(contexts);

  return createHigherOrderComponent(
    (Component) =>
      ({ colors: _, ...props }) => {
        const palette = usePresets();
        const latest = useRef({ props, palette });
        latest.current = { props, palette };
        const [operations] = useState(() => ({
          ...Object.fromEntries(
            names.map((name) => [
              setterNameOf(name),
              (value?: string) => {
                const slug = getColorObjectByColorValue(latest.current.palette, value)?.slug;
                latest.current.props.setAttributes(pairOf(name, customNameOf(name), slug, value));
              },
            ]),
          ),
          colorUtils: {
            getMostReadableColor: (value: string) =>
              getMostReadableColor(latest.current.palette, value),
          },
        }));

        // While a colour stays the same, so does its record: views compare by identity.
        const records = useRef<Readonly<Record<string, ColorRecord>>>({});
        records.current = Object.fromEntries(
          names.map((name) => {
            const { [name]: slug, [customNameOf(name)]: custom } = props.attributes;
            const found = getColorObjectByAttributeValues(palette, slug, custom);
            const shown = records.current[name];
            if (shown && shown.color === found.color) return [name, shown];
            return [name, { ...found, class: getColorClassName(contexts[name], found.slug) }];
          }),
        );
        return <Component {...props} {...records.current} {...operations} />;
      },
    wrapperName,
  );
}

/** Hands an edit view its block's colours as records, and a setter for each. */
export const withColors = (...specification: readonly ColorSpecification[]): Wrapper =>
  wrapWithColors('withColors', usePalette, specification);

/** Like `withColors`, with colours of the caller's own in place of the theme's. */
export const createCustomColorsHOC =
  (colors: Palette) =>
  (...specification: readonly ColorSpecification[]): Wrapper =>
    wrapWithColors('withCustomColors', () => colors, specification);

type FontSizeRecord = FontSize & { readonly class?: string };

const noSizes: readonly FontSizeObject[] = [];

/** Hands an edit view its block's font sizes as records, and a setter for each. */
export const withFontSizes = (...names: readonly string[]): Wrapper =>
  createHigherOrderComponent(
    (Component) =>
      ({ fontSizes: _, ...props }) => {
        const fontSizes: readonly FontSizeObject[] = useSetting('typography.fontSizes') ?? noSizes;
        const latest = useRef({ props, fontSizes });
        latest.current = { props, fontSizes };
        const [setters] = useState(() =>
          Object.fromEntries(
            names.map((name) => [
              setterNameOf(name),
              (value?: number | string) => {
                const preset = latest.current.fontSizes.find(({ size }) => size === Number(value));
                const pair = pairOf(name, customNameOf(name), preset?.slug, value);
                latest.current.props.setAttributes(pair);
              },
            ]),
          ),
        );

        const records = useRef<Readonly<Record<string, FontSizeRecord>>>({});
        records.current = Object.fromEntries(
          names.map((name) => {
            const { [name]: slug, [customNameOf(name)]: custom } = props.attributes;
            const shown = records.current[name];
            const isCurrent = shown && (slug ? shown.slug === slug : shown.size === custom);
            if (isCurrent) return [name, shown];
            const found = getFontSize(fontSizes, slug, custom);
            return [name, { ...found, class: getFontSizeClass(slug) }];
          }),
        );
        return <Component {...props} {...records.current} {...setters} />;
      },
    'withFontSizes',
  );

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
      const attributes = select(blockEditorStore).getBlockAttributes(clientId!);
      return [attributes?.[gradientAttribute], attributes?.[customGradientAttribute]];
    },
    [clientId, gradientAttribute, customGradientAttribute],
  );
  const { updateBlockAttributes } = useDispatch(blockEditorStore);
  const setGradient = useCallback(
    (value?: string) => {
      const found = getGradientSlugByValue(gradients, value);
      const pair = pairOf(gradientAttribute, customGradientAttribute, found, value);
      updateBlockAttributes(clientId!, pair);
    },
    [gradients, clientId, gradientAttribute, customGradientAttribute, updateBlockAttributes],
  );
  return {
    gradientClass: getGradientClass(slug),
    gradientValue: slug ? getGradientValueBySlug(gradients, slug) : customGradient,
    setGradient,
  };
}

/** Hands a component the value of its block's gradient. */
export const withGradient = createHigherOrderComponent(
  (Component) => (props) => <Component {...props} gradientValue={useGradient().gradientValue} />,
  'withGradient',
);

// A page finds a preset's colour by its class. A view has no style sheet, so the next two write the
// value.

/** The look of a border as an inner element of an edit view shows it. */
export function useBorderProps(attributes: SupportAttributes): ClassesAndStyles {
  const { colors } = useMultipleOriginColorsAndGradients();
  const props = getBorderClassesAndStyles(attributes);
  const { borderColor } = attributes;
  if (!borderColor) return props;
  const color = getMultiOriginColor({ colors, namedColor: borderColor })?.color;
  return { ...props, style: { ...props.style, borderColor: color! } };
}

/** The look of colours as an inner element of an edit view shows it. */
export function useColorProps(attributes: SupportAttributes): ClassesAndStyles {
  const palette = usePalette();
  const gradients = useGradients();
  const { className, style } = getColorClassesAndStyles(attributes);
  const { backgroundColor, gradient, textColor } = attributes;
  const colorOf = (slug: string) => getColorObjectByAttributeValues(palette, slug).color;
  return {
    className,
    style: {
      ...style,
      ...(backgroundColor && { backgroundColor: colorOf(backgroundColor) }),
      ...(gradient && { background: getGradientValueBySlug(gradients, gradient) }),
      ...(textColor && { color: colorOf(textColor) }),
    },
  };
}
