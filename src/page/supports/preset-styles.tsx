import { pickBy } from 'es-toolkit';
import type { CSSProperties } from 'react';
import { hasBlockSupport } from '@/content';
import { useSetting } from '@/document';
import { createHigherOrderComponent } from '@/platform';
import {
  BORDER_SUPPORT_KEY,
  FONT_SIZE_SUPPORT_KEY,
  getColorObjectByAttributeValues,
  getFontSize,
  hasBorderSupport,
  shouldSkipSerialization,
  usePalette,
} from '@/styles';
import type { PageBlockProps } from '../page-block';

// A preset is kept by its name, and the page may have no rule for that: in the editor a block wears
// the value itself. What wraps it hangs on its type alone: a block that is wrapped anew loses the focus.

/** Whether a block writes a value of its support on its own element. */
const isWritten = (blockName: string, support: string, feature: string) =>
  !shouldSkipSerialization(blockName, support, feature);

/** The block's own style goes before that of its presets. */
const addStyle = ({ wrapperProps }: PageBlockProps, style: CSSProperties) => ({
  ...wrapperProps,
  style: { ...pickBy(style, (value) => value !== undefined), ...wrapperProps?.style },
});

export const withColorPaletteStyles = createHigherOrderComponent<PageBlockProps>((Block) => {
  function ColoredBlock(props: PageBlockProps) {
    const { name, attributes } = props;
    const palette = usePalette();
    const find = (slug: string | undefined, feature: string) =>
      slug && isWritten(name, 'color', feature)
        ? getColorObjectByAttributeValues(palette, slug).color
        : undefined;
    const style = {
      color: find(attributes.textColor, 'text'),
      backgroundColor: find(attributes.backgroundColor, 'background'),
    };
    return <Block {...props} wrapperProps={addStyle(props, style)} />;
  }
  return (props) =>
    hasBlockSupport(props.name, 'color') ? <ColoredBlock {...props} /> : <Block {...props} />;
}, 'withColorPaletteStyles');

/** The slug in a reference to a colour of the palette. */
export const slugFromColorPreset = (color: string | undefined): string | undefined =>
  /var:preset\|color\|(.+)/.exec(color ?? '')?.[1];

export const withBorderColorPaletteStyles = createHigherOrderComponent<PageBlockProps>((Block) => {
  function BorderedBlock(props: PageBlockProps) {
    const { borderColor, style } = props.attributes;
    const palette = usePalette();
    const find = (slug: string | undefined) => getColorObjectByAttributeValues(palette, slug).color;
    const ofSide = (side: 'top' | 'right' | 'bottom' | 'left') =>
      find(slugFromColorPreset(style?.border?.[side]?.color as string)) ?? find(borderColor);
    const colors = {
      borderTopColor: ofSide('top'),
      borderRightColor: ofSide('right'),
      borderBottomColor: ofSide('bottom'),
      borderLeftColor: ofSide('left'),
    };
    return <Block {...props} wrapperProps={addStyle(props, colors)} />;
  }
  return (props) =>
    hasBorderSupport(props.name, 'color') && isWritten(props.name, BORDER_SUPPORT_KEY, 'color') ? (
      <BorderedBlock {...props} />
    ) : (
      <Block {...props} />
    );
}, 'withBorderColorPaletteStyles');

export const withFontSizeInlineStyles = createHigherOrderComponent<PageBlockProps>((Block) => {
  function SizedBlock(props: PageBlockProps) {
    const { fontSize: slug, style } = props.attributes;
    const sizes = useSetting('typography.fontSizes');
    const fontSize = style?.typography?.fontSize ? undefined : getFontSize(sizes, slug).size;
    return <Block {...props} wrapperProps={addStyle(props, { fontSize })} />;
  }
  return (props) =>
    hasBlockSupport(props.name, FONT_SIZE_SUPPORT_KEY) &&
    isWritten(props.name, 'typography', 'fontSize') ? (
      <SizedBlock {...props} />
    ) : (
      <Block {...props} />
    );
}, 'withFontSizeInlineStyles');
