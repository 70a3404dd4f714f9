/**
 * Name of the element that stands for something that becomes a block of its own; `data-block` has
 * the block's type.
 */
export const markerTag = 'qz-block';

const words = (text: string) => new Set(text.split(' '));

/** Elements that stand within a line of text. */
export const inlineTags = words(
  'a abbr acronym b bdi bdo big br cite code data del dfn em font i img ins kbd mark q rb rp rt ruby s samp small span strike strong sub sup time tt u var wbr',
);

/** Elements that begin a line of their own. Pictures do, too: a post has them outside its text. */
export const blockTags = new Set(
  [
    'address article aside audio blockquote body caption center dd details dialog dir div dl dt',
    'fieldset figcaption figure footer form h1 h2 h3 h4 h5 h6 header hgroup hr iframe img legend li',
    'listing main menu nav ol optgroup option p pre search section summary table tbody td tfoot th',
    `thead tr ul video xmp ${markerTag}`,
  ].flatMap((tags) => tags.split(' ')),
);

const voidTags = words('area base br col embed hr img input link meta param source track wbr');

/**
 * Finds comments and tags in an HTML text; the groups are the slash of an end tag and the name. A
 * comment, tag or quotation mark that nobody closes reaches to the end of the text, as in a
 * browser. So a match never fails half-way, and any text is read in a time in proportion to it.
 * Phones do that only without `[\s\S]*?`, for which they look through all the rest of the text.
 */
export const tagPattern =
  /<!--(?:-?>|(?:[^-]+|-(?!-!?>))*(?:--!?>)?)|<(?:[!?]|\/[^a-z>])[^>]*>?|<(\/?)([a-z][^\s/>]*)(?:[^>=]+|=\s*(?:"[^"]*"?|'[^']*'?)?)*>?/gi;

interface TopLevelPiece {
  readonly html: string;
  /**
   * The element's name in lower case, "!--" for a comment; absent for the text between the
   * elements.
   */
  readonly tag?: string;
}

const noTags: ReadonlySet<string> = new Set();

/**
 * Cuts HTML into its outermost elements and what is between them, unchanged. The tags of `wrappers`
 * become pieces of their own, so that the elements inside of them count as outermost.
 */
export function topLevelPieces(html: string, wrappers = noTags): TopLevelPiece[] {
  const pieces: TopLevelPiece[] = [];
  let end = 0;
  const close = (tag: string, start: number, next: number) => {
    if (start > end) pieces.push({ html: html.slice(end, start) });
    pieces.push({ html: html.slice(start, next), tag });
    end = next;
  };
  let open: { tag: string; start: number; depth: number } | undefined;
  for (const { 0: text, 1: slash, 2: name, index } of html.matchAll(tagPattern)) {
    const tag = name?.toLowerCase() ?? '!--';
    const next = index + text.length;
    if (open?.tag === 'p' && wrappers.has(tag)) {
      // Nobody has to close a paragraph.
      close('p', open.start, index);
      open = undefined;
    }
    if (open) {
      if (tag !== open.tag) continue;
      open.depth += slash ? -1 : 1;
      if (open.depth > 0) continue;
      close(tag, open.start, next);
      open = undefined;
    } else if (tag === '!--' || voidTags.has(tag) || wrappers.has(tag)) close(tag, index, next);
    else if (!slash) open = { tag, start: index, depth: 1 };
  }
  if (end < html.length) pieces.push({ html: html.slice(end) });
  return pieces;
}
