import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { bundledTests } from './scripts/bundled-tests.mjs';
import { findChromium } from './scripts/chromium.mjs';
import { define, optimizeDeps, resolve } from './scripts/resolve.mjs';

/** Ample: all checks run side by side, and a slow machine is no fault. */
const patience = { testTimeout: 60_000, expect: { poll: { timeout: 10_000 } } };

/** A browser may still stumble on a busy machine. `npm test` names each test that needed this. */
const drawn = { ...patience, retry: 1 };

export default defineConfig({
  test: {
    projects: [
      {
        resolve,
        test: {
          name: 'headless',
          include: ['{src,scripts}/**/*.test.{ts,tsx}'],
          exclude: ['**/*.browser.test.tsx'],
          ...patience,
        },
      },
      {
        // Drives the whole editor as a person and a host would.
        resolve,
        test: {
          name: 'host',
          include: ['host/**/*.test.ts'],
          globalSetup: 'scripts/phone-pages.mjs',
          isolate: false,
          ...drawn,
        },
      },
      {
        resolve,
        // A browser has no settings of its own.
        define: { ...define, 'process.env.SEED': JSON.stringify(process.env.SEED) ?? 'undefined' },
        optimizeDeps,
        plugins: [bundledTests],
        test: {
          name: 'browser',
          include: ['{src,host}/**/*.browser.test.tsx'],
          ...drawn,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 390, height: 780 },
            provider: playwright({ launchOptions: { executablePath: findChromium() } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
});
