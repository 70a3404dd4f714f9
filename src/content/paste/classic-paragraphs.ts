import { inlineTags, tagPattern, topLevelPieces } from './tags';

// `trim` would also take away no-break spaces, which are text. The look-behind makes the search
// begin once in a row of blanks; beginning at each of them would take forever in a long row.
const trimLines = (text: string) => text.replace(/^[ \t\r\n]+|(?<![ \t\r\n])[ \t\r\n]+$/g, '');
const lineFeedOrTag = new RegExp(`${tagPattern.source}|(?<![ \\t])[ \\t]*\\r?\\n\\s*`, 'gi');
const isLineBreak = (html: string) => /^<br\s*\/?>$/i.test(html);

function hasBlocks(html: string): boolean {
  for (const [, , name] of html.matchAll(tagPattern))
    if (name && !inlineTags.has(name.toLowerCase())) return true;
  return false;
}

/** The text of a paragraph without attributes or blocks, with a line feed for each line break. */
function plainParagraph(html: string): string | undefined {
  const inner = /^<p>([\s\S]*)<\/p\s*>$/i.exec(html)?.[1];
  if (!inner || hasBlocks(inner)) return undefined;
  const text = inner.replace(lineFeedOrTag, (part) => {
    if (isLineBreak(part)) return '\n';
    return part.startsWith('<') ? part : ' ';
  });
  return trimLines(text.replace(/(?<! ) *\n */g, '\n')) || undefined;
}

/**
 * Turns plain paragraphs into text with blank lines between them, the form in which classic content
 * is stored. Everything else stays as it is, and so does a text without such paragraphs.
 */
export function removep(html: string): string {
  const parts: string[] = [];
  let between = '';
  let found = false;
  const keep = () => {
    if (trimLines(between)) parts.push(trimLines(between));
    between = '';
  };
  for (const piece of topLevelPieces(html)) {
    const text = piece.tag === 'p' ? plainParagraph(piece.html) : undefined;
    if (text === undefined) {
      between += piece.html;
      continue;
    }
    keep();
    parts.push(text);
    found = true;
  }
  keep();
  return found ? parts.join('\n\n') : html;
}

function paragraph(text: string): string {
  const line = trimLines(text);
  const isComment = line.replace(/<!--[\s\S]*?(?:-->|$)\s*/g, '') === '';
  if (isComment || hasBlocks(line)) return line;
  return `<p>${line.replace(lineFeedOrTag, (part) => (part.startsWith('<') ? part : '<br>'))}</p>`;
}

/** Elements in which the site makes paragraphs, too. */
const wrappers = new Set(['article', 'aside', 'blockquote', 'center', 'div', 'section']);

/** An address on a line of its own: the site embeds what it leads to. */
const addressLine = /(?<=\n)[ \t]*(https?:\/\/[^\s<>"]+)[ \t]*(?=\r?\n|$)/g;
const splitAtBlankLines = (text: string) =>
  text.replace(addressLine, '\n$1\n').split(/\r?\n[ \t]*\r?\n\s*/);

/** Makes paragraphs of a text with blank lines between them: the reverse of `removep`. */
export function autop(html: string): string {
  const parts: string[] = [];
  let text = '';
  const close = () => {
    if (trimLines(text)) parts.push(paragraph(text));
    text = '';
  };
  for (const { html: piece, tag } of topLevelPieces(html, wrappers)) {
    if (tag === '!--' || (tag && inlineTags.has(tag))) text += piece;
    else if (tag) {
      close();
      parts.push(piece);
    } else
      for (const [index, part] of splitAtBlankLines(text ? piece : `\n${piece}`).entries()) {
        if (index) close();
        text += part;
      }
  }
  close();
  return parts.join('\n\n');
}
