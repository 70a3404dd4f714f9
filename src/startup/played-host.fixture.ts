import { AppRegistry, DeviceEventEmitter } from 'react-native';
import { expect, vi } from 'vitest';
import { HostBridge, type HostEvents } from '@/startup/bridge';
import type { HostProps } from '.';

/** The calls that an opened post makes by itself. */
export const bridge = {
  editorDidMount: vi.fn(),
  editorDidAutosave: vi.fn(),
  provideToNative_Html: vi.fn(),
  requestBlockTypeImpressions: vi.fn(),
  fetchRequest: vi.fn(async () => []),
};
Object.assign(HostBridge, bridge);

export const emit = <Name extends keyof HostEvents>(event: Name, payload?: HostEvents[Name]) =>
  DeviceEventEmitter.emit(event, payload);

/** Creates an editor; gives the way to end it. Settles once it is ready. */
export async function start(initialProps: HostProps = {}): Promise<() => void> {
  const rootTag = document.body.appendChild(document.createElement('div'));
  bridge.editorDidMount.mockClear();
  const editor = AppRegistry.runApplication('folianter', { rootTag, initialProps });
  await vi.waitFor(() => expect(bridge.editorDidMount).toHaveBeenCalled(), { interval: 2 });
  return () => {
    AppRegistry.unmountApplicationComponentAtRootTag(editor as any);
    rootTag.remove();
  };
}

/** What the host gets when it asks for the post. */
export function content() {
  emit('requestGetHtml');
  const [html, title, changed, counts] = bridge.provideToNative_Html.mock.lastCall!;
  return { html, title, changed, counts };
}
