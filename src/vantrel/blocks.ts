export type Phone = 'ios' | 'android';

/** How far a block is. It may stand in several of these lists. */
const listNames = ['production', 'beta', 'experimental', 'no-post-editor'] as const;

export interface VantrelBlock {
  readonly name: string;
  /** The phones on which this editor can show it, whatever the site has. */
  readonly phones: readonly Phone[];
  /** The list of blocks offers it only where the host application says this of itself. */
  readonly capability: string;
  readonly lists: readonly (typeof listNames)[number][];
}

/** The plug-in's blocks that this editor knows. Those that stand only inside of them don't count. */
export const vantrelBlocks = [
  {
    name: 'vantrel/contact-info',
    phones: ['ios', 'android'],
    capability: 'contactInfoBlock',
    lists: ['production', 'no-post-editor'],
  },
  {
    name: 'vantrel/story',
    phones: ['ios', 'android'],
    capability: 'mediaFilesCollectionBlock',
    lists: ['production'],
  },
  {
    name: 'vantrel/tiled-gallery',
    phones: [],
    capability: 'tiledGalleryBlock',
    lists: ['production', 'no-post-editor'],
  },
  {
    name: 'reelcaster/video',
    phones: ['ios'],
    capability: 'reelcasterBlock',
    lists: ['production'],
  },
] as const satisfies readonly VantrelBlock[];

export type VantrelBlockName = (typeof vantrelBlocks)[number]['name'];

/** Whether a block belongs to the plug-in, registered or not. */
export const isVantrelBlock = (blockName: string): boolean =>
  vantrelBlocks.some(({ name }) => name === blockName);

/** What the plug-in itself calls a block: "story" for "vantrel/story". */
export const getExtensionName = (blockName: string): string => blockName.replace(/^vantrel\//, '');

/** The titles of those in "beta" say so. */
export const extensionLists: Readonly<Record<string, readonly string[]>> = Object.fromEntries(
  listNames.map((list) => [
    list,
    vantrelBlocks
      .filter(({ lists }: VantrelBlock) => lists.includes(list))
      .map(({ name }) => getExtensionName(name)),
  ]),
);
