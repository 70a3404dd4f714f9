import {
  type BlockDefinition,
  type BlockType,
  getCategories,
  registerBlockCollection,
  registerBlockType,
  setCategories,
  unregisterBlockType,
} from '@/content';
import { __ } from '@/platform';
import { extensionLists, getHostAppNamespace, getVantrelExtensionAvailability } from '@/vantrel';
import type { BlockViews } from './register-core-blocks';

/** A block type of a plug-in, and the types that stand only inside such blocks. */
type Family = readonly [type: BlockDefinition, ...children: BlockDefinition[]];

/** The types that the Vantrel plug-in brings, in the order in which it registers them. */
const vantrelFamilies: readonly Family[] = [];

/**
 * Registers a type of a plug-in. Unlike the core's, these definitions translate their texts
 * themselves, by getters: the plug-ins' catalogues know them under other contexts. So the getters
 * are handed on, not what they give now.
 */
function registerPluginType({ name, metadata, settings }: BlockDefinition, views: BlockViews) {
  const type = Object.defineProperties(
    { edit: views[name] },
    Object.getOwnPropertyDescriptors(settings),
  );
  return registerBlockType(metadata, type);
}

const withBetaMark = (type: BlockDefinition): BlockDefinition => ({
  ...type,
  settings: Object.defineProperty({ ...type.settings }, 'title', {
    get: () => `${type.settings.title} (beta)`,
    enumerable: true,
  }),
});

/**
 * Registers a block where the plug-in has it, else takes away what the post of another site had.
 * Children come along, whatever becomes of their parent.
 */
export function registerVantrelBlock(
  [type, ...children]: Family,
  views: BlockViews,
): BlockType | false | undefined {
  const extension = type.name.replace(/^vantrel\//, '');
  if (!getVantrelExtensionAvailability(extension).available) {
    removeFamily([type, ...children]);
    return false;
  }
  const isBeta = extensionLists.beta.includes(extension);
  const registered = registerPluginType(isBeta ? withBetaMark(type) : type, views);
  for (const child of children) registerPluginType(child, views);
  return registered;
}

const removeFamily = (family: Family): void => {
  for (const { name } of family) unregisterBlockType(name);
};

const ownCategories = ['earn', 'grow'];

/** Adds the groups under which the plug-in's blocks are offered; they stand last. */
const addCategories = (): void =>
  setCategories([
    ...getCategories().filter(({ slug }) => !ownCategories.includes(slug)),
    { slug: 'earn', title: __('Earn', 'vantrel'), icon: 'VantrelLogo' },
    { slug: 'grow', title: __('Grow', 'vantrel'), icon: 'VantrelLogo' },
  ]);

/** Offers what the site's Vantrel plug-in adds. To be called at every start: a site may have less. */
export function registerVantrelBlocks(views: BlockViews): void {
  if (getHostAppNamespace() === 'Corvana') {
    const title = __('Vantrel powered', 'vantrel');
    registerBlockCollection('vantrel', { title, icon: 'VantrelLogo' });
  }
  addCategories();
  // A type that can't be registered must not keep the others away.
  for (const family of vantrelFamilies)
    try {
      registerVantrelBlock(family, views);
    } catch (error) {
      console.error(`The block ${family[0].name} can't be offered.`, error);
    }
}

/** Takes the plug-in's blocks away, at a start whose site hasn't got it. */
export const removeVantrelBlocks = (): void => vantrelFamilies.forEach(removeFamily);
