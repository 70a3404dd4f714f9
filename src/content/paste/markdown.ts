import MarkdownIt from 'markdown-it';

/**
 * People paste text, not Markdown: only what is surely meant as markup counts. Markup and character
 * references stay visible, and nothing that they wrote goes without a trace.
 */
const converter = new MarkdownIt({ html: false, breaks: true, maxNesting: 100 }).disable([
  'code',
  'entity',
  'escape',
  'html_block',
  'html_inline',
  'lheading',
  'reference',
]);

converter.renderer.rules.fence = (tokens, index) =>
  `<pre><code>${converter.utils.escapeHtml(tokens[index].content.replace(/\n$/, ''))}</code></pre>\n`;

/**
 * Text that is nested deeper than this is no list or quotation that anybody wrote. The converter
 * goes a little further, and leaves out the rest.
 */
const deepest = 40;

const paragraphs = (text: string) =>
  text
    .split(/\n\s*\n/)
    .map((part) => `<p>${converter.utils.escapeHtml(part.trim()).replace(/\n/g, '<br>')}</p>`)
    .join('\n');

export function markdownToHtml(text: string): string {
  const source = text
    .replace(/^\u2022(?=[ \t\u00a0])/gm, '*')
    // Code fenced on one line is meant as a block, which needs the fences on lines of their own.
    .replace(/^```([^`\n]+)```$/m, '```\n$1\n```');
  const tokens = converter.parse(source, {});
  return tokens.some(({ level }) => level > deepest)
    ? paragraphs(text)
    : converter.renderer.render(tokens, converter.options, {});
}
