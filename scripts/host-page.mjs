import { join } from 'node:path';
import { build, createServer, preview } from 'vite';
import { root } from './packages.mjs';
import { define, optimizeDeps, resolve, build as shared } from './resolve.mjs';

const config = {
  configFile: false,
  root: join(root, 'host'),
  // Relative addresses: the built pages work in any folder of any server.
  base: './',
  cacheDir: join(root, 'node_modules/.vite/host'),
  logLevel: 'warn',
  resolve,
  define,
  optimizeDeps,
  build: { outDir: join(root, 'build/host') },
};

/** Serves the reference host from its sources, which reload as they change. */
export async function serveSources(server) {
  const running = await createServer({ ...config, server });
  await running.listen();
  return running.resolvedUrls.local[0];
}

/** Makes the static pages of the reference host in build/host. */
export const buildHost = () =>
  build({
    ...config,
    define: { ...define, __DEV__: 'false' },
    build: {
      ...config.build,
      emptyOutDir: true,
      target: 'es2022',
      chunkSizeWarningLimit: Infinity,
      rolldownOptions: {
        ...shared.rolldownOptions,
        input: ['index.html', 'phone.html'].map((page) => join(config.root, page)),
      },
    },
  });

/** Serves the built pages on a free port. */
export async function serveBuild() {
  const server = await preview({ ...config, preview: { port: 0 } });
  return { address: server.resolvedUrls.local[0], close: () => server.close() };
}
