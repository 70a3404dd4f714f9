import { useSyncExternalStore } from 'react';
import type { ColorPreset } from '@/document';
import { type BlockEditorSettings, store } from '@/document';
import { type Registry, useRegistry } from '@/platform';
import type { BaseGlobalStyles } from './text-style';

/** What every text field takes from the settings of the block editor. */
export interface TextSettings {
  readonly baseGlobalStyles?: BaseGlobalStyles | null;
  /** All colours in one list. */
  readonly colorPalette?: readonly ColorPreset[];
  readonly areMentionsSupported: boolean;
  readonly areXPostsSupported: boolean;
}

function toTextSettings(settings: BlockEditorSettings): TextSettings {
  const { __experimentalFeatures, __experimentalGlobalStylesBaseStyles, capabilities } = settings;
  const palette = __experimentalFeatures?.color?.palette;
  return {
    baseGlobalStyles: __experimentalGlobalStylesBaseStyles,
    colorPalette: palette
      ? ['theme', 'custom', 'default'].flatMap((origin) => palette[origin] ?? [])
      : settings.colors,
    areMentionsSupported: capabilities?.mentions === true,
    areXPostsSupported: capabilities?.xposts === true,
  };
}

/** Listens for all fields at once: asking each after every change of the post would take long. */
class Source {
  private readonly listeners = new Set<() => void>();
  private leave = () => {};
  private settings: BlockEditorSettings | undefined;
  private result: TextSettings | undefined;

  constructor(private readonly registry: Registry) {}

  readonly subscribe = (listener: () => void) => {
    if (this.listeners.size === 0) this.leave = this.registry.subscribe(this.look, store);
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
      if (this.listeners.size === 0) this.leave();
    };
  };

  private readonly look = () => {
    const { result } = this;
    if (this.read() !== result) for (const listener of [...this.listeners]) listener();
  };

  readonly read = (): TextSettings => {
    const settings = this.registry.select(store).getSettings();
    if (!this.result || settings !== this.settings) this.result = toTextSettings(settings);
    this.settings = settings;
    return this.result;
  };
}

const sources = new WeakMap<Registry, Source>();

export function useTextSettings(): TextSettings {
  const registry = useRegistry();
  let source = sources.get(registry);
  if (!source) {
    source = new Source(registry);
    sources.set(registry, source);
  }
  return useSyncExternalStore(source.subscribe, source.read);
}
