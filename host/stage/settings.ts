import type { Phone } from '@/platform/device';

/** What the bar chooses; kept in the page's address, so that a reload and a link show the same. */
export interface Settings {
  readonly platform: Phone;
  readonly scheme: 'light' | 'dark';
  readonly locale: string;
  /** The post's id on the site. */
  readonly post: string;
}

const initial: Settings = {
  platform: 'ios',
  scheme: matchMedia('(prefers-color-scheme: dark)').matches ? 'dark' : 'light',
  locale: 'en',
  post: '1',
};

export const readSettings = (): Settings => ({
  ...initial,
  ...Object.fromEntries(new URL(location.href).searchParams),
});

export function keepSettings(settings: Settings) {
  const address = new URL(location.href);
  for (const [name, value] of Object.entries(settings)) address.searchParams.set(name, value);
  history.replaceState(null, '', address);
}
