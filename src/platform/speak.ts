type Politeness = 'polite' | 'assertive';
type Announce = (message: string, politeness: Politeness) => void;

let announce: Announce = () => {};

/** Has a screen reader say something; an assertive message goes before what it is saying. */
export const speak = (message: string, politeness: Politeness = 'polite'): void =>
  announce(message, politeness);

/** To be called once at the start: only a phone has a screen reader. */
export function connectScreenReader(given: Announce): void {
  announce = given;
}
