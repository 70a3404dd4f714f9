import { escapeAttribute } from 'entities/escape';

// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what it looks for
const invalidInName = /[\u0000-\u0020"'<>/=\u007F-\u009F\uFDD0-\uFDEF\uFFFE\uFFFF]/;

export function isValidAttributeName(name: string): boolean {
  return name !== '' && !invalidInName.test(name);
}

/** Style properties whose bare numbers are no lengths. */
const unitless = new Set(
  `animation-iteration-count aspect-ratio border-image-outset border-image-slice
  border-image-width box-flex box-flex-group box-ordinal-group column-count columns fill-opacity
  flex flex-grow flex-negative flex-order flex-positive flex-shrink flood-opacity font-weight
  grid-area grid-column grid-column-end grid-column-span grid-column-start grid-row grid-row-end
  grid-row-span grid-row-start line-clamp line-height opacity order orphans scale stop-opacity
  stroke-dasharray stroke-dashoffset stroke-miterlimit stroke-opacity stroke-width tab-size widows
  z-index zoom`.split(/\s+/),
);

interface Property {
  readonly name: string;
  readonly unit: 'px' | '';
}
const properties = new Map<string, Property>();

/**
 * The CSS property of a style's key: "background-color" for "backgroundColor", "-webkit-x" for
 * "WebkitX"; "--custom-Name" stays as it is.
 */
function findProperty(key: string): Property {
  const isCustom = key.startsWith('--');
  const name = isCustom ? key : key.replace(/[A-Z]/g, '-$&').toLowerCase().replace(/^ms-/, '-ms-');
  const plainName = name.replace(/^-(webkit|moz|ms|o)-/, '');
  return { name, unit: isCustom || unitless.has(plainName) ? '' : 'px' };
}

/** An address without a sign that could end what the value before it has left open. */
const address = /^url\((?!.*\*\/)[^\s"'()\\]*\)$/;

/** Whether a value goes on to other properties: it could lay its element over the whole page. */
const endsDeclaration = (value: string): boolean => /;\s*\S/.test(value) && !address.test(value);

/** A style record as declarations in the order of its keys, without blanks or a last semicolon. */
function writeStyle(style: Readonly<Record<string, unknown>>): string {
  let css = '';
  for (const key in style) {
    const value = style[key];
    if (value === undefined || value === null || value === '' || typeof value === 'boolean')
      continue;
    const text = String(value);
    if (endsDeclaration(text)) continue;
    let property = properties.get(key);
    if (!property) {
      property = findProperty(key);
      properties.set(key, property);
    }
    if (css) css += ';';
    css += `${property.name}:${text}`;
    if (typeof value === 'number' && value !== 0) css += property.unit;
  }
  return css;
}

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
  if (Object.hasOwn(renamed, prop)) return renamed[prop];
  if (mixedCase.has(prop) || /^(data|aria)-/.test(prop)) return prop;
  const name = hyphenated.test(prop)
    ? prop.replace(/[A-Z]/g, '-$&')
    : prop.replace(prefixed, '$1:');
  return name.toLowerCase();
}

const names = new Map<string, string>();

/** The name of a property's attribute; empty when it isn't written. */
function attributeName(prop: string): string {
  let name = names.get(prop);
  if (name === undefined) {
    name = findName(prop);
    names.set(prop, name);
  }
  return name;
}

/** Attributes that are written with the word "true"; all others are true by being there. */
const saysTrue = /^(aria-|data-|contenteditable$|draggable$|spellcheck$)/;

/** An empty class or style is left out, since it says the same as none. */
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
