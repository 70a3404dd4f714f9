import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { giveUp } from './packages.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
/** Browsers of a Mac stand outside PATH. */
const macApplications = ['Google Chrome', 'Chromium'].map(
  (name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
);

function isProgram(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

const findOnPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(isProgram);

/** The browser of the tests: the setting CHROMIUM, else the first found, else nothing. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of names) {
    const file = findOnPath(name);
    if (file) return file;
  }
  return macApplications.find(isProgram);
}

/** Finds the browser or, where Debian's packages can be had, installs it. */
export function provideChromium() {
  if (process.env.CHROMIUM && !isProgram(process.env.CHROMIUM))
    giveUp(`CHROMIUM is set to ${process.env.CHROMIUM}, which isn't a program.`);
  if (findChromium()) return;
  let reason = '';
  if (findOnPath('apt-get')) {
    console.log("Installing Debian's Chromium for the browser tests …");
    const asRoot = process.getuid() === 0 ? '' : 'sudo -n ';
    const install = `${asRoot}apt-get update -qq && ${asRoot}apt-get install -y -qq --no-install-recommends chromium`;
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    const { stderr } = spawnSync('sh', ['-c', install], { env, encoding: 'utf8' });
    if (findChromium()) return;
    // The first line that isn't a warning says what went wrong.
    reason = stderr.split('\n').find((line) => line && !line.startsWith('W:')) ?? '';
  }
  const wish =
    'The browser tests need Chromium or Chrome: install one, or set CHROMIUM to its path.';
  giveUp(reason ? `${wish} (${reason})` : wish);
}
