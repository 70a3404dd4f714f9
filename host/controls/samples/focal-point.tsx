import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { BottomSheet, Button, PagedSheet, TextControl } from '@/controls';
import { blockSettingsScreens, type FocalPointParams, FocalPointSettingsPanel } from '@/panels';
import type { SampleProps } from '../samples';

const { NavigationScreen } = BottomSheet;

const file = (name: string) => new URL(`media/${name}`, document.baseURI).href;

function Rows({ report }: SampleProps) {
  const navigation = useNavigation<any>();
  const open = (url: string) => () => {
    const params: FocalPointParams = {
      focalPoint: { x: 0.125, y: 0.5 },
      onFocalPointChange: report,
      url: file(url),
    };
    navigation.navigate(blockSettingsScreens.focalPoint, params);
  };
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
        <NavigationScreen name={blockSettingsScreens.settings}>
          <Rows report={report} />
        </NavigationScreen>
        <NavigationScreen fullScreen name={blockSettingsScreens.focalPoint}>
          <FocalPointSettingsPanel />
        </NavigationScreen>
      </PagedSheet>
    </View>
  );
}
