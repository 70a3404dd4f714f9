/*
 * Puts the rich-text functions to the test with random input. One test builds nested inline HTML,
 * reads it into a value, writes it and reads it again. The other makes the same random edits to a
 * value and to a plain list of characters, and compares the two after each edit. Both draw from
 * one seeded generator, and the seed stands in their names, so that a failing run can be told from
 * others.
 */
import { expect, test } from 'vitest';
import { Random, seed } from '@/testing';
import { isEquivalentHTML } from '../reading/html-equality';
import { create } from './create';
import { insert, join, remove, replace, slice, split } from './editing';
import { applyFormat, getActiveFormats, removeFormat } from './formats';
import { registerFormats } from './formats.fixture';
import { toHTMLString } from './to-html-string';
import type { RichTextFormat, RichTextValue } from './value';

registerFormats();

const { number: random, pick, list: some } = new Random(seed);

/**
 * What stands at the ends of the tree. Among these are entities that would change if decoded
 * twice, half of a surrogate pair, and elements such as a table or an image.
 */
const leaves =
  `a|b |c  d|\n|&amp;lt;|&lt;b&gt;|&nbsp;|"'|\u2028|😀|\ud800|<br>|<wbr>|<img src="a.jpg" alt="">|<i class="b"></i>|
<script>1 < 2 && "&amp;"</script>|<style>a > b{}</style>|<input value="&quot;">|<iframe src="a"></iframe>|
<svg viewBox="0 0 1 1"><title>A</title><path d="M0 0"></path></svg>|<select><option>a</option><option>a</option></select>|
<mark class="has-inline-color a" style="background-color:red;font:1px a b">a</mark>|<math><mfrac><mn>1</mn><mn>1</mn></mfrac></math>|<table><tbody><tr><td></td><td>a</td></tr></tbody></table>`
    .replaceAll('|\n', '|')
    .split('|');
const tags = `strong em code sub span b q x-y font ruby label mark`.split(' ');
/**
 * An assignment of a text to `__proto__` on a plain object is ignored, so a reader that collects
 * attributes that way would lose this one.
 */
const attributes = `class="a b"|style="font: 1px 'a b'; color: red"|
id="constructor"|title="&quot;&amp;amp;&lt;"|data-x|href="?a=1&amp;b=2"|__proto__="a"`
  .replaceAll('\n', '')
  .split('|');

/**
 * Each element takes one from the depth, and at 0 only leaves are picked, which ends the
 * recursion.
 */
function randomHTML(depth: number, isLinked = false): string {
  const element = () => {
    // A link inside a link, however deep, would be taken apart by an HTML parser, so the flag is
    // handed down through all elements.
    const isLink = !isLinked && random(4) === 0;
    const tag = isLink ? 'a' : pick(tags);
    const content = randomHTML(depth - 1, isLinked || isLink);
    // An empty element without attributes says nothing, and isn't kept.
    const start = content && random(2) ? tag : `${tag} ${pick(attributes)}`;
    return `<${start}>${content}</${tag}>`;
  };
  return some(4, () => (depth > 0 && random(2) ? element() : pick(leaves))).join('');
}

test(`any inline HTML is written as it was read (SEED=${seed})`, () => {
  for (let count = 0; count < 2000; count++) {
    const html = randomHTML(4);
    const value = create({ html });
    const written = toHTMLString({ value });
    // Compares meaning, as the writer may choose another spelling than the random HTML has.
    expect(isEquivalentHTML(html, written), `${html}\n${written}`).toBe(true);
    expect(create({ html: written }), html).toEqual(value);
  }
});

/** The simple model: each character with its own formats, by their types. */
type Character = readonly [text: string, formats: Readonly<Record<string, string>>];

/**
 * The two links differ in nothing but their URL: applying one over the other must replace it, and
 * side by side they must stay apart.
 */
const formats: readonly RichTextFormat[] = [
  { type: 'core/bold' },
  { type: 'core/italic' },
  { type: 'core/link', attributes: { url: '1' } },
  { type: 'core/link', attributes: { url: '2' } },
  { type: 'code' },
];
/**
 * Formats without a URL give an empty text rather than undefined, which in the model means that
 * the type is absent.
 */
const describe = ({ attributes }: RichTextFormat) => attributes?.url ?? '';
/**
 * Splits into 16-bit units, as the positions of the formats count them. The records go by type, so
 * the order of nesting isn't compared.
 */
const toCharacters = ({ text, formats }: RichTextValue): Character[] =>
  text
    .split('')
    .map((character, index) => [
      character,
      Object.fromEntries((formats[index] ?? []).map((format) => [format.type, describe(format)])),
    ]);
const without = (present: Character[1], type: string) =>
  Object.fromEntries(Object.entries(present).filter(([other]) => other !== type));

