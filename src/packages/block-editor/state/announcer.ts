type Politeness = 'polite' | 'assertive';

let announce: (message: string, politeness?: Politeness) => void = () => {};

/** Has the screen reader say something. */
export const speak = (message: string, politeness?: Politeness): void =>
  announce(message, politeness);

/** To be called once at the start: only a phone has a screen reader. */
export function connectAnnouncer(given: typeof announce): void {
  announce = given;
}
