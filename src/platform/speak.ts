type Politeness = 'polite' | 'assertive';
type Announce = (message: string, politeness: Politeness) => void;

let announce: Announce = () => {};

/** Has a screen reader say something; an assertive message goes before what it is saying. */
export const speak = (message: string, politeness: Politeness = 'polite'): void =>
  announce(message, politeness);

/** Says how a screen reader is spoken to. Called once at the start, since only a phone has one. */
export function connectScreenReader(given: Announce): void {
  announce = given;
}
