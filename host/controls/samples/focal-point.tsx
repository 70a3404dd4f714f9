/*
 * Opens a sheet with two screens: rows for three media files, and a full-screen panel for the
 * focal point. A pressed row navigates to the second screen by its name and sends the file's
 * address, a starting point and the callback along as parameters, which is why the panel itself is
 * given no props.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BottomSheet, Button, PagedSheet, TextControl } from '@/controls';
import { FocalPointSettingsPanel, useSettingsNavigation } from '@/panels';
import type { SampleProps } from '../samples';

const { NavigationScreen } = BottomSheet;

/**
 * Resolves against the page's base address: under /demo/, tide.webm becomes /demo/media/tide.webm
 * on the same host.
 */
const file = (name: string) => new URL(`media/${name}`, document.baseURI).href;

function Rows({ report }: SampleProps) {
  // Rows is a component of its own so that this hook runs inside a screen of the sheet, not beside
  // the sheet.
  const navigation = useSettingsNavigation();
  const open = (url: string) => () =>
    navigation.navigate('FocalPoint', {
      focalPoint: { x: 0.125, y: 0.5 },
      onFocalPointChange: report,
      url: file(url),
    });
  return (
    <View style={{ paddingHorizontal: 16 }}>
      <TextControl label="Picture" leftAlign onPress={open('lighthouse.svg')} />
      <TextControl label="Tall picture" leftAlign onPress={open('sails.svg')} />
      <TextControl label="Film" leftAlign onPress={open('tide.webm')} />
    </View>
  );
}

/** Where a picture or film is cropped around. */
export default function FocalPointSample({ report }: SampleProps) {
  const [isVisible, setVisible] = useState(false);
  return (
    <View style={{ padding: 16 }}>
      <View style={{ flexDirection: 'row', height: 52 }}>
        <Button fixedRatio={false} onClick={() => setVisible(true)}>
          Media
        </Button>
      </View>
      <PagedSheet
        accessibilityLabel="Settings"
        isVisible={isVisible}
        onClose={() => setVisible(false)}
      >
        <NavigationScreen name="Settings">
          <Rows report={report} />
        </NavigationScreen>
        <NavigationScreen fullScreen name="FocalPoint">
          <FocalPointSettingsPanel />
        </NavigationScreen>
      </PagedSheet>
    </View>
  );
}
