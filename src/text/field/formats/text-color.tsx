import { cloneElement, useMemo, useRef, useState } from 'react';
import type { FormatEditProps, FormatType } from '@/content';
import { BottomSheet, ColorSettings, PagedSheet, type ToolbarButtonProps } from '@/controls';
import { type Glyph, glyphs } from '@/icons';
import { __ } from '@/platform';
import { useColors } from '@/platform/device';
import { useMobileGlobalStylesColors, useMultipleOriginColorsAndGradients } from '@/styles';
import {
  filterAttribute,
  findColors,
  getActiveColors,
  type InlineColors,
  setColor,
  textColorName,
} from '../../inline-color';
import { SeparateToolbarButton } from '../toolbar';

interface InlineColorModalProps extends Pick<FormatEditProps, 'value' | 'onChange'> {
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

/** The sheet in which the selected text gets its colour. */
function InlineColorModal({ isVisible, value, onChange, onClose }: InlineColorModalProps) {
  const palette = useMobileGlobalStylesColors();
  const defaultSettings = useMultipleOriginColorsAndGradients();
  const { color, backgroundColor } = findColors(value, palette);
  const latest = useRef(value);
  latest.current = value;
  function change(color?: string) {
    latest.current = setColor(latest.current, color, palette);
    onChange(latest.current, true);
  }
  return (
    <PagedSheet
      accessibilityLabel={__('Text color')}
      isVisible={isVisible}
      onClose={onClose}
      testID="inline-text-color-modal"
    >
      <BottomSheet.NavigationScreen name="text-color">
        <ColorSettings
          colorValue={color ?? backgroundColor}
          defaultSettings={defaultSettings}
          hideNavigation
          onColorChange={change}
          onColorCleared={change}
          onComplete={() => onChange(latest.current)}
        />
      </BottomSheet.NavigationScreen>
    </PagedSheet>
  );
}

interface TextColorButtonProps extends Pick<ToolbarButtonProps, 'title' | 'isActive' | 'onClick'> {
  readonly icon: Glyph;
  readonly colors: InlineColors;
}

/** The button shows the colour of the selected text. */
export function TextColorButton(props: TextColorButtonProps) {
  const { icon, colors, isActive, ...button } = props;
  const { color, backgroundColor } = colors;
  const { swatchLine } = useColors();
  const colored = useMemo(
    () => (color ? cloneElement(icon, { fill: color }) : icon),
    [icon, color],
  );
  const look = useMemo(
    () => ({
      borderRadius: 18,
      borderWidth: 1,
      borderColor: swatchLine,
      backgroundColor: backgroundColor ?? 'transparent',
    }),
    [backgroundColor, swatchLine],
  );
  return (
    <SeparateToolbarButton
      {...button}
      icon={colored}
      isActive={isActive}
      isActiveStyle={isActive ? look : undefined}
    />
  );
}

function TextColorEdit({ value, onChange, isActive }: FormatEditProps) {
  /** Absent until it has been opened: most texts are never coloured. */
  const [isOpen, setOpen] = useState<boolean>();
  const palette = useMobileGlobalStylesColors();
  const hasChoice = palette.length > 0;
  if (!hasChoice && !isActive) return null;
  return (
    <>
      <TextColorButton
        colors={getActiveColors(value, textColorName, palette)}
        icon={glyphs.textColor}
        isActive={isActive}
        onClick={() => (hasChoice ? setOpen(true) : onChange(setColor(value, undefined, palette)))}
        title={__('Text color')}
      />
      {isOpen !== undefined && (
        <InlineColorModal
          isVisible={isOpen}
          onChange={onChange}
          onClose={() => setOpen(false)}
          value={value}
        />
      )}
    </>
  );
}

export const textColor: FormatType = {
  name: textColorName,
  title: 'Text color',
  tagName: 'mark',
  className: 'has-inline-color',
  attributes: { style: 'style', class: 'class' },
  __unstableFilterAttributeValue: filterAttribute,
  edit: TextColorEdit,
};
