import { dispatch, select } from '@/platform';
import type { BlockMetadata, BlockSettings, BlockType } from '../blocks/block-type';
import { BLOCK_ICON_DEFAULT } from '../blocks/icon';
import { followLanguage } from './language';
import { settingsFromMetadata } from './metadata';
import { store } from './store';

const namePattern = /^[a-z][a-z0-9-]*\/[a-z][a-z0-9-]*$/;

type Definition = Record<string, unknown>;

/** What metadata has said about each name so far; outlives the registered type. */
export const serverSideBlockDefinitions: Record<string, Definition> = {};

const camelCase = (key: string) =>
  key.replace(/(?<=[a-z\d])[_-]+([a-z\d])/gi, (_, next: string) => next.toUpperCase());

/** The first definition of a name stays; a later one only fills in three fields that it lacked. */
export function unstable__bootstrapServerSideBlockDefinitions(
  definitions: Readonly<Record<string, Readonly<Definition>>>,
): void {
  for (const [name, definition] of Object.entries(definitions)) {
    const known = serverSideBlockDefinitions[name];
    if (!known) {
      const fields = Object.entries(Object.getOwnPropertyDescriptors(definition))
        .filter(([key]) => definition[key] !== undefined && definition[key] !== null)
        .map(([key, field]) => [camelCase(key), field]);
      serverSideBlockDefinitions[name] = Object.defineProperties({}, Object.fromEntries(fields));
      continue;
    }
    for (const key of ['apiVersion', 'ancestor', 'selectors'])
      if (known[key] === undefined && definition[key]) known[key] = definition[key];
  }
}

const given = (settings: object) =>
  Object.fromEntries(Object.entries(settings).filter(([, value]) => value !== undefined));

/**
 * Makes a kind of block known. A malformed name and a name that is taken are refused silently.
 */
export function registerBlockType(
  nameOrMetadata: string | BlockMetadata,
  settings: BlockSettings = {},
): BlockType | undefined {
  const metadata =
    nameOrMetadata && typeof nameOrMetadata === 'object' ? nameOrMetadata : undefined;
  const name: unknown = metadata ? metadata.name : nameOrMetadata;
  if (typeof name !== 'string' || !namePattern.test(name)) return undefined;
  if (select(store).getBlockType(name)) return undefined;
  if (metadata)
    unstable__bootstrapServerSideBlockDefinitions({ [name]: settingsFromMetadata(metadata) });

  const read = () => ({ ...serverSideBlockDefinitions[name], ...given(settings) });
  const type = {
    name,
    icon: BLOCK_ICON_DEFAULT,
    keywords: [],
    attributes: {},
    providesContext: {},
    usesContext: [],
    selectors: {},
    supports: {},
    styles: [],
    variations: [],
    save: () => null,
    ...read(),
  } as unknown as BlockType;
  dispatch(store).__experimentalRegisterBlockType(type);
  followLanguage(type, read);
  return select(store).getBlockType(name);
}

/** Gives the removed type. */
export function unregisterBlockType(name: string): BlockType | undefined {
  const type = select(store).getBlockType(name);
  if (type) dispatch(store).removeBlockTypes(name);
  return type;
}
