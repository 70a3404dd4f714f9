// Checks everything, side by side: "npm test", or some of it: "npm test -- form types".
import { provideChromium } from './chromium.mjs';
import { installPackages } from './packages.mjs';
import { chooseJobs, run, runJobs } from './run.mjs';

const checks = chooseJobs({
  form: () => run('biome check --error-on-warnings .'),
  types: () => run('tsc --noEmit'),
  imports: () => run('node scripts/check-imports.mjs && node scripts/check-exports.mjs'),
  tests: () =>
    run('vitest run --reporter=dot --reporter=./scripts/second-tries.mjs --silent=passed-only'),
  bundles: () => run('node scripts/build.mjs ios android'),
});

installPackages();
if (checks.tests) provideChromium();
console.log(`Checking: ${Object.keys(checks).join(', ')} …`);
await runJobs(checks);
