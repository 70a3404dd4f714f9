import { Appearance, AppRegistry, DeviceEventEmitter } from 'react-native';
import { type ContentCounts, HostBridge, type HostEvents } from '@/host-bridge';
import { choosePhone, getPhone, type Phone } from '@/platform/device';
import type { HostProps } from '@/startup';
import { startPropsFor } from '../site/start-props';
import { type Answers, createAnswers } from './answers';
import { dismissAll } from './dialogs';
import '@/startup';

export interface BridgeCall {
  readonly name: keyof Answers;
  /** Copies, without the callbacks. */
  readonly args: readonly unknown[];
}

export interface Content {
  readonly html: string;
  readonly title: string;
  /** Whether either differs from what was handed over before. */
  readonly changed: boolean;
  readonly counts: ContentCounts;
}

/** Plays the host application: `window.host` of the page, for people and for tests. */
export interface Host {
  /**
   * Opens a post in a new editor, in the same process; settles once it is ready. Without start
   * properties it opens a post of the site.
   */
  start(startProperties?: HostProps, options?: { readonly platform?: Phone }): Promise<void>;
  /** Sends an event to the editor. */
  emit<Name extends keyof HostEvents>(event: Name, payload?: HostEvents[Name]): void;
  /** What the editor has called so far. */
  readonly calls: readonly BridgeCall[];
  /** Answers a call in another way from now on; the function gets its arguments, callbacks too. */
  answer<Name extends keyof Answers>(name: Name, answer: Answers[Name]): void;
  /** Asks the editor for the post. */
  content(): Promise<Content>;
  readonly platform: Phone;
  setColorScheme(scheme: 'light' | 'dark'): void;
}

declare global {
  /** For `host` alone, in the console and in tests. */
  var host: Host;
  interface Window {
    host: Host;
  }
}

export function createHost(rootTag: HTMLElement): Host {
  const calls: BridgeCall[] = [];
  /** Who waits for the next call of a name. */
  const waiting = new Map<keyof Answers, ((args: unknown[]) => void)[]>();
  let editor: unknown;

  const nextCall = <Name extends keyof Answers>(name: Name) =>
    new Promise<Parameters<Answers[Name]>>((resolve) => {
      const wait = (args: unknown[]) => resolve(args as Parameters<Answers[Name]>);
      waiting.set(name, [...(waiting.get(name) ?? []), wait]);
    });

  const host: Host = {
    calls,

    async start(startProperties = startPropsFor(), { platform } = {}) {
      if (editor) AppRegistry.unmountApplicationComponentAtRootTag(editor as number);
      dismissAll();
      if (platform) choosePhone(platform);
      const ready = nextCall('editorDidMount');
      const stopListening = new AbortController();
      const failure = new Promise((_, reject) => {
        const fail = ({ error }: ErrorEvent) => error && reject(error);
        window.addEventListener('error', fail, { signal: stopListening.signal });
      });
      editor = AppRegistry.runApplication('folianter', {
        rootTag,
        initialProps: { ...startProperties, rootTag: 1 },
      });
      await Promise.race([ready, failure]).finally(() => stopListening.abort());
      // The first drawing leaves much memory to clear. Chromium may do that right when a promise settles,
      // and then never tells a test: so this one settles in a moment of its own.
      await new Promise((resolve) => setTimeout(resolve));
    },

    emit: (event, payload) => DeviceEventEmitter.emit(event, payload),

    answer(name, answer) {
      answers[name] = answer;
    },

    async content() {
      const handedOver = nextCall('provideToNative_Html');
      host.emit('requestGetHtml');
      const [html, title, changed, counts] = await handedOver;
      return { html, title, changed, counts };
    },

    get platform() {
      return getPhone();
    },

    setColorScheme: (scheme) => Appearance.setColorScheme(scheme),
  };

  const answers = createAnswers(host.emit, host.content);
  const play =
    (name: keyof Answers) =>
    async (...args: unknown[]) => {
      const sent = args.filter((arg) => typeof arg !== 'function');
      calls.push({ name, args: structuredClone(sent) });
      const listeners = waiting.get(name) ?? [];
      waiting.delete(name);
      for (const listener of listeners) listener(args);
      // On a phone the call crosses to another thread: it has returned before it is answered.
      await undefined;
      return (answers[name] as (...args: unknown[]) => unknown)(...args);
    };
  for (const name of Object.keys(answers) as (keyof Answers)[])
    Object.assign(HostBridge, { [name]: play(name) });
  return host;
}
