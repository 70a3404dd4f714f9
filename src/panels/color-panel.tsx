import { useMemo, useRef } from 'react';
import { type BlockStyleObject, setImmutably, store } from '@/document';
import { __, useSelect } from '@/platform';
import {
  type BlockStyleSettings,
  getColorsPerOrigin,
  getGradientsPerOrigin,
  getValueFromVariable,
  type PaletteSettings,
} from '@/styles';
import { useGlobalStyles } from '@/styles/phone';
import { offersColor } from './color-gates';
import { type ColorGradientSetting, PanelColorGradientSettings } from './color-rows';
import { ContrastChecker } from './contrast-checker';
import { InspectorControls } from './inspector-controls';

export interface ColorPanelProps {
  /** Colours stand in it as they are, or as references to presets. */
  readonly value: BlockStyleObject;
  /** Shown in place of the value; what is chosen still changes the value. */
  readonly inheritedValue?: BlockStyleObject;
  /** Gets every style on the way to the one that stays. */
  readonly onChange: (style: BlockStyleObject) => void;
  readonly onComplete?: () => void;
  readonly settings: BlockStyleSettings;
}

type Kind = 'color' | 'gradient';

/**
 * The reference to the first preset of that value, in the order in which they are shown. One that
 * another preset of the same slug hides doesn't count: its reference would give another value.
 */
function encode(settings: BlockStyleSettings, kind: Kind, value: string | undefined) {
  const presets = settings as PaletteSettings;
  const offered =
    kind === 'color'
      ? getColorsPerOrigin(presets).flatMap(({ colors }) =>
          colors.map(({ slug, color }) => [slug, color]),
        )
      : getGradientsPerOrigin(presets).flatMap(({ gradients }) =>
          gradients.map(({ slug, gradient }) => [slug, gradient]),
        );
  return (
    offered
      .filter(([, preset]) => preset === value)
      .map(([slug]) => `var:preset|${kind}|${slug}`)
      .find((reference) => decode(settings, reference) === value) ?? value
  );
}

const decode = (settings: BlockStyleSettings, value: string | undefined) =>
  getValueFromVariable({ settings: settings as PaletteSettings }, '', value) as string | undefined;

/** The colours of a block in the settings sheet, with a warning of pale on pale. */
export function ColorPanel(props: ColorPanelProps) {
  const { value, inheritedValue = value, settings, onComplete } = props;
  const look = useGlobalStyles();
  const base = useSelect(
    (select) => select(store).getSettings().__experimentalGlobalStylesBaseStyles?.color,
    [],
  );
  // The colour screen keeps the rows' functions while the block changes.
  const latest = useRef(props);
  latest.current = props;

  const rows = useMemo((): readonly ColorGradientSetting[] => {
    const shown = (member: 'text' | 'background' | 'gradient') =>
      decode(settings, inheritedValue.color?.[member]);
    const set = (changes: BlockStyleObject['color']) => {
      const { value, onChange } = latest.current;
      onChange(setImmutably(value, ['color'], { ...value.color, ...changes }));
    };
    const text: ColorGradientSetting = {
      label: __('Text'),
      colorValue: shown('text'),
      onColorChange: (color) => set({ text: encode(settings, 'color', color) }),
      onColorCleared: () => set({ text: undefined }),
      onComplete,
    };
    const setGround = (background?: string, gradient?: string) => set({ background, gradient });
    const ground: ColorGradientSetting = {
      label: __('Background'),
      colorValue: shown('background'),
      gradientValue: shown('gradient'),
      onColorChange: (color) => setGround(encode(settings, 'color', color)),
      onColorCleared: () => setGround(),
      onComplete,
      ...(!Array.isArray(settings.color.gradients) && {
        onGradientChange: (gradient) =>
          setGround(undefined, encode(settings, 'gradient', gradient)),
      }),
    };
    return [
      offersColor(settings, 'text') && text,
      offersColor(settings, 'background') && ground,
    ].filter((row) => row !== false);
  }, [settings, inheritedValue, onComplete]);

  return (
    <InspectorControls>
      <PanelColorGradientSettings settings={rows} title={__('Color')}>
        <ContrastChecker
          backgroundColor={look.backgroundColor ?? base?.background}
          textColor={look.color ?? base?.text}
        />
      </PanelColorGradientSettings>
    </InspectorControls>
  );
}
