import equal from 'fast-deep-equal';
import { _x, defaultI18n, dispatch, select } from '@/platform';
import {
  BLOCK_ICON_DEFAULT,
  type BlockMetadata,
  type BlockSettings,
  type BlockStyle,
  type BlockType,
} from '../blocks/block-type';
import { blocksStore } from './store';

const namePattern = /^[a-z][a-z0-9-]*\/[a-z][a-z0-9-]*$/;

type Definition = Record<string, unknown>;

/** The metadata of block types by name. It stays when a type is unregistered. */
export const serverSideBlockDefinitions: Record<string, Definition> = {};

const camelCase = (key: string) =>
  key.replace(/(?<=[a-z\d])[_-]+([a-z\d])/gi, (_, next: string) => next.toUpperCase());

/**
 * Adds metadata from the site. What is known of a name stays; only three fields that are missing
 * are filled in.
 */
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
  if (select(blocksStore).getBlockType(name)) return undefined;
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
  dispatch(blocksStore).__experimentalRegisterBlockType(type);
  followLanguage(type, read);
  return select(blocksStore).getBlockType(name);
}

/** Removes a type, and gives it. */
export function unregisterBlockType(name: string): BlockType | undefined {
  const type = select(blocksStore).getBlockType(name);
  if (type) dispatch(blocksStore).removeBlockTypes(name);
  return type;
}

/** What a block type takes over from its metadata; everything else stays behind. */
const metadataKeys = new Set([
  'apiVersion',
  'title',
  'category',
  'parent',
  'ancestor',
  'icon',
  'description',
  'keywords',
  'attributes',
  'providesContext',
  'usesContext',
  'selectors',
  'supports',
  'styles',
  'example',
  'variations',
]);

/** The context in which a text is translated, or those of the texts in a list or record. */
type TextSchema = string | readonly [TextSchema] | { readonly [key: string]: TextSchema };

const textSchema: Readonly<Record<string, TextSchema>> = {
  title: 'block title',
  description: 'block description',
  keywords: ['block keyword'],
  styles: [{ label: 'block style label' }],
};

function translate(schema: TextSchema, value: unknown, domain: string): unknown {
  if (typeof schema === 'string')
    return typeof value === 'string' ? _x(value, schema, domain) : value;
  if (Array.isArray(schema))
    return Array.isArray(value) ? value.map((item) => translate(schema[0], item, domain)) : value;
  if (!value || typeof value !== 'object') return value;
  const schemas = schema as Record<string, TextSchema>;
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [
      key,
      schemas[key] ? translate(schemas[key], item, domain) : item,
    ]),
  );
}

/** The settings in a type's metadata. Texts are translated whenever somebody reads them. */
function settingsFromMetadata(metadata: BlockMetadata): Record<string, unknown> {
  const { textdomain } = metadata;
  const fields = Object.entries(Object.getOwnPropertyDescriptors(metadata));
  // With their getters: plug-ins' types translate their texts themselves.
  const settings: Record<string, unknown> = Object.defineProperties(
    {},
    Object.fromEntries(fields.filter(([key]) => metadataKeys.has(key))),
  );
  for (const [key, schema] of Object.entries(textSchema)) {
    const value = settings[key];
    if (!textdomain || !value) continue;
    const get = () => translate(schema, value, textdomain);
    Object.defineProperty(settings, key, { get, enumerable: true });
  }
  return settings;
}

const textFields = ['title', 'description', 'keywords', 'styles'] as const;
type Texts = Partial<Pick<BlockType, (typeof textFields)[number]>>;

interface Registration {
  /** The texts that the type was registered with, before any filter changed them. */
  readonly texts: Texts;
  /** Reads the texts in the present language. */
  readonly read: () => Texts;
}

const registrations = new Map<string, Registration>();

/** Has the type's texts read again whenever the language changes. */
const followLanguage = (type: BlockType, read: () => Texts): void =>
  void registrations.set(type.name, { texts: type, read });

// Types are registered once, but a later post may be opened in another language. Their records are
// replaced then, not changed: selectors remember their answers by them.
defaultI18n.subscribe(() => {
  const renewed: Record<string, BlockType> = {};
  const styles = new Map<BlockStyle, BlockStyle>();
  for (const type of select(blocksStore).getBlockTypes()) {
    const registration = registrations.get(type.name);
    if (!registration) continue;
    const texts = registration.read();
    // A text that a filter has replaced stays.
    const changed = textFields.filter(
      (field) =>
        field in texts &&
        type[field] === registration.texts[field] &&
        !equal(texts[field], registration.texts[field]),
    );
    if (changed.length === 0) continue;
    if (changed.includes('styles'))
      for (const [index, style] of texts.styles!.entries())
        styles.set(registration.texts.styles![index], style);
    const kept = Object.fromEntries(changed.map((field) => [field, texts[field]]));
    renewed[type.name] = { ...type, ...kept };
    registrations.set(type.name, { ...registration, texts: { ...registration.texts, ...kept } });
  }
  if (Object.keys(renewed).length > 0) dispatch(blocksStore).replaceTexts(renewed, styles);
});
