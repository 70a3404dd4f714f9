// Runs the benchmarks one after another, each in a process of its own, bundled as users get them.
// "npm run bench -- typing" runs those whose name holds that word.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { provideChromium } from './chromium.mjs';
import { installPackages, root } from './packages.mjs';

installPackages();
const { build } = await import('vite');
const { nodeProgram } = await import('./resolve.mjs');

const words = process.argv.slice(2);
const files = readdirSync(join(root, 'bench')).filter(
  (file) => /\.bench\.ts$/.test(file) && words.every((word) => file.includes(word)),
);
const outDir = join(root, 'build/bench');
const entries = files.map((file) => [file.slice(0, -3), join(root, 'bench', file)]);
const needsPhone = files.some((file) => file.includes('.browser.'));
if (needsPhone) provideChromium();
console.log('Building …');
await build(nodeProgram(Object.fromEntries(entries), outDir));

const close = needsPhone && (await (await import('./phone-pages.mjs')).default());
for (const [name] of entries) {
  console.log(`\n${name.replace('.bench', '')}`);
  const run = spawnSync(process.execPath, [join(outDir, `${name}.js`)], { stdio: 'inherit' });
  if (run.status !== 0) process.exitCode = 1;
}
if (close) await close();
