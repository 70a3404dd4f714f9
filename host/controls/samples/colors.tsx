/*
 * Gives the theme's colours and gradients to the block store and shows a paged sheet in which one
 * of them is chosen. The first screen describes the setting and the second one offers the choices.
 * A choice comes back through change, which updates the preview behind the sheet and reports the
 * value.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BottomSheet, Button, ColorSettings, Gradient, PagedSheet } from '@/controls';
import { blockEditorStore } from '@/document';
import { PanelColorGradientSettings } from '@/panels';
import { dispatch } from '@/platform';
import { useMultipleOriginColorsAndGradients } from '@/styles';
import { getGlobalStyles } from '@/styles/phone';
import { theme } from '../../site/theme';
import type { SampleProps } from '../samples';

const { NavigationScreen } = BottomSheet;

// Runs when the module is loaded, so the palettes are in the store before the hook in Choice first
// reads them.
dispatch(blockEditorStore).updateSettings(getGlobalStyles(theme.rawStyles, theme.rawFeatures));

const Choice = () => <ColorSettings defaultSettings={useMultipleOriginColorsAndGradients()} />;

/** The colour screens, with gradients, which texts don't have. */
export default function ColorsSample({ report }: SampleProps) {
  const [isVisible, setVisible] = useState(false);
  // One state holds a colour or a gradient, so choosing one replaces the other. It is undefined at
  // first and after clearing.
  const [color, setColor] = useState<string>();
  const change = (next?: string) => {
    setColor(next);
    report(next);
  };
  return (
    <View style={{ padding: 16, gap: 16 }}>
      <View style={{ flexDirection: 'row', height: 52 }}>
        <Button fixedRatio={false} onClick={() => setVisible(true)}>
          Colors
        </Button>
      </View>
      <View style={{ height: 100, backgroundColor: color }}>
        <Gradient gradientValue={color} style={{ flex: 1 }} />
      </View>
      <PagedSheet
        accessibilityLabel="Settings"
        isVisible={isVisible}
        onClose={() => setVisible(false)}
      >
        <NavigationScreen name="Settings">
          <PanelColorGradientSettings
            settings={[
              {
                label: 'Ground',
                colorValue: color,
                onColorChange: change,
                onGradientChange: change,
                // Called without a value, so clearing sets the state to undefined and reports
                // that.
                onColorCleared: () => change(),
                // Reported on its own, so the end of choosing can be told from the changes before
                // it.
                onComplete: () => report('settled'),
              },
            ]}
            title="Color"
          />
        </NavigationScreen>
        <NavigationScreen name="Color">
          <Choice />
        </NavigationScreen>
      </PagedSheet>
    </View>
  );
}
