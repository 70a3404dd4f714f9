import { hasBlockSupport } from '@/content';
import { getLayoutClasses } from '@/styles';
import { useGlobalStylesOutputWithConfig } from '@/styles/sheet';
import { layouts, siteTheme } from './theme';

const blockComment = /^ qz:(\S+) (\{.*\} )?$/s;

function comments(root: Node): readonly Comment[] {
  const walker = document.createTreeWalker(root, NodeFilter.SHOW_COMMENT);
  const found: Comment[] = [];
  while (walker.nextNode()) found.push(walker.currentNode as Comment);
  return found;
}

/** What a block's comment says of it; somebody may have written it by hand. */
function readAttributes(json: string): object {
  try {
    return JSON.parse(json);
  } catch {
    return {};
  }
}

/** Marks the elements that hold other blocks: saved posts leave that to the site. */
function addLayoutClasses(html: string): string {
  // Without the tag, a comment at the beginning would stand outside the body.
  const { body } = new DOMParser().parseFromString(`<body>${html}`, 'text/html');
  for (const comment of comments(body)) {
    const [, name, attributes = '{}'] = blockComment.exec(comment.data) ?? [];
    const blockName = `core/${name}`;
    const [inner] = comment.nextElementSibling ? comments(comment.nextElementSibling) : [];
    if (!inner || !hasBlockSupport(blockName, '__experimentalLayout')) continue;
    inner.parentElement?.classList.add(
      ...getLayoutClasses(blockName, readAttributes(attributes), { definitions: layouts }),
    );
  }
  return body.innerHTML;
}

/** A post as a page of the site. */
export function useSitePage(post: string): string {
  const [sheets = []] = useGlobalStylesOutputWithConfig(siteTheme);
  const parts = sheets.map((sheet) =>
    'css' in sheet ? `<style>${sheet.css}</style>` : sheet.assets.join(''),
  );
  return `<!doctype html><meta name="viewport" content="width=device-width">${parts.join('')}
    <main class="qz-site-blocks is-layout-constrained">${addLayoutClasses(post)}</main>`;
}
