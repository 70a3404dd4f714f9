/*
 * Declares the block that lists recent posts, and brings older posts up to date. One attribute
 * schema serves the metadata, the attributes' type and the deprecated form. That form differs only
 * in its categories, once a single id written as text and now an array of records, so a check of
 * the value finds it and a migration rewrites it.
 */
import type { AttributeSchema, AttributesOf, BlockDefinition, BlockMetadata } from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

/**
 * Constant, so that the enum of featuredImageAlign gives a type of three words instead of any
 * string. The edit settings build on that type.
 */
const attributes = {
  // Records with an `id` each. Older posts have a text, which stays when it is no id.
  categories: { type: ['array', 'string'], items: { type: 'object' } },
  selectedAuthor: { type: 'number' },
  postsToShow: { type: 'number', default: 5 },
  displayPostContent: { type: 'boolean', default: false },
  // The words "excerpt" or "full_post".
  displayPostContentRadio: { type: 'string', default: 'excerpt' },
  // The length in words.
  excerptLength: { type: 'number', default: 55 },
  displayAuthor: { type: 'boolean', default: false },
  displayPostDate: { type: 'boolean', default: false },
  postLayout: { type: 'string', default: 'list' },
  columns: { type: 'number', default: 3 },
  order: { type: 'string', default: 'desc' },
  orderBy: { type: 'string', default: 'date' },
  displayFeaturedImage: { type: 'boolean', default: false },
  featuredImageAlign: { type: 'string', enum: ['left', 'center', 'right'] },
  featuredImageSizeSlug: { type: 'string', default: 'thumbnail' },
  featuredImageSizeWidth: { type: 'number', default: null },
  featuredImageSizeHeight: { type: 'number', default: null },
  addLinkToFeaturedImage: { type: 'boolean', default: false },
} as const satisfies AttributeSchema;

const metadata = {
  apiVersion: 2,
  name: 'core/latest-posts',
  title: 'Latest Posts',
  category: 'widgets',
  description: 'Display a list of your most recent posts.',
  keywords: ['recent posts'],
  textdomain: 'default',
  attributes,
  supports: {
    align: true,
    anchor: true,
    html: false,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true, link: true },
    },
    spacing: { margin: true, padding: true },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
  },
  example: {},
} satisfies BlockMetadata;

export type LatestPostsAttributes = AttributesOf<typeof attributes> & SupportAttributes;

/** Whether a text is the id of the one category that could be chosen once. */
const isCategoryId = (categories: unknown): categories is string =>
  typeof categories === 'string' && /^\s*\d+\s*$/.test(categories);

/**
 * An example of the way through: categories "7" passes isCategoryId and becomes [{ id: 7 }].
 * Spaces around the digits do no harm, as Number ignores them, too. A text such as "7,8" or an
 * empty one doesn't match and isn't migrated.
 */
export const latestPosts: BlockDefinition<LatestPostsAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'postList',
    deprecated: [
      {
        attributes,
        supports: metadata.supports,
        // The older form had no markup of its own either.
        save: () => null,
        // Schema and supports are the same as the current ones, so only the value of the
        // categories tells an older block apart.
        isEligible: ({ categories }) => isCategoryId(categories),
        // All other attributes pass through unchanged.
        migrate: ({ categories, ...others }) => ({
          ...others,
          categories: [{ id: Number(categories) }],
        }),
      },
    ],
  },
};
