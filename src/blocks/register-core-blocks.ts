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
import { transformationCategory } from './transformation-categories';

/** The edit views by block name. A type without one still reads and writes its content. */
export type BlockViews = Readonly<Record<string, BlockSettings['edit']>>;

/** Registers one type of the core set. */
export function initBlock(
  definition: BlockDefinition | undefined,
  edit?: BlockSettings['edit'],
): BlockType | undefined {
  if (!definition) return undefined;
  const { name, metadata, settings } = definition;
  const { supports } = metadata;
  // Only buttons offer gradients on the phone. Those that others have stay: see the color support.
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

/** Each social service is a type of its own, so that the inserter of social icons lists them all. */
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

/**
 * Registers the core set. The block supports have to be installed before. A second call changes
 * nothing.
 */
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
