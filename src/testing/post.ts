/** A block as posts keep it: `block('list', '<ul>…</ul>', { ordered: true })`, `block('more')`. */
export function block(name: string, html = '', attributes?: object): string {
  const opening = `<!-- qz:${name} ${attributes ? `${JSON.stringify(attributes)} ` : ''}`;
  return html ? `${opening}-->\n${html}\n<!-- /qz:${name} -->` : `${opening}/-->`;
}

export const post = (...blocks: readonly string[]): string => blocks.join('\n\n');

export const p = (text = ''): string => block('paragraph', `<p>${text}</p>`);

export const heading = (text: string): string =>
  block('heading', `<h2 class="qz-block-heading">${text}</h2>`);

export const list = (...items: readonly string[]): string =>
  block('list', `<ul>${post(...items.map((text) => block('list-item', `<li>${text}</li>`)))}</ul>`);
