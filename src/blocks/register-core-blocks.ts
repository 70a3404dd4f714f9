import {
  type BlockDefinition,
  type BlockSettings,
  type BlockType,
  hasBlockSupport,
  registerBlockType,
  setDefaultBlockName,
  setFreeformContentHandlerName,
  setGroupingBlockName,
  setUnregisteredTypeHandlerName,
} from '@/content';
import { addFilter } from '@/platform';
import { coreBlocks, editableBlockNames } from './core-blocks';

/** Groups of types: the phone offers to turn a block into others of its own group. */
const transformationCategories = {
  richText: [
    'core/paragraph',
    'core/heading',
    'core/list',
    'core/list-item',
    'core/quote',
    'core/pullquote',
    'core/preformatted',
    'core/verse',
    'core/shortcode',
    'core/code',
  ],
  media: [
    'core/image',
    'core/video',
    'core/gallery',
    'core/cover',
    'core/file',
    'core/audio',
    'core/media-text',
    'core/embed',
  ],
  grouped: ['core/columns', 'core/group', 'core/text-columns'],
  other: [
    'core/more',
    'core/nextpage',
    'core/separator',
    'core/spacer',
    'core/latest-posts',
    'core/buttons',
  ],
} as const;

const transformationCategory = (blockName: string): readonly string[] =>
  Object.values<readonly string[]>(transformationCategories).find((names) =>
    names.includes(blockName),
  ) ?? [];

/**
 * The views by block name. Blocks of a type without one can be read and written, but not edited.
 */
export type BlockViews = Readonly<Record<string, BlockSettings['edit']>>;

/** Registers one type of the core set. */
export function initBlock(
  definition: BlockDefinition | undefined,
  edit?: BlockSettings['edit'],
): BlockType | undefined {
  if (!definition) return undefined;
  const { name, metadata, settings } = definition;
  const { supports } = metadata;
  // On the phone only buttons offer gradients. Other types declare them as `false`, which keeps the
  // stored ones.
  const isNarrowed = name !== 'core/button' && supports?.color?.gradients;
  const narrowed = isNarrowed && { ...supports, color: { ...supports.color, gradients: false } };
  return registerBlockType(narrowed ? { ...metadata, supports: narrowed } : metadata, {
    ...settings,
    edit,
  });
}

const onlyInside = new Set(['core/freeform', 'core/social-link']);

const hideFromInserter = (type: BlockType, name: string): BlockType =>
  onlyInside.has(name) && hasBlockSupport(type, 'inserter', true)
    ? { ...type, supports: { ...type.supports, inserter: false } }
    : type;

const addMobileTransforms = (type: BlockType, name: string): BlockType =>
  type.transforms && !type.transforms.supportedMobileTransforms
    ? {
        ...type,
        transforms: { ...type.transforms, supportedMobileTransforms: transformationCategory(name) },
      }
    : type;

/**
 * Registers each service as a block type of its own, as the inserter of social icons offers them.
 */
function registerSocialServices(
  link: BlockDefinition | undefined,
  edit: BlockSettings['edit'],
): void {
  const services = [...(link?.settings.variations ?? [])];
  services.sort((a, b) => a.title!.localeCompare(b.title!));
  for (const service of services)
    registerBlockType(
      { ...link!.metadata, name: `core/social-link-${service.name}` },
      {
        ...link!.settings,
        edit,
        icon: service.icon,
        get title() {
          return service.title;
        },
        variations: [],
      },
    );
}

/** Registers the core set. Install the block supports first. A second call changes nothing. */
export function registerCoreBlocks(views: BlockViews = {}): void {
  const hook = 'blocks.registerBlockType';
  addFilter(hook, 'core/mobile-editor', hideFromInserter);
  addFilter(hook, 'core/mobile-editor', addMobileTransforms);
  for (const name of editableBlockNames) initBlock(coreBlocks[name], views[name]);
  registerSocialServices(coreBlocks['core/social-link'], views['core/social-link']);
  setDefaultBlockName('core/paragraph');
  setFreeformContentHandlerName('core/freeform');
  setUnregisteredTypeHandlerName('core/missing');
  setGroupingBlockName('core/group');
}
