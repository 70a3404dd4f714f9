/** No length that somebody wrote is longer; it also bounds how deep parentheses can stand. */
const MAXIMUM_LENGTH = 1000;
const TOKEN = /\s*(\d+\.?\d*|\.\d+|[-+*/()])\s*/y;

/**
 * The value of numbers joined by "+", "-", "*", "/" and parentheses; nothing for any other text
 * and for a division by zero. The text is read, never run.
 */
export function evaluateArithmetic(text: string): number | undefined {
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
