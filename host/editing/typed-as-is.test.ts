/*
 * One post holds several blocks that keep text in different ways, and the same keys are typed at
 * the end of four of them. The post must first load unchanged, and afterwards differ by nothing
 * but those keys.
 */
import { expect } from 'vitest';
import { block, phones, post, test } from '../testing';

const shown = post(
  block('preformatted', '<pre class="qz-block-preformatted">a  b</pre>'),
  block('verse', '<pre class="qz-block-verse has-text-align-center">\tverse</pre>', {
    textAlign: 'center',
  }),
  block(
    'pullquote',
    '<figure class="qz-block-pullquote"><blockquote><p>quote</p><cite>Me</cite></blockquote></figure>',
  ),
  block('shortcode', `[gallery ids="1,2" x='a']`),
  block('more', '<!--more-->'),
);

test.for(phones)(
  'blanks, signs and line breaks stay as they were typed on %s',
  async (phone, { open }) => {
    const { page, content, html } = await open(phone, shown);
    expect(await content()).toMatchObject({ html: shown, changed: false });

    for (const text of ['a  b', 'verse', 'quote', '[gallery']) {
      await page.getByText(text).click();
      await page.keyboard.press('End');
      await page.keyboard.type('  <&');
      await page.keyboard.press('Enter');
      await page.keyboard.type('\ty');
    }
    // Rich text escapes the signs and breaks with a tag, whereas the shortcode below keeps them
    // raw with a real line break. Searching for `>quote` avoids the class name that also ends in
    // "quote".
    const typed = (text: string) => `${text}  &lt;&amp;<br>\ty`;
    expect(await html()).toBe(
      shown
        .replace('a  b', typed)
        .replace('\tverse', typed)
        .replace('>quote', typed)
        .replace("'a']", (text) => `${text}  <&\n\ty`),
    );
  },
);
