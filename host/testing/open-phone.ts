import { type Browser, chromium, type Page } from 'playwright-core';
import type { Phone } from '@/platform/device';

const screens: Readonly<Record<Phone, { width: number; height: number }>> = {
  ios: { width: 390, height: 844 },
  android: { width: 412, height: 892 },
};

/** A browser has one clipboard for all its pages: tests that run side by side need one each. */
export const launchBrowser = (): Promise<Browser> =>
  chromium.launch({ executablePath: process.env.CHROMIUM });

/**
 * Opens the reference host as the screen of a phone. There is no editor in it yet: start one with
 * `page.evaluate(() => host.start(…))`. Another address, such as `controls.html?sample=button`, opens
 * that page. `page.context().close()` ends it.
 */
export async function openPhone(
  browser: Browser,
  phone: Phone,
  address = 'phone.html?start=manual',
): Promise<Page> {
  const page = await browser.newPage({
    baseURL: process.env.PHONE_PAGES,
    viewport: screens[phone],
    hasTouch: true,
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  const { SLOW } = process.env;
  if (SLOW) {
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: Number(SLOW) });
  }
  await page.goto(`${address}&platform=${phone}`);
  // The editor looks there for an address when it makes a link.
  await page.evaluate(() => navigator.clipboard.writeText(''));
  return page;
}
