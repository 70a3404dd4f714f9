/*
 * Wraps an edit component so that colour attributes reach it as records with a class, beside
 * setters that write them back. Both exported wrappers run the same code and differ only in where
 * the palette comes from. Each render stores palette and props in a ref, reuses or rebuilds the
 * records and passes everything down; a setter reads that ref when called and ends in
 * `setAttributes`.
 */
import { useRef, useState } from 'react';
import type { ColorPreset } from '@/document';
import { createHigherOrderComponent, type Wrapper } from '@/platform';
import {
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
  getMostReadableColor,
} from '../supports/color-presets';
import { getColorClassName, kebabCase } from '../theme/preset-names';
import { usePalette } from './all-origins';
import { customNameOf, pairOf, setterNameOf } from './attribute-pair';

/** Attribute names, each alone or with the last word of its classes: `{textColor: 'color'}`. */
export type ColorSpecification = string | Readonly<Record<string, string>>;

type Palette = readonly ColorPreset[];
type ColorRecord = Partial<ColorPreset> & { readonly class?: string };

function wrapWithColors(
  wrapperName: string,
  usePresets: () => Palette,
  specification: readonly ColorSpecification[],
): Wrapper {
  // A bare 'textColor' becomes { textColor: 'text-color' }, while an object is taken as it is. For
  // a name given twice the later part wins.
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
        // The initialiser runs once, so the setters stay the same functions across renders. They
        // must read through `latest`: props or palette taken from the closure would stay those of
        // the first render.
        const [operations] = useState(() => ({
          ...Object.fromEntries(
            names.map((name) => [
              setterNameOf(name),
              (value?: string) => {
                // A value that matches no preset leaves the slug undefined, so `pairOf` has only
                // the value to go by.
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

        // A record stays the same one as long as its colour does.
        const records = useRef<Readonly<Record<string, ColorRecord>>>({});
        // The callback still sees the previous render's records, because the ref is assigned only
        // after all names are mapped.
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

/** The same over a palette of the caller's own. */
export const createCustomColorsHOC =
  (colors: Palette) =>
  (...specification: readonly ColorSpecification[]): Wrapper =>
    wrapWithColors('withCustomColors', () => colors, specification);
