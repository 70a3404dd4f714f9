import { expect } from 'vitest';
import { phones, test } from '../testing';

const shown = `<!-- qz:preformatted -->
<pre class="qz-block-preformatted">a  b</pre>
<!-- /qz:preformatted -->

<!-- qz:verse {"textAlign":"center"} -->
<pre class="qz-block-verse has-text-align-center">	verse</pre>
<!-- /qz:verse -->

<!-- qz:pullquote -->
<figure class="qz-block-pullquote"><blockquote><p>quote</p><cite>Me</cite></blockquote></figure>
<!-- /qz:pullquote -->

<!-- qz:shortcode -->
[gallery ids="1,2" x='a']
<!-- /qz:shortcode -->

<!-- qz:more -->
<!--more-->
<!-- /qz:more -->`;

test.for(phones)(
  'blanks, signs and line breaks stay as they were typed on %s',
  async (phone, { open }) => {
    const page = await open(phone);
    await page.evaluate((initialData) => host.start({ initialData }), shown);
    const content = () => page.evaluate(() => host.content());
    expect(await content()).toMatchObject({ html: shown, changed: false });

    for (const text of ['a  b', 'verse', 'quote', '[gallery']) {
      await page.getByText(text).click();
      await page.keyboard.press('End');
      await page.keyboard.type('  <&');
      await page.keyboard.press('Enter');
      await page.keyboard.type('\ty');
    }
    const typed = (text: string) => `${text}  &lt;&amp;<br>\ty`;
    expect((await content()).html).toBe(
      shown
        .replace('a  b', typed)
        .replace('\tverse', typed)
        .replace('>quote', typed)
        .replace("'a']", (text) => `${text}  <&\n\ty`),
    );
  },
);
