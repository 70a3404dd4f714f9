/** A touch as the views hear of it, from the innermost one outwards. */
export interface TouchEvent {
  readonly nativeEvent: object;
}

/** What a finger that rests takes along: a block, or something in a block that a plug-in lets it take. */
interface Touched {
  readonly clientId?: string;
  readonly trigger?: object;
}

let last: (Touched & { readonly touch: object }) | undefined;

/** For the views that are touched; the innermost one counts. */
export function noteTouch({ nativeEvent }: TouchEvent, touched?: Touched): void {
  if (last?.touch !== nativeEvent) last = { touch: nativeEvent, ...touched };
}

/** For what lies around them. */
export const getTouched = ({ nativeEvent }: TouchEvent): Touched =>
  last?.touch === nativeEvent ? last : {};

/** Properties of a view that notes its touches on either phone and in a browser. */
export function getTouchProps(touched?: Touched) {
  const note = (touch: TouchEvent) => noteTouch(touch, touched);
  return { onPointerDown: note, onTouchStart: note };
}
