import { escapeAttribute, isValidAttributeName } from './escape';
import { writeStyle } from './style';

/** Properties that mean something to the framework and nothing in HTML. */
const frameworkProps = new Set([
  'children',
  'dangerouslySetInnerHTML',
  'key',
  'ref',
  'suppressContentEditableWarning',
  'suppressHydrationWarning',
]);

const renamed: Readonly<Record<string, string>> = {
  acceptCharset: 'accept-charset',
  className: 'class',
  htmlFor: 'for',
  httpEquiv: 'http-equiv',
};

/** Drawing attributes that are style properties too, and hyphenated like them. */
const hyphenated =
  /^(alignment|baseline|clip|color|dominant|enable|fill|flood|font|glyph|image|letter|lighting|marker|paint|pointer|shape|stop|stroke|text|transform|unicode|vector|word|writing)(?=[A-Z])/;
const prefixed = /^(xlink|xmlns|xml)(?=[A-Z])/;

/** Drawing attributes whose case a reader keeps; all others are in lower case. */
const mixedCase = new Set(
  `attributeName attributeType baseFrequency baseProfile calcMode clipPathUnits diffuseConstant
  edgeMode filterUnits glyphRef gradientTransform gradientUnits kernelMatrix kernelUnitLength
  keyPoints keySplines keyTimes lengthAdjust limitingConeAngle markerHeight markerUnits markerWidth
  maskContentUnits maskUnits numOctaves pathLength patternContentUnits patternTransform patternUnits
  pointsAtX pointsAtY pointsAtZ preserveAlpha preserveAspectRatio primitiveUnits refX refY
  repeatCount repeatDur requiredExtensions requiredFeatures specularConstant specularExponent
  spreadMethod startOffset stdDeviation stitchTiles surfaceScale systemLanguage tableValues targetX
  targetY textLength viewBox viewTarget xChannelSelector yChannelSelector zoomAndPan`.split(/\s+/),
);

function findName(prop: string): string {
  if (frameworkProps.has(prop) || !isValidAttributeName(prop)) return '';
  if (Object.hasOwn(renamed, prop)) return renamed[prop]!;
  if (mixedCase.has(prop) || /^(data|aria)-/.test(prop)) return prop;
  const name = hyphenated.test(prop)
    ? prop.replace(/[A-Z]/g, '-$&')
    : prop.replace(prefixed, '$1:');
  return name.toLowerCase();
}

const names = new Map<string, string>();

/** A property's attribute name; empty when it isn't written. */
function attributeName(prop: string): string {
  let name = names.get(prop);
  if (name === undefined) {
    name = findName(prop);
    names.set(prop, name);
  }
  return name;
}

/** Attributes that know the word "true"; all others are true by being there. */
const saysTrue = /^(aria-|data-|contenteditable$|draggable$|spellcheck$)/;

/** Empty classes and styles are left out: they say the same as none. */
function writeClass(value: string): string {
  const words = /^\s|\s$|\s\s/.test(value) ? value.trim().replace(/\s+/g, ' ') : value;
  return words && ` class="${escapeAttribute(words)}"`;
}

/**
 * One attribute of a start tag with the blank before it, or nothing. Stored posts are compared
 * with this text: absent values and `false` leave no trace, an empty text does.
 */
export function writeAttribute(prop: string, value: unknown): string {
  if (value === undefined || value === null || value === false) return '';
  if (prop === 'className') return writeClass(String(value));
  if (prop === 'style' && typeof value === 'object') {
    const style = writeStyle(value as Readonly<Record<string, unknown>>);
    return style && ` style="${escapeAttribute(style)}"`;
  }
  const name = attributeName(prop);
  if (!name || typeof value === 'function' || typeof value === 'symbol') return '';
  if (value === true && !saysTrue.test(name)) return ` ${name}`;
  return ` ${name}="${escapeAttribute(String(value))}"`;
}
