/*
 * Gives an edit component its font size attributes as records with a class, and setters that turn
 * a chosen size back into attributes. Sizes come from the `typography.fontSizes` setting on each
 * render; the setters are made once and reach the current sizes and props through a ref.
 */
import { useRef, useState } from 'react';
import type { FontSizePreset } from '@/document';
import { useSetting } from '@/document';
import { createHigherOrderComponent, type Wrapper } from '@/platform';
import { type FontSize, getFontSize } from '../supports/font-size-presets';
import { getFontSizeClass } from '../theme/preset-names';
import { customNameOf, pairOf, setterNameOf } from './attribute-pair';

type FontSizeRecord = FontSize & { readonly class?: string };

const noSizes: readonly FontSizePreset[] = [];

/** Hands an edit view its block's font sizes as records, and a setter for each. */
export const withFontSizes = (...names: readonly string[]): Wrapper =>
  createHigherOrderComponent(
    (Component) =>
      ({ fontSizes: _, ...props }) => {
        const fontSizes: readonly FontSizePreset[] = useSetting('typography.fontSizes') ?? noSizes;
        const latest = useRef({ props, fontSizes });
        latest.current = { props, fontSizes };
        const [setters] = useState(() =>
          Object.fromEntries(
            names.map((name) => [
              setterNameOf(name),
              (value?: number | string) => {
                // The comparison is strict and on numbers: '16' becomes 16 and finds a preset of
                // size 16, whereas '16px' or undefined becomes NaN, which equals nothing, and then
                // no slug is passed on.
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
            // A slug decides alone when there is one; the custom size counts only without it. With
            // no slug and custom 20, a record of size 20 is handed on as the same object, and a
            // change to 24 builds a new one.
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
