import { findChromium } from './chromium.mjs';
import { serveBuild } from './host-page.mjs';

/** Gets ready what `openPhone` needs, for a run of tests or benchmarks; gives the way to end it. */
export default async function providePhonePages() {
  const { address, close } = await serveBuild();
  process.env.PHONE_PAGES = address;
  process.env.CHROMIUM = findChromium() ?? '';
  return close;
}
