/** A touch as the views hear of it, from the innermost one outwards. */
export interface TouchEvent {
  readonly nativeEvent: object;
}

let last: { readonly touch: object; readonly clientId?: string } | undefined;

/** For the views of blocks; the innermost is the one that was touched. */
export function noteTouch({ nativeEvent }: TouchEvent, clientId?: string): void {
  if (last?.touch !== nativeEvent) last = { touch: nativeEvent, clientId };
}

/** For what lies around all blocks. */
export const getTouchedBlock = ({ nativeEvent }: TouchEvent): string | undefined =>
  last?.touch === nativeEvent ? last.clientId : undefined;
