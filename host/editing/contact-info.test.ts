/*
 * Fills in contact details, saves them as links and loads them again, using one markup string as
 * both the expected result and the input. The block and its parts depend on a capability, which is
 * handed over whenever a post is opened or started. The first test types its way through the
 * fields, the second looks at which blocks are offered where, and the third adds styles to the
 * same string and reads the look of a field.
 */
import { expect } from 'vitest';
import { phones, test } from '../testing';
import { addBlock } from '../testing/add-block';

const details = `<!-- qz:vantrel/contact-info -->
<div class="qz-block-vantrel-contact-info"><!-- qz:vantrel/email {"email":"a@b.co, c@d.org"} -->
<div class="qz-block-vantrel-email"><a href="mailto:a@b.co,">a@b.co</a>, <a href="mailto:c@d.org">c@d.org</a></div>
<!-- /qz:vantrel/email -->

<!-- qz:vantrel/phone {"phone":"Office +1 555 010"} -->
<div class="qz-block-vantrel-phone"><span class="phone-prefix">Office </span><a href="tel:+1555010">+1 555 010</a></div>
<!-- /qz:vantrel/phone -->

<!-- qz:vantrel/address {"address":"1 \\u003cb\\u003eMain\\u003c/b\\u003e St","addressLine2":"Floor 2","linkToGoogleMaps":true} -->
<div class="qz-block-vantrel-address"><a href="https://www.google.com/maps/search/1+&lt;b&gt;Main&lt;/b&gt; St,Floor 2," target="_blank" rel="noopener noreferrer" title="Open address in Google Maps"><div class="vantrel-address__address vantrel-address__address1">1 &lt;b&gt;Main&lt;/b&gt; St</div><div class="vantrel-address__address vantrel-address__address2">Floor 2</div></a></div>
<!-- /qz:vantrel/address --></div>
<!-- /qz:vantrel/contact-info -->`;

test.for(phones)(
  'contact details are fields, and links once saved, on %s',
  async (phone, { open }) => {
    const capabilities = { contactInfoBlock: true };
    const editor = await open(phone, '', { capabilities });
    const { page, html, content, press, start, undoAll } = editor;
    const field = (name: string) => page.getByRole('textbox', { name, exact: true });
    await addBlock(editor, 'Contact Info');
    await field('Email').tap();
    await page.keyboard.type('a@b.co, c@d.org');
    // Enter leads from one field to the next, from the email to the phone and on to both address
    // lines, so no further field is tapped.
    await page.keyboard.press('Enter');
    await page.keyboard.type('Office +1 555 010');
    await page.keyboard.press('Enter');
    await page.keyboard.type('1 <b>Main</b> St');
    await page.keyboard.press('Enter');
    // The second line is left unfinished on purpose, to see whether writing can go on after the
    // settings were open.
    await page.keyboard.type('Floor');
    // A button that has just moved ignores the finger for a moment.
    await page.waitForTimeout(400);
    await press('Open Settings');
    await page.getByText('Link address to Google Maps').tap();
    await page.keyboard.press('Escape');
    await expect
      .poll(() => field('Address Line 2').evaluate((e) => e === document.activeElement))
      .toBe(true);
    // This completes "Floor 2" only if the caret has returned behind "Floor".
    await page.keyboard.type(' 2');
    await expect.poll(html).toBe(details);

    await undoAll();
    expect(await html()).toBe('');
    // In another language the fields get translated names, but the saved title of the map link
    // stays English. The post must still count as unchanged.
    await start(details, { capabilities, locale: 'fr' });
    await expect.poll(() => field('Numéro et rue').inputValue()).toBe('1 <b>Main</b> St');
    expect(await content()).toMatchObject({ html: details, changed: false });
  },
);

test('the parts of contact details stand nowhere else', async ({ open }) => {
  const { page, press } = await open('ios', details, { capabilities: { contactInfoBlock: true } });
  const offers = (name: string) => page.getByRole('button', { name: `${name} block`, exact: true });
  await press('Add block');
  await offers('Contact Info').waitFor();
  // The list was waited for above; otherwise a count of zero could merely mean that it wasn't
  // there yet.
  expect(await offers('Address').count()).toBe(0);
  await page.keyboard.press('Escape');
  await offers('Contact Info').waitFor({ state: 'detached' });
  const email = page.getByText('a@b.co, c@d.org');
  // The first tap selects the block around and the second reaches the field. With the caret inside
  // the details, the offers turn around: their parts are listed, ordinary blocks are not.
  await email.tap({ force: true });
  await email.tap();
  await press('Add block');
  await offers('Address').waitFor();
  expect(await offers('Paragraph').count()).toBe(0);
});

test('contact details show the colours and sizes of their own, also at night', async ({ open }) => {
  const gradient = 'linear-gradient(90deg,#eee 0%,#abc 100%)';
  const style = { color: { gradient }, typography: { fontSize: '30px', lineHeight: '2' } };
  // With a string as its pattern, `replace` changes only the first match. That is the opening
  // comment here and the outer wrapper's class below, so the closing comment stays as it is.
  const post = details
    .replace('contact-info --', `contact-info ${JSON.stringify({ style })} --`)
    .replace(
      'contact-info"',
      `contact-info has-background" style="background:${gradient};font-size:30px;line-height:2"`,
    );
  const { page, content } = await open('ios', post);
  await page.evaluate(() => host.setColorScheme('dark'));
  const phone = page.getByRole('textbox', { name: 'Phone number' });
  const look = () =>
    phone.evaluate((field) => {
      const { color, fontSize, lineHeight } = getComputedStyle(field);
      return [color, fontSize, lineHeight];
    });
  // The text stays dark in the dark scheme because the block brings its own light ground. The line
  // height of 2 is a factor: twice 30px gives 60px.
  await expect.poll(look).toEqual(['rgb(26, 26, 26)', '30px', '60px']);
  expect(await page.locator('linearGradient').count()).toBe(1);
  expect(await content()).toMatchObject({ html: post, changed: false });
});
