import { lazy, Suspense } from 'react';
import { flushSync } from 'react-dom';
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
import { type SampleProps, samples } from './samples';

declare global {
  /** For `controls` alone, in the console and in tests. */
  var controls: {
    /** What the sample has reported so far. */
    readonly reports: readonly unknown[];
  };
}

const address = new URL(location.href);
const names = [...samples.keys()];
const chosen = address.searchParams.get('sample') ?? names[0]!;

/** Chooses the sample; the page opens again with it. */
const SampleChoice = () => (
  <select
    aria-label="Sample"
    onChange={({ target }) => {
      address.searchParams.set('sample', target.value);
      location.assign(address);
    }}
    value={chosen}
  >
    {names.map((name) => (
      <option key={name}>{name}</option>
    ))}
  </select>
);

const Sample = lazy(
  samples.get(chosen) ?? (() => Promise.reject(new Error(`There is no sample "${chosen}".`))),
);

/** Draws the sample where the editor's screen would be. */
function SampleScreen({ report }: SampleProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={{ flex: 1, paddingTop: top, paddingBottom: bottom }}>
      <Suspense>
        <Sample report={report} />
      </Suspense>
    </View>
  );
}

choosePhoneOf(address.searchParams);
const rootTag = document.getElementById('editor')!;
window.host = createHost(rootTag);
flushSync(() =>
  createRoot(document.getElementById('host')!).render(
    <PhoneScreen isPlayed bar={<SampleChoice />} />,
  ),
);

// As at the start of an editor, so that samples find stores, texts and blocks.
setupLocale(
  address.searchParams.get('locale') ?? 'en',
  undefined,
  getTranslation,
  pluginTranslations,
);
setupNativeEditor();
doAction('native.pre-render', {});

const reports: unknown[] = [];
globalThis.controls = { reports };
AppRegistry.registerComponent('controls', () => () => (
  <DeviceRoot>
    <ScreenRoot>
      <SampleScreen report={(value) => reports.push(value)} />
    </ScreenRoot>
  </DeviceRoot>
));
AppRegistry.runApplication('controls', { rootTag });
