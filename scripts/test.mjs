// Checks everything, side by side: "npm test", or some of it: "npm test -- form types".
import { provideChromium } from './chromium.mjs';
import { installPackages } from './packages.mjs';
import { run, runJobs } from './run.mjs';

const checks = {
  form: 'biome check --error-on-warnings .',
  types: 'tsc --noEmit',
  imports: 'node scripts/check-imports.mjs',
  tests: 'vitest run --reporter=dot --silent=passed-only',
  bundles: 'node scripts/build.mjs ios android',
};

installPackages();
const wanted = process.argv.slice(2);
const chosen = Object.keys(checks).filter((name) => !wanted.length || wanted.includes(name));
if (chosen.includes('tests')) provideChromium();
console.log(`Checking: ${chosen.join(', ')} …`);
await runJobs(Object.fromEntries(chosen.map((name) => [name, () => run(checks[name])])));
