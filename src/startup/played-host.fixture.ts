import { AppRegistry, DeviceEventEmitter } from 'react-native';
import { afterEach, beforeEach, expect, vi } from 'vitest';
import { blockEditorStore } from '@/document';
import { HostBridge, type HostEvents } from '@/host-bridge';
import { dispatch, removeAction, removeFilter, select } from '@/platform';
import { editorStore } from '@/post';
import { p } from '@/testing';
import type { HostProps } from './host-props';
import './index';

/** The calls that an opened post makes by itself. */
export const bridge = {
  editorDidMount: vi.fn(),
  editorDidAutosave: vi.fn(),
  provideToNative_Html: vi.fn(),
  requestBlockTypeImpressions: vi.fn(),
  fetchRequest: vi.fn(async () => []),
  getOtherMediaOptions: vi.fn(),
  mediaUploadSync: vi.fn(),
  requestMediaImport: vi.fn(),
};
Object.assign(HostBridge, bridge);

export const emit = <Name extends keyof HostEvents>(event: Name, payload?: HostEvents[Name]) =>
  DeviceEventEmitter.emit(event, payload);

let closeEditors: (() => void)[] = [];

/** Creates an editor, which the test's end takes down; settles once it is ready. */
export async function open(initialProps: HostProps = {}): Promise<() => void> {
  const rootTag = document.body.appendChild(document.createElement('div'));
  bridge.editorDidMount.mockClear();
  const editor = AppRegistry.runApplication('folianter', { rootTag, initialProps });
  const close = () => {
    AppRegistry.unmountApplicationComponentAtRootTag(editor as unknown as number);
    rootTag.remove();
  };
  closeEditors.push(close);
  await vi.waitFor(() => expect(bridge.editorDidMount).toHaveBeenCalled(), { interval: 2 });
  return close;
}

beforeEach(() => {
  bridge.provideToNative_Html.mockClear();
  bridge.editorDidAutosave.mockClear();
});
afterEach(() => {
  for (const close of closeEditors) close();
  closeEditors = [];
  removeAction('native.render', 'test');
  removeFilter('native.persist-html', 'test');
});

/** What the host gets when it asks for the post. */
export function content() {
  emit('requestGetHtml');
  const [html, title, changed, counts] = bridge.provideToNative_Html.mock.lastCall!;
  return { html, title, changed, counts };
}

/** A post of paragraphs. */
export const paragraphs = (...texts: readonly string[]) => texts.map(p).join('\n\n');

export const canvas = dispatch(blockEditorStore);
export const shown = select(blockEditorStore);
export const editor = dispatch(editorStore);
export const post = select(editorStore);

export const idAt = (index: number) => shown.getBlockOrder()[index];

/** As the text field of the block reports it. */
export const type = (text: string, index = 0) =>
  canvas.updateBlockAttributes(idAt(index), { content: text });
