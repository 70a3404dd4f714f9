/** The whole number that a text begins with: 12 for "12.5px", nothing for "auto". */
export function readWholeNumber(text: string | number | null | undefined): number | undefined {
  const number = Number.parseInt(String(text), 10);
  return Number.isNaN(number) ? undefined : number;
}
