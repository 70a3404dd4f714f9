import type { Locator, Page } from 'playwright-core';
import type { HostProps } from '@/startup';
import type { Content } from '../phone/host';
import { type Name, press } from './press';

/** The editor on a phone's screen. Its functions can be taken apart: `const { page, html } = …`. */
export interface Editor {
  readonly page: Page;
  /** Opens a post, also in place of another one. */
  readonly start: (post: string, props?: HostProps) => Promise<void>;
  /** What the host gets when it asks for the post. */
  readonly content: () => Promise<Content>;
  readonly html: () => Promise<string>;
  /** The button with exactly this name, or one that fits the pattern. */
  readonly button: (name: Name) => Locator;
  /** Touches one button after another. */
  readonly press: (...buttons: readonly (Name | Locator)[]) => Promise<void>;
  /** Settles when a text has the caret. Keys that come before, as when a sheet has just gone, are lost. */
  readonly waitForCaret: () => Promise<unknown>;
  /** Goes back to the post as it was opened. */
  readonly undoAll: () => Promise<void>;
}

export function createEditor(page: Page): Editor {
  const content = () => page.evaluate(() => host.content());
  const button = (name: Name) => page.getByRole('button', { name, exact: true });
  return {
    page,
    content,
    button,
    start: (initialData, props) =>
      page.evaluate((props) => host.start(props), { ...props, initialData }),
    html: async () => (await content()).html,
    press: (...buttons) => press(page, ...buttons),
    waitForCaret: () =>
      page.waitForFunction(() =>
        document.activeElement?.matches('[role=textbox], textarea, input'),
      ),
    async undoAll() {
      while (await button('Undo').isEnabled()) await button('Undo').tap();
    },
  };
}
