const codesOf = (text: string) => Array.from(text, (character) => character.charCodeAt(0));

const digits = codesOf('0123456789abcdef');
const form = 'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx';
const places = Array.from(form, (mark, place) => (mark === 'x' ? place : -1)).filter(
  (place) => place >= 0,
);
const variantPlace = form.indexOf('8');

/** The last id; only the digits change from one to the next. */
const codes = codesOf(form);

/**
 * A version-4 identifier. Made here because a phone's engine has no source of them, and because
 * opening a post needs thousands. In one piece: joined from parts, each would keep its parts alive.
 */
export function createClientId(): string {
  let bits = 0;
  for (let index = 0; index < places.length; index++) {
    if (index % 8 === 0) bits = Math.floor(Math.random() * 0x100000000);
    codes[places[index]] = digits[bits & 15];
    bits >>>= 4;
  }
  // Two bits are left over from the last number: 30 digits take 120 of 128.
  codes[variantPlace] = digits[8 | (bits & 3)];
  return String.fromCharCode.apply(null, codes);
}
