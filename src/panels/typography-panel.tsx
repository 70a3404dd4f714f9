import { hasBlockSupport } from '@/content';
import { PanelBody, UnitControl } from '@/controls';
import { type FontSizeObject, useSetting } from '@/document';
import { __ } from '@/platform';
import {
  cleanEmptyObject,
  FONT_SIZE_SUPPORT_KEY,
  getFontSize,
  getFontSizeObjectByValue,
  LINE_HEIGHT_SUPPORT_KEY,
} from '@/styles';
import type { StyledBlockProps } from './block-panels';
import { FontSizePicker } from './font-size-picker';
import { InspectorControls } from './inspector-controls';

export const BASE_DEFAULT_VALUE = 1.5;
export const STEP = 0.1;
/** Stands for no line height. */
export const RESET_VALUE = '';

export const isLineHeightDefined = (lineHeight?: string | number): boolean =>
  lineHeight !== undefined && lineHeight !== null && lineHeight !== RESET_VALUE;

interface LineHeightControlProps {
  readonly value?: string | number;
  /** Gets nothing when the field has been emptied. */
  readonly onChange: (value?: number) => void;
}

export const LineHeightControl = ({ value, onChange }: LineHeightControlProps) => (
  <UnitControl
    label={__('Line Height')}
    max={5}
    min={1}
    onChange={onChange}
    onClear={() => onChange(undefined)}
    step={STEP}
    units={false}
    value={isLineHeightDefined(value) ? Number(value) : BASE_DEFAULT_VALUE}
  />
);

const noSizes: readonly FontSizeObject[] = [];

function FontSizeEdit({ attributes, setAttributes }: StyledBlockProps) {
  const presets = useSetting('typography.fontSizes') ?? noSizes;
  const { fontSize, style } = attributes;
  const custom = style?.typography?.fontSize;

  function change(size?: string | number) {
    const { slug } = getFontSizeObjectByValue(presets, size) as Partial<FontSizeObject>;
    const typography = { ...style?.typography, fontSize: slug ? undefined : size };
    setAttributes({ fontSize: slug, style: cleanEmptyObject({ ...style, typography }) });
  }
  const shown = getFontSize(presets, fontSize, custom).size ?? custom ?? fontSize;
  return <FontSizePicker onChange={change} value={shown} />;
}

function LineHeightEdit({ attributes: { style }, setAttributes }: StyledBlockProps) {
  return (
    <LineHeightControl
      onChange={(lineHeight) => {
        const typography = { ...style?.typography, lineHeight };
        setAttributes({ style: cleanEmptyObject({ ...style, typography }) });
      }}
      value={style?.typography?.lineHeight}
    />
  );
}

/** Size and line height of a block's texts, where the theme lets people choose them. */
export function TypographyPanel(block: StyledBlockProps) {
  const hasSizes = Boolean(useSetting('typography.fontSizes')?.length);
  const hasLineHeight = Boolean(useSetting('typography.lineHeight'));
  const isOffered =
    (hasSizes && hasBlockSupport(block.name, FONT_SIZE_SUPPORT_KEY)) ||
    (hasLineHeight && hasBlockSupport(block.name, LINE_HEIGHT_SUPPORT_KEY));
  if (!isOffered) return null;
  return (
    <InspectorControls>
      <PanelBody title={__('Typography')}>
        <FontSizeEdit {...block} />
        <LineHeightEdit {...block} />
      </PanelBody>
    </InspectorControls>
  );
}
