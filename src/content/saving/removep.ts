/** Elements in which line breaks are text, and comments. */
const untouchedStart = /<(pre|script|style|textarea)\b|<!--/gi;

function asLines(text: string): string {
  const line = text.replace(/\s*\n\s*/g, ' ').replace(/ *<br *\/?> */g, '\n');
  return `\n\n${line.trim()}\n\n`;
}

function unwrap(html: string): string {
  const pieces = html.split('</p>');
  const last = pieces.pop()!;
  let text = '';
  for (const piece of pieces) {
    const start = piece.lastIndexOf('<p');
    text += piece.startsWith('<p>', start)
      ? piece.slice(0, start).trim() + asLines(piece.slice(start + 3))
      : `${piece}</p>`;
  }
  return `${text}${text ? last.trimStart() : last}`.replace(/\n{3,}/g, '\n\n');
}

/**
 * Turns plain paragraphs into text with blank lines between, the form in which classic content is
 * stored; the site makes the paragraphs again. A paragraph with attributes stays an element.
 */
export function removep(html: string): string {
  let text = '';
  let position = 0;
  untouchedStart.lastIndex = 0;
  for (let match = untouchedStart.exec(html); match; match = untouchedStart.exec(html)) {
    const end = html.indexOf(match[1] ? `</${match[1]}` : '-->', match.index);
    text += unwrap(html.slice(position, match.index));
    if (end < 0) return (text + html.slice(match.index)).trim();
    text += html.slice(match.index, end);
    position = end;
    untouchedStart.lastIndex = end;
  }
  return (text + unwrap(html.slice(position))).trim();
}
