import { siteAddress } from './library';
import about from './posts/about.html?raw';
import everything from './posts/everything.html?raw';
import harbour from './posts/harbour.html?raw';
import path from './posts/path.html?raw';
import plugins from './posts/plugins.html?raw';
import soup from './posts/soup.html?raw';

export interface SitePost {
  readonly id: number;
  readonly type: 'post' | 'page';
  title: string;
  content: string;
  readonly featuredImageId?: number;
}

/** The files name the site's address as SITE. */
const content = (text: string) => text.trimEnd().replaceAll('SITE', siteAddress.slice(0, -1));

export const posts: readonly SitePost[] = [
  {
    id: 1,
    type: 'post',
    title: 'Three days along the harbour wall',
    content: content(harbour),
    featuredImageId: 11,
  },
  { id: 2, type: 'post', title: 'A soup for foggy afternoons', content: content(soup) },
  { id: 3, type: 'post', title: 'The upper path', content: content(path) },
  { id: 4, type: 'post', title: 'One of everything', content: content(everything) },
  { id: 5, type: 'page', title: 'About us', content: content(about) },
  { id: 6, type: 'post', title: '', content: '' },
  { id: 7, type: 'post', title: 'Plug-ins', content: content(plugins) },
];

const category = (id: number, name: string, count: number, parent = 0) => ({
  id,
  name,
  count,
  slug: name.toLowerCase(),
  parent,
  taxonomy: 'category',
  link: `${siteAddress}?cat=${id}`,
});

export const categories = [
  category(1, 'Walks', 2),
  category(2, 'Kitchen', 1),
  category(3, 'Weather', 14),
  category(4, 'Storms', 5, 3),
];

const taxonomy = (name: string, slug: string, path: string) => ({
  name,
  slug,
  show_cloud: true,
  rest_base: path,
  rest_namespace: 'qz/v2',
});

/** What the posts are sorted by. */
export const taxonomies = {
  category: taxonomy('Categories', 'category', 'categories'),
  post_tag: taxonomy('Tags', 'post_tag', 'tags'),
};

export const reusableBlocks = [
  {
    id: 31,
    type: 'qz_block',
    status: 'publish',
    slug: 'sign-off',
    title: { raw: 'Sign-off' },
    content: {
      raw: '<!-- qz:paragraph -->\n<p>Write to us. We answer when the tide is out.</p>\n<!-- /qz:paragraph -->',
    },
  },
];
