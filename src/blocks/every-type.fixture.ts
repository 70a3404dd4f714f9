import { installBlockSupports } from '@/styles';
import { coreBlocks } from './core-blocks';
import { initBlock, registerCoreBlocks } from './register-core-blocks';
import { pluginBlocks, registerPluginBlock } from './register-plugin-blocks';

/** Registers all types that posts may hold, also those that phones don't edit. */
export function registerEveryType(): void {
  installBlockSupports();
  registerCoreBlocks();
  for (const definition of Object.values(coreBlocks)) initBlock(definition);
  for (const definition of pluginBlocks) registerPluginBlock(definition);
}
