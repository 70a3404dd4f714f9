import './above-keyboard.css';
import { lazy, Suspense, useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { AppRegistry, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTranslation, pluginTranslations } from '@/languages';
import { doAction } from '@/platform';
import { DeviceRoot } from '@/platform/device';
import { ScreenRoot } from '@/screen';
import { setupLocale, setupNativeEditor } from '@/startup';
import { choosePhoneOf } from '../phone/chosen-phone';
import { createHost } from '../phone/host';
import { PhoneScreen } from '../phone/phone-screen';
import { samples } from './samples';

declare global {
  /** For `controls` alone, in the console and in tests. */
  var controls: {
    /** What the sample that is shown has reported so far. */
    readonly reports: readonly unknown[];
  };
}

const address = new URL(location.href);
const names = [...samples.keys()];

/** Draws the sample where the editor's screen would be. */
function SampleScreen({ name }: { readonly name: string }) {
  const { top, bottom } = useSafeAreaInsets();
  const [Sample] = useState(() =>
    lazy(samples.get(name) ?? (() => Promise.reject(new Error(`There is no sample "${name}".`)))),
  );
  return (
    <View style={{ flex: 1, paddingTop: top, paddingBottom: bottom }}>
      <Suspense>
        <Sample report={(value) => reports.push(value)} />
      </Suspense>
    </View>
  );
}

function SampleChoice() {
  const [name, setName] = useState(address.searchParams.get('sample') ?? names[0]);
  useEffect(() => {
    address.searchParams.set('sample', name);
    history.replaceState(null, '', address);
    reports.length = 0;
    const sample = AppRegistry.runApplication('controls', { rootTag, initialProps: { name } });
    return () => AppRegistry.unmountApplicationComponentAtRootTag(sample as unknown as number);
  }, [name]);
  return (
    <select aria-label="Sample" onChange={({ target }) => setName(target.value)} value={name}>
      {names.map((name) => (
        <option key={name}>{name}</option>
      ))}
    </select>
  );
}

for (const event of ['folianter-keyboard', 'focusin'])
  window.addEventListener(event, () =>
    document.activeElement?.closest('.page-input')?.scrollIntoView({ block: 'nearest' }),
  );

choosePhoneOf(address.searchParams);
const rootTag = document.getElementById('editor')!;
window.host = createHost(rootTag);
const reports: unknown[] = [];
globalThis.controls = { reports };

// As at the start of an editor, so that samples find stores, texts and blocks.
setupLocale(
  address.searchParams.get('locale') ?? 'en',
  undefined,
  getTranslation,
  pluginTranslations,
);
setupNativeEditor();
doAction('native.pre-render', {});

AppRegistry.registerComponent('controls', () => ({ name }: { readonly name: string }) => (
  <DeviceRoot>
    <ScreenRoot>
      <SampleScreen name={name} />
    </ScreenRoot>
  </DeviceRoot>
));
createRoot(document.getElementById('host')!).render(
  <PhoneScreen isPlayed bar={<SampleChoice />} />,
);
