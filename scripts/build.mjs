// Makes what is shipped: "npm run build", or some of it: "npm run build -- ios android".
import { installPackages, root } from './packages.mjs';
import { chooseJobs, runJobs } from './run.mjs';

installPackages();
const { buildPhoneBundle } = await import('./phone-bundle.mjs');
const { buildHost } = await import('./host-page.mjs');

const jobs = chooseJobs({
  ios: () => buildPhoneBundle('ios'),
  android: () => buildPhoneBundle('android'),
  host: () =>
    buildHost(`${root}build/host`).then(
      () => ({ isGood: true }),
      (error) => ({ isGood: false, output: String(error) }),
    ),
});
console.log('Building into build/ …');
await runJobs(jobs);
