import { clsx } from 'clsx';
import { useSetting } from '@/document';
import {
  BaseControl,
  ColorPalette,
  type ColorPaletteProps,
  GradientPicker,
  type GradientPickerProps,
  TabPanel,
} from '@/page/controls';

export interface ColorGradientControlProps
  extends Pick<
      ColorPaletteProps,
      'colors' | 'disableCustomColors' | 'enableAlpha' | 'clearable' | 'headingLevel'
    >,
    Pick<GradientPickerProps, 'gradients' | 'disableCustomGradients'> {
  readonly label?: string;
  readonly showTitle?: boolean;
  readonly className?: string;
  readonly colorValue?: string;
  /** Without it no colour can be chosen. */
  readonly onColorChange?: (color?: string) => void;
  readonly gradientValue?: string;
  /** Without it no gradient can be chosen. */
  readonly onGradientChange?: (gradient?: string) => void;
}

const name = 'block-editor-color-gradient-control';

/** A colour or a gradient: one takes the place of the other. Offers what the theme has if not told otherwise. */
export function ColorGradientControl(given: ColorGradientControlProps) {
  const props: ColorGradientControlProps = {
    colors: useSetting('color.palette'),
    gradients: useSetting('color.gradients'),
    disableCustomColors: !useSetting('color.custom'),
    disableCustomGradients: !useSetting('color.customGradient'),
    ...given,
  };
  const { colors, gradients, disableCustomColors, disableCustomGradients } = props;
  const { onColorChange, onGradientChange, clearable, headingLevel } = props;
  const hasColors = onColorChange && (colors?.length || !disableCustomColors);
  const hasGradients = onGradientChange && (gradients?.length || !disableCustomGradients);
  if (!hasColors && !hasGradients) return null;

  const choosers = {
    color: (
      <ColorPalette
        {...{ colors, disableCustomColors, clearable, headingLevel }}
        enableAlpha={props.enableAlpha}
        onChange={(color) => {
          onColorChange?.(color);
          if (hasGradients) onGradientChange();
        }}
        value={props.colorValue}
      />
    ),
    gradient: (
      <GradientPicker
        {...{ gradients, disableCustomGradients, clearable, headingLevel }}
        onChange={(gradient) => {
          onGradientChange?.(gradient);
          if (hasColors) onColorChange();
        }}
        value={props.gradientValue}
      />
    ),
  };
  const tabs = [
    { name: 'color', title: 'Solid' },
    { name: 'gradient', title: 'Gradient' },
  ] as const;
  return (
    <BaseControl className={clsx(name, props.className)}>
      <fieldset className={`${name}__fieldset page-control`}>
        {props.showTitle !== false && props.label && (
          <legend className={`${name}__color-indicator page-label`}>{props.label}</legend>
        )}
        {hasColors && hasGradients ? (
          <TabPanel
            className={`${name}__tabs`}
            initialTabName={props.gradientValue ? 'gradient' : 'color'}
            tabs={tabs}
          >
            {(tab) => <div className={`${name}__panel`}>{choosers[tab.name]}</div>}
          </TabPanel>
        ) : (
          <div className={`${name}__panel`}>{choosers[hasColors ? 'color' : 'gradient']}</div>
        )}
      </fieldset>
    </BaseControl>
  );
}
