import { pickBy } from 'es-toolkit';
import { type Block, createBlock, getBlockType, getBlockVariations } from '@/content';
import type { EmbedPreview } from '@/entities';
import { _x } from '@/platform';
import { getMergedAttributesWithPreview, QZ_EMBED_TYPE, removeAspectRatioClasses } from './preview';
import type { EmbedAttributes } from './saved-form';
import type { EmbedProviderVariation } from './variations';

const name = 'core/embed';

const getProviders = () => getBlockVariations(name) as readonly EmbedProviderVariation[];

export const getEmbedInfoByProvider = (
  providerNameSlug: string | undefined,
): EmbedProviderVariation | undefined =>
  getProviders().find((provider) => provider.name === providerNameSlug);

export const matchesPatterns = (url: string, patterns: readonly RegExp[] = []): boolean =>
  patterns.some((pattern) => pattern.test(url));

/** The provider that an address belongs to. */
export const findMoreSuitableBlock = (url: string): EmbedProviderVariation | undefined =>
  getProviders().find(({ patterns }) => matchesPatterns(url, patterns));

/**
 * An embed of the provider whose address this is; nothing when the block is that already. Pages of
 * the platform may have any address, so their embeds stay as they are.
 */
export function createUpgradedEmbedBlock({
  attributes = {},
}: {
  readonly attributes?: Partial<EmbedAttributes>;
}): Block | undefined {
  const { url, providerNameSlug, type, ...others } = attributes;
  if (!url || !getBlockType(name)) return undefined;
  if (providerNameSlug === 'corvana' || type === QZ_EMBED_TYPE) return undefined;
  const provider = findMoreSuitableBlock(url);
  if (!provider || provider.attributes.providerNameSlug === providerNameSlug) return undefined;
  return createBlock(name, { url, ...others, ...provider.attributes });
}

/**
 * What changes in an embed that gets another address: all that came from the former one is learnt anew. A
 * provider whose pages can't be told by their addresses stays if somebody has chosen it for a new embed.
 */
export function getAttributesForAddress(
  { url, className, providerNameSlug }: Partial<EmbedAttributes>,
  newUrl: string,
): Partial<EmbedAttributes> {
  const chosen = url ? undefined : getEmbedInfoByProvider(providerNameSlug);
  const provider = chosen && !chosen.patterns ? chosen : findMoreSuitableBlock(newUrl);
  return {
    url: newUrl || undefined,
    type: undefined,
    className: removeAspectRatioClasses(className) || undefined,
    providerNameSlug: undefined,
    responsive: false,
    previewable: true,
    ...provider?.attributes,
  };
}

/** Name and icon of a provider. One that isn't known by name has those of the block type. */
export function getProviderLook(providerNameSlug: string | undefined) {
  const provider = getEmbedInfoByProvider(providerNameSlug);
  const { title = _x('Embed', 'block title'), icon = 'embedContentIcon' } = provider ?? {};
  return { title, icon, isKnown: provider !== undefined };
}

/**
 * What a block takes over from the answer for its address: the provider, and how its page is shown. One
 * that has a type has done so before, and stays as it was stored.
 */
export function getLearnedAttributes(
  attributes: EmbedAttributes,
  preview: EmbedPreview,
  url = attributes.url,
): Partial<EmbedAttributes> {
  if (attributes.type) return {};
  const asked: EmbedAttributes = { ...attributes, url };
  const provided: EmbedAttributes = {
    ...asked,
    ...createUpgradedEmbedBlock({ attributes: asked })?.attributes,
  };
  const { title } = getProviderLook(provided.providerNameSlug);
  const learned = getMergedAttributesWithPreview(
    provided,
    preview,
    title,
    Boolean(provided.responsive),
  );
  return pickBy(learned, (value, name) => value !== attributes[name]);
}