/** Changes the value and the model in the same way, and says how. */
function step(value: RichTextValue, model: Character[]): [string, RichTextValue, Character[]] {
  // Both offsets run from 0 to the length, so the range may be empty or touch either end.
  const [start, end] = [random(model.length + 1), random(model.length + 1)].toSorted(
    (a, b) => a - b,
  );
  const selected = model.slice(start, end);
  // The model with the selected characters exchanged for others.
  const around = (inner: Character[]) => [...model.slice(0, start), ...inner, ...model.slice(end)];
  const format = pick(formats);
  const { type } = format;
  // Draws 0 to 7. Applying has two of the eight cases, so that formats build up faster than they
  // are removed.
  switch (random(8)) {
    case 0: {
      const text = pick(['a', 'b\n', '<&', 'cab']);
      const added = text.split('').map((character): Character => [character, {}]);
      return [`insert ${text}`, insert(value, text, start, end), around(added)];
    }
    case 1:
      return ['remove', remove(value, start, end), around([])];
    case 2:
      // The copy goes in behind the selection: "abcd" with 1 to 3 selected becomes "abcbcd".
      return [
        'double',
        insert(value, slice(value, start, end), end, end),
        around([...selected, ...selected]),
      ];
    case 3:
    case 4:
      // An empty range is widened to the one character behind it. At the end of the text there is
      // none, and the model stays as it is.
      return [
        `apply ${type}`,
        applyFormat(value, format, start, end === start ? end + 1 : end),
        model.map(([character, present], index) => [
          character,
          index === start || (index > start && index < end)
            ? { ...present, [type]: describe(format) }
            : present,
        ]),
      ];
    case 5: {
      if (model[start]?.[1][type] === undefined) return ['nothing', value, model];
      // Compares the URL too, so a stretch of link "1" ends where link "2" begins. Outside the
      // list this gives false, which stops both loops below.
      const has = (index: number) => model[index]?.[1][type] === model[start][1][type];
      let [from, to] = [start, start];
      while (has(from - 1)) from--;
      while (has(to)) to++;
      // From a caret, the format goes from the whole stretch around it: with bold on characters 2
      // to 4 and the caret at 3, `from` is 2 and `to` is 5.
      return [
        `remove ${type} around ${start}`,
        removeFormat(value, type, start, start),
        model.map(([character, present], index) => [
          character,
          index >= from && index < to ? without(present, type) : present,
        ]),
      ];
    }
    // Both new characters take the formats of the "a" that they replace.
    case 6:
      return [
        'replace',
        replace(value, /a/g, 'bc'),
        model.flatMap(([character, present]) =>
          character === 'a'
            ? ([
                ['b', present],
                ['c', present],
              ] as Character[])
            : [[character, present]],
        ),
      ];
    // The selection is dropped, as in a removal, but both halves also pass through HTML before
    // they are joined.
    default: {
      const parts = split({ ...value, start, end })!;
      const written = parts.map((part) => create({ html: toHTMLString({ value: part }) }));
      return ['split, write, read and join', join(written), around([])];
    }
  }
}

test(`edited texts agree with a list of characters (SEED=${seed})`, () => {
  for (let run = 0; run < 200; run++) {
    let value = create();
    let model: Character[] = [];
    const done: string[] = [];
    for (let count = 0; count < 40; count++) {
      let name: string;
      [name, value, model] = step(value, model);
      done.push(name);
      const story = `${done.join(', ')}: ${toHTMLString({ value })}`;
      expect(toCharacters(value), story).toEqual(model);
      // The comparison above reads a missing position as one without formats, so lists of the
      // wrong length show only here.
      expect([value.formats.length, value.replacements.length]).toEqual([
        model.length,
        model.length,
      ]);
      // Equal formats of neighbours must be the identical record, because how far a format reaches
      // is found by comparing records.
      for (let index = 1; index < model.length; index++)
        for (const format of value.formats[index] ?? [])
          for (const other of value.formats[index - 1] ?? [])
            if (other.type === format.type && describe(other) === describe(format))
              expect(other, story).toBe(format);
      // Selects the whole text, and clears any active formats that an edit left on the value, so
      // that they must be found from the characters.
      const active = getActiveFormats({
        ...value,
        start: 0,
        end: model.length,
        activeFormats: undefined,
      });
      // Expected are the formats of the first character that all others have with the same URL;
      // none for an empty text.
      const shared = Object.entries(model[0]?.[1] ?? {}).filter(([type, url]) =>
        model.every(([, present]) => present[type] === url),
      );
      expect(
        Object.fromEntries(active.map((format) => [format.type, describe(format)])),
        story,
      ).toEqual(Object.fromEntries(shared));
    }
  }
});
