type Announce = (message: string, politeness: 'polite' | 'assertive') => void;

let announce: Announce = () => {};

/** Has the screen reader say something. */
export const speak: Announce = (message, politeness) => announce(message, politeness);

/** To be called once at the start: only a phone has a screen reader. */
export function connectFormatAnnouncer(given: Announce): void {
  announce = given;
}
