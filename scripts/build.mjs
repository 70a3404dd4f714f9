// Makes what is shipped: "npm run build", or some of it: "npm run build -- ios android".
import { installPackages, root } from './packages.mjs';
import { runJobs } from './run.mjs';

installPackages();
const { buildPhoneBundle } = await import('./phone-bundle.mjs');
const { buildHost } = await import('./host-page.mjs');

const jobs = {
  ios: () => buildPhoneBundle('ios'),
  android: () => buildPhoneBundle('android'),
  host: () =>
    buildHost(`${root}build/host`).then(
      () => ({ isGood: true }),
      (error) => ({ isGood: false, output: String(error) }),
    ),
};
const wanted = process.argv.slice(2);
const chosen = Object.entries(jobs).filter(([name]) => !wanted.length || wanted.includes(name));
console.log('Building into build/ …');
await runJobs(Object.fromEntries(chosen));
