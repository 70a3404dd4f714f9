import type { ReactNode } from 'react';
import { ColorCell, type ColorSettingsParams, PanelBody } from '@/controls';
import { useSettingsNavigation } from './settings-screens';

/** A colour to choose, with who hears of the choice. */
export interface ColorGradientSetting extends Omit<ColorSettingsParams, 'hideNavigation'> {
  readonly label: string;
  /** Goes before the colour. */
  readonly gradientValue?: string;
}

export interface PanelColorGradientSettingsProps {
  readonly title?: string;
  readonly settings: readonly ColorGradientSetting[];

  // For plug-ins alone.
  /** Stands below the rows. */
  readonly children?: ReactNode;
}

/** A row for each colour, which leads to the colour screen of the settings sheet. */
export function PanelColorGradientSettings(props: PanelColorGradientSettingsProps) {
  const { title, settings, children } = props;
  const navigation = useSettingsNavigation();
  return (
    <>
      <PanelBody title={title}>
        {settings.map((setting) => {
          const colorValue = setting.gradientValue || setting.colorValue;
          return (
            <ColorCell
              color={colorValue}
              key={setting.label}
              label={setting.label}
              onPress={() => navigation.navigate('Color', { ...setting, colorValue })}
            />
          );
        })}
      </PanelBody>
      <PanelBody>{children}</PanelBody>
    </>
  );
}

/** The older form of a colour to choose. */
export interface ColorSetting extends Omit<ColorGradientSetting, 'colorValue' | 'onColorChange'> {
  readonly value?: string;
  readonly onChange?: ColorGradientSetting['onColorChange'];
}

export interface PanelColorSettingsProps extends Omit<PanelColorGradientSettingsProps, 'settings'> {
  readonly colorSettings: readonly (ColorSetting | null | undefined | false)[];
}

/** Rows among a block's settings that choose colours without gradients. */
export const PanelColorSettings = ({ colorSettings, ...panel }: PanelColorSettingsProps) => (
  <PanelColorGradientSettings
    {...panel}
    settings={colorSettings
      .filter((setting) => !!setting)
      .map(({ value, onChange, ...setting }) => ({
        ...setting,
        colorValue: value,
        onColorChange: onChange,
      }))}
  />
);
