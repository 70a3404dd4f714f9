const LENGTH = /^(?:(-?(?:\d+(?:\.\d+)?|\.\d+))(?![\d.+-])|[\d.+-]*)(.*)$/s;

/**
 * Takes a CSS length apart: "-1.5em" is "-1.5" and "em". Callers differ in what else they read as a length,
 * so whatever comes behind digits, points and signs is the unit, blanks and all. These are the number if
 * they make one.
 */
export function parseLength(text: string): { readonly number?: string; readonly unit: string } {
  const [, number, unit] = LENGTH.exec(text)!;
  return { number, unit };
}

export interface CssUnitOptions {
  /** How many pixels 1em and 1rem are. */
  readonly fontSize?: number;
  readonly lineHeight?: number;
  /** Size of the viewport, in pixels. */
  readonly width?: number;
  readonly height?: number;
  /** What a percentage refers to: the font size for "font", else the width. */
  readonly type?: string;
}

const DEFAULTS = { fontSize: 16, lineHeight: 16, width: 375, height: 812, type: 'font' };

const PIXELS_PER_INCH = 96;
const absoluteUnits = new Map([
  ['in', PIXELS_PER_INCH],
  ['cm', PIXELS_PER_INCH / 2.54],
  ['mm', PIXELS_PER_INCH / 25.4],
  ['pt', PIXELS_PER_INCH / 72],
  ['pc', PIXELS_PER_INCH / 6],
  ['px', 1],
  ['Q', PIXELS_PER_INCH / 2.54 / 40],
  ['ch', 8],
  ['ex', 7.15625],
]);

function pixelsPerUnit(unit: string, options: Required<CssUnitOptions>): number | undefined {
  const { fontSize, lineHeight, width, height, type } = options;
  switch (unit) {
    case 'em':
    case 'rem':
      return fontSize;
    case 'lh':
      return lineHeight;
    case 'vw':
      return width / 100;
    case 'vh':
      return height / 100;
    case 'vmin':
      return Math.min(width, height) / 100;
    case 'vmax':
      return Math.max(width, height) / 100;
    case '%':
      return (type === 'font' ? fontSize : width) / 100;
    default:
      return absoluteUnits.get(unit);
  }
}

/** Longer texts aren't read: their parentheses could nest too deep. */
const MAXIMUM_LENGTH = 1000;
const TOKEN = /\s*(\d+\.?\d*|\.\d+|[-+*/()])\s*/y;

/**
 * The value of numbers joined by "+", "-", "*", "/" and parentheses; nothing for any other text and
 * for a division by zero. The text is read, never run.
 */
function evaluateArithmetic(text: string): number | undefined {
  if (text.length > MAXIMUM_LENGTH) return undefined;
  const tokens: string[] = [];
  TOKEN.lastIndex = 0;
  while (TOKEN.lastIndex < text.length) {
    const token = TOKEN.exec(text);
    if (!token) return undefined;
    tokens.push(token[1]);
  }

  let position = 0;
  const takes = (...wanted: string[]) =>
    wanted.includes(tokens[position]) ? tokens[position++] : undefined;

  // A part that can't be read is NaN, and so is everything made of it.
  function operand(): number {
    const sign = takes('-', '+');
    if (sign) return sign === '-' ? -operand() : operand();
    if (!takes('(')) return Number(tokens[position++] ?? Number.NaN);
    const value = sum();
    return takes(')') ? value : Number.NaN;
  }
  function product(): number {
    let value = operand();
    for (let operator = takes('*', '/'); operator; operator = takes('*', '/'))
      value = operator === '*' ? value * operand() : value / operand();
    return value;
  }
  function sum(): number {
    let value = product();
    for (let operator = takes('+', '-'); operator; operator = takes('+', '-'))
      value = operator === '+' ? value + product() : value - product();
    return value;
  }

  const result = sum();
  return position === tokens.length && Number.isFinite(result) ? result : undefined;
}

/** Finds a call without parentheses inside, so that inner calls come first. */
const CALL = /(max|min|calc|clamp)\(([^()]*)\)/;
const OPERATOR = /[-+*/]/;
const TERM = /(?:\d+\.?\d*|\.\d+)[a-z]+/gi;

/** Nothing for a text that isn't just one length. A number alone counts as pixels. */
function readPixels(text: string, options: Required<CssUnitOptions>): number | undefined {
  const { number, unit } = parseLength(text.trim());
  const factor = pixelsPerUnit(unit || 'px', options);
  return number && factor ? Number(number) * factor : undefined;
}

/** The length in whole pixels; halves go away from zero. */
const toPixelText = (pixels: number) => `${Math.sign(pixels) * Math.round(Math.abs(pixels))}px`;

function evaluateCall(name: string, list: string, options: Required<CssUnitOptions>) {
  const pixels = list
    .split(',')
    .map((argument) => convert(argument, options))
    .filter((result) => result !== null)
    .map(Number.parseFloat);
  if (name === 'clamp') {
    const [low, middle, high] = pixels;
    if (pixels.length !== 3) return undefined;
    if (middle < low) return low;
    return Math.min(middle, high);
  }
  if (!pixels.length) return undefined;
  if (name === 'calc') return pixels[0];
  return name === 'min' ? Math.min(...pixels) : Math.max(...pixels);
}

/** The text with its calls replaced by their values; nothing when one has no value. */
function reduceCalls(text: string, options: Required<CssUnitOptions>): string | undefined {
  let reduced = text;
  do {
    const call = CALL.exec(reduced);
    if (!call) break;
    const value = evaluateCall(call[1], call[2], options);
    if (value === undefined) return undefined;
    reduced = reduced.replace(CALL, `${value}px`);
  } while (!Number.parseFloat(reduced));
  return reduced;
}

/**
 * The value of lengths joined by operators. A term of zero pixels and a result of zero count as
 * failures.
 */
function evaluateExpression(text: string, options: Required<CssUnitOptions>): string | null {
  const terms: number[] = [];
  const pixels = text.replace(TERM, (term) => {
    terms.push(Number.parseFloat(convert(term, options) ?? '0'));
    return String(terms.at(-1));
  });
  if (!terms.length || terms.includes(0)) return null;
  if (!/max|min|clamp/.test(pixels)) {
    const result = evaluateArithmetic(pixels);
    return result ? toPixelText(result) : null;
  }
  const withArguments = pixels
    .split(',')
    .map((piece) => {
      const cleaned = piece.replace(/\s|calc/g, '');
      const result = OPERATOR.test(cleaned) && evaluateArithmetic(cleaned);
      return result ? toPixelText(result) : piece;
    })
    .join(',');
  const result = readPixels(reduceCalls(withArguments, options) ?? '', options);
  return result === undefined ? null : `${result}px`;
}

function convert(value: unknown, options: Required<CssUnitOptions>): string | null {
  if (typeof value === 'number') return Number.isFinite(value) ? toPixelText(value) : null;
  if (typeof value !== 'string') return null;
  let pixels = readPixels(value, options);
  if (pixels === undefined) {
    const reduced = reduceCalls(value, options);
    if (reduced === undefined) return null;
    pixels = readPixels(reduced, options);
  }
  if (pixels !== undefined) return toPixelText(pixels);
  return OPERATOR.test(value) ? evaluateExpression(value, options) : null;
}

/** A CSS length, or an expression of lengths, in whole pixels: "24px"; null when it is neither. */
export const getPxFromCssUnit = (
  value: string | number | null | undefined,
  options: CssUnitOptions = {},
): string | null => convert(value, { ...DEFAULTS, ...options });
