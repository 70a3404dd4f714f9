import { chromium, type Page } from 'playwright-core';
import type { Phone } from '@/platform/device';

const screens: Readonly<Record<Phone, { width: number; height: number }>> = {
  ios: { width: 390, height: 844 },
  android: { width: 412, height: 892 },
};

/** Starts a browser with one page. What runs side by side needs one each: it has one clipboard. */
export async function launchPage(): Promise<Page> {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const page = await browser.newPage({
    baseURL: process.env.PHONE_PAGES,
    hasTouch: true,
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  // The test has a limit of its own.
  page.setDefaultNavigationTimeout(0);
  await page.addInitScript(() => {
    try {
      localStorage.clear();
    } catch {
      // Pages of embeds have no store.
    }
    const note = () => {
      window.touchedAt = performance.now();
    };
    addEventListener('pointerdown', note, true);
  });
  const { SLOW } = process.env;
  if (SLOW) {
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: Number(SLOW) });
  }
  return page;
}

export const closeBrowser = (page: Page): Promise<void> => page.context().browser()!.close();

/**
 * Opens the reference host as the screen of a phone. There is no editor in it yet: start one with
 * `page.evaluate(() => host.start(…))`. Another address, such as `controls.html?sample=button`, opens
 * that page.
 */
export async function openPhone(
  page: Page,
  phone: Phone,
  address = 'phone.html?start=manual',
): Promise<void> {
  await page.setViewportSize(screens[phone]);
  await page.goto(`${address}&platform=${phone}`);
  // The editor looks there for an address when it makes a link.
  await page.evaluate(() => navigator.clipboard.writeText(''));
}
