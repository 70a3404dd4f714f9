import { chromium } from 'playwright-core';
import { findChromium } from './chromium.mjs';
import { serveBuild } from './host-page.mjs';

/** Gets ready what `openPhone` needs, for a run of tests or benchmarks; gives the way to end it. */
export default async function providePhonePages() {
  const [pages, browser] = await Promise.all([
    serveBuild(),
    chromium.launchServer({ executablePath: findChromium() }),
  ]);
  process.env.PHONE_PAGES = pages.address;
  process.env.PHONE_BROWSER = browser.wsEndpoint();
  return () => Promise.all([pages.close(), browser.close()]);
}
