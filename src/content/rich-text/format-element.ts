import { attempt, HtmlElement, isValidAttributeName, parseHTML, select } from '@/platform';
import { type FormatType, richTextStore } from './format-types';
import type { RichTextFormat } from './value';

type Attributes = Readonly<Record<string, string>>;

/** The attribute that holds the text of a script, percent-encoded. */
const scriptText = 'data-rich-text-script';

/** Attributes with this prefix are the editor's own marks. */
const ownPrefix = 'data-rich-text-';

/** Prefix for handlers of events: they stay in the post under a name that no browser runs. */
const inertPrefix = 'data-disable-rich-text-';

/** What other editors write, by the element of the format type that means the same. */
const otherTagNames = new Map([
  ['b', 'strong'],
  ['i', 'em'],
  ['del', 's'],
  ['strike', 's'],
]);

function readAttributes(element: HtmlElement): Attributes | undefined {
  const kept = element.attributes.filter(({ name }) => !name.startsWith(ownPrefix));
  if (kept.length === 0) return undefined;
  return Object.fromEntries(
    kept.map(({ name, value }) => [/^on/i.test(name) ? inertPrefix + name : name, value]),
  );
}

const omit = (attributes: Attributes, names: readonly string[]): Attributes =>
  Object.fromEntries(Object.entries(attributes).filter(([name]) => !names.includes(name)));

function withoutClass(attributes: Attributes, className: string): Attributes {
  const words = attributes.class.split(/\s+/).filter(Boolean);
  words.splice(words.indexOf(className), 1);
  return words.length === 0
    ? omit(attributes, ['class'])
    : { ...attributes, class: words.join(' ') };
}

/** The format that an element stands for. Without one, its content is read as if it weren't there. */
export function toFormat(element: HtmlElement): RichTextFormat | undefined {
  const tagName = element.localName.toLowerCase();
  let rest = readAttributes(element);
  const { getFormatTypeForClassName, getFormatTypeForBareElement } = select(richTextStore);
  let type = rest?.class ? getFormatTypeForClassName(rest.class) : undefined;
  if (rest && type?.className) rest = withoutClass(rest, type.className);
  type ??=
    getFormatTypeForBareElement(tagName) ??
    getFormatTypeForBareElement(otherTagNames.get(tagName) ?? '');

  if (!type) return rest ? { type: tagName, attributes: rest } : { type: tagName };
  if (
    type.__experimentalCreatePrepareEditableTree &&
    !type.__experimentalCreateOnChangeEditableValue
  )
    return undefined;
  if (!rest) return { type: type.name, tagName };

  const names = type.attributes ?? {};
  const filter = type.__unstableFilterAttributeValue;
  const attributes: Record<string, string> = {};
  for (const key of Object.keys(names)) {
    const given = rest[names[key]];
    let value: string | null | undefined = given;
    if (filter) attempt(() => (value = filter(key, given)));
    if (value !== undefined && value !== null) attributes[key] = value;
  }
  const unregisteredAttributes = omit(rest, Object.values(names));
  return { type: type.name, tagName, attributes, unregisteredAttributes };
}

/** Makes an object of a script, which can't be typed into. */
export function scriptToFormat(element: HtmlElement): RichTextFormat {
  // One half of a pair that makes a character can't be encoded.
  const text = element.textContent.replace(/[\ud800-\udfff]/gu, '\ufffd');
  return {
    type: 'script',
    attributes: {
      ...readAttributes(element),
      [scriptText]: element.getAttribute(scriptText) || encodeURIComponent(text),
    },
  };
}

function decodeScript(encoded: string): string {
  try {
    return decodeURIComponent(encoded);
  } catch {
    return encoded;
  }
}

/**
 * The name of the element that a format is written as. A `span` says nothing by itself, so it
 * becomes the format type's own element.
 */
function tagNameOf({ type, tagName }: RichTextFormat, ownTagName: string | undefined): string {
  if (tagName && (tagName !== 'span' || !ownTagName)) return tagName;
  // The format type may be gone by now.
  return ownTagName ?? (type.includes('/') ? 'span' : type);
}

/** The attributes to write, by their HTML names. */
function attributesOf(format: RichTextFormat, type: FormatType | undefined): Map<string, string> {
  const attributes = new Map<string, string>();
  const add = (name: string, value: unknown) => {
    if (value !== undefined && value !== null && isValidAttributeName(name))
      attributes.set(name, String(value));
  };
  for (const [key, value] of Object.entries(format.attributes ?? {}))
    add(type?.attributes?.[key] ?? key, value);
  for (const [name, value] of Object.entries(format.unregisteredAttributes ?? {})) add(name, value);
  if (type?.className) {
    const others = attributes.get('class');
    add('class', others ? `${type.className} ${others}` : type.className);
  }
  return attributes;
}

/** The element that a format is written as, with the content of an object. */
export function toElement(format: RichTextFormat): HtmlElement {
  const type = select(richTextStore).getFormatType(format.type);
  const element =
    format.outerHTML === undefined
      ? new HtmlElement(tagNameOf(format, type?.tagName))
      : (parseHTML(format.outerHTML).firstChild as HtmlElement);
  if (!format.attributes && !format.unregisteredAttributes && !type?.className) return element;

  const attributes = attributesOf(format, type);
  const script = attributes.get(scriptText);
  attributes.delete(scriptText);
  element.attributes = Array.from(attributes, ([name, value]) => ({ name, value }));
  if (script) element.append(decodeScript(script));
  return element;
}
