import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { run } from './run.mjs';

/** By platform, the name under which a host application's release build looks for its bundle. */
const bundles = {
  ios: 'main.jsbundle',
  android: 'index.android.bundle',
};

const compilers = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' };
const compiler = join(
  dirname(fileURLToPath(import.meta.resolve('hermes-compiler'))),
  'hermesc',
  compilers[process.platform],
  'hermesc',
);

/** The bundler's greeting. */
const banner = /^[\s\S]*Welcome to Metro.*\n.*\n/;

/** Bundles the editor for one phone and has the phone's engine compile it to byte code. */
export async function buildPhoneBundle(platform) {
  const folder = `build/${platform}`;
  const bundle = `${folder}/${bundles[platform]}`;
  const source = `${bundle}.js`;
  mkdirSync(folder, { recursive: true });
  const bundling = await run(
    `react-native bundle --platform ${platform} --dev false --minify false --entry-file index.js --bundle-output ${source} --assets-dest ${folder}`,
  );
  if (!bundling.isGood) return { ...bundling, output: bundling.output.replace(banner, '') };
  return run(`"${compiler}" -O -w -emit-binary -out ${bundle} ${source}`);
}
