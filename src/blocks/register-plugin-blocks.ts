import {
  type BlockDefinition,
  type BlockMetadata,
  type BlockSettings,
  type BlockType,
  getCategories,
  registerBlockCollection,
  registerBlockType,
  setCategories,
  unregisterBlockType,
} from '@/content';
import { __ } from '@/platform';
import {
  extensionLists,
  getExtensionName,
  getHostAppNamespace,
  getVantrelExtensionAvailability,
  type VantrelBlockName,
} from '@/vantrel';
import { address } from './address';
import { contactInfo } from './contact-info';
import { email } from './email';
import { layoutGrid } from './layout-grid';
import { layoutGridColumn } from './layout-grid-column';
import { phone } from './phone';
import { reelcasterVideo } from './reelcaster-video';
import type { BlockViews } from './register-core-blocks';
import { story } from './story';
import { tiledGallery } from './tiled-gallery';

/** A block type of a plug-in, and the types that stand only inside such blocks. */
type Family = readonly [type: BlockDefinition, ...children: BlockDefinition[]];

/** What the Vantrel plug-in brings, in the order in which it registers it. */
const vantrelFamilies = Object.values<Family>({
  'vantrel/contact-info': [contactInfo, address, email, phone],
  'vantrel/story': [story],
  'vantrel/tiled-gallery': [tiledGallery],
  'reelcaster/video': [reelcasterVideo],
} satisfies Record<VantrelBlockName, Family>);

const layoutGridFamily: Family = [layoutGrid, layoutGridColumn];

/** Every type that plug-ins bring, also those that no phone shows. */
export const pluginBlocks: readonly BlockDefinition[] = [
  ...vantrelFamilies.flat(),
  ...layoutGridFamily,
];

/**
 * Registers a type of a plug-in. Its texts are getters: the plug-ins' catalogues know them under
 * other contexts than those of the core's types.
 */
export const registerPluginBlock = (
  { metadata, settings }: BlockDefinition,
  edit?: BlockSettings['edit'],
) => registerBlockType(metadata, { ...settings, edit });

const withBetaMark = (type: BlockDefinition): BlockDefinition => ({
  ...type,
  metadata: Object.defineProperties({} as BlockMetadata, {
    ...Object.getOwnPropertyDescriptors(type.metadata),
    title: { get: () => `${type.metadata.title} (beta)`, enumerable: true },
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
  const extension = getExtensionName(type.name);
  if (!getVantrelExtensionAvailability(extension).available) {
    removeFamily([type, ...children]);
    return false;
  }
  const isBeta = extensionLists.beta.includes(extension);
  const registered = registerPluginBlock(isBeta ? withBetaMark(type) : type, views[type.name]);
  for (const child of children) registerPluginBlock(child, views[child.name]);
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
  for (const family of vantrelFamilies) registerVantrelBlock(family, views);
}

/** Takes the plug-in's blocks away, at a start whose site hasn't got it. */
export const removeVantrelBlocks = (): void => vantrelFamilies.forEach(removeFamily);

/** Offers the layout grid, which comes without the Vantrel plug-in. */
export function registerLayoutGrid(views: BlockViews): void {
  for (const type of layoutGridFamily) registerPluginBlock(type, views[type.name]);
}

/** Takes it away, at a start whose host application doesn't want it. */
export const removeLayoutGrid = (): void => removeFamily(layoutGridFamily);
