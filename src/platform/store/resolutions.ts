/*
 * Records how far each resolver call has come, and answers questions about it. Records lie in a
 * map per selector, under a text made from the arguments, so that equal arguments find the same
 * record even when they are different objects. The query methods all go through `get`, and
 * therefore agree on what counts as the same call.
 */
import type { ResolutionSelectors } from './descriptor';

export interface Resolution {
  readonly args: readonly unknown[];
  readonly status: 'resolving' | 'finished' | 'failed';
  readonly error?: unknown;
}

/** A text that is equal for equal values, whatever the order of a record's keys. */
function valueKey(value: unknown): string {
  // The quotes keep the text "1" apart from the number 1.
  if (typeof value === 'string') return JSON.stringify(value);
  if (typeof value !== 'object' || value === null) return String(value);
  if (Array.isArray(value)) return `[${value.map(valueKey).join()}]`;
  const record = value as Record<string, unknown>;
  // A member that is undefined counts as absent: `{ a: 1, b: undefined }` and `{ a: 1 }` get the
  // same key.
  const keys = Object.keys(record).filter((key) => record[key] !== undefined);
  // Sorting makes `{ y: [2], x: 1 }` and `{ x: 1, y: [2] }` both give `{"x":1,"y":[2]}`. The
  // template joins the list with commas.
  return `{${keys.sort().map((key) => `${JSON.stringify(key)}:${valueKey(record[key])}`)}}`;
}

/** A key for a list of arguments; absent ones at its end make no difference. */
function argumentsKey(args: readonly unknown[]): string {
  // `('a', undefined)` and `('a')` both end up as `"a";`, but an undefined argument before a
  // present one still counts.
  let length = args.length;
  while (length > 0 && args[length - 1] === undefined) length--;
  let key = '';
  for (let index = 0; index < length; index++) key += `${valueKey(args[index])};`;
  return key;
}

/** What is known of a store's resolvers, by selector and argument list. */
export class Resolutions implements ResolutionSelectors {
  readonly #bySelector = new Map<string, Map<string, Resolution>>();
  /** Becomes another object when everything is forgotten: what was asked for before is out of date. */
  era = {};

  get(selector: string, args: readonly unknown[] = []): Resolution | undefined {
    return this.#bySelector.get(selector)?.get(argumentsKey(args));
  }

  set(selector: string, resolution: Resolution): void {
    let resolutions = this.#bySelector.get(selector);
    if (!resolutions) {
      resolutions = new Map();
      this.#bySelector.set(selector, resolutions);
    }
    // A later status for equal arguments replaces the earlier one, so there is one record per
    // call.
    resolutions.set(argumentsKey(resolution.args), resolution);
  }

  delete(selector: string, args: readonly unknown[]): boolean {
    return this.#bySelector.get(selector)?.delete(argumentsKey(args)) ?? false;
  }

  clear(selector?: string): void {
    // Forgetting one selector leaves `era` as it is; only forgetting everything changes it.
    if (selector !== undefined) {
      this.#bySelector.delete(selector);
      return;
    }
    this.#bySelector.clear();
    this.era = {};
  }

  of(selector: string): readonly Resolution[] {
    // The copy lets a caller delete records while going through the list.
    return [...(this.#bySelector.get(selector)?.values() ?? [])];
  }

  hasStartedResolution = (selector: string, args?: readonly unknown[]) =>
    this.get(selector, args) !== undefined;

  hasFinishedResolution = (selector: string, args?: readonly unknown[]) => {
    const status = this.get(selector, args)?.status;
    // A failed call has ended too, so whoever waits for the end isn't left waiting.
    return status === 'finished' || status === 'failed';
  };

  hasResolutionFailed = (selector: string, args?: readonly unknown[]) =>
    this.get(selector, args)?.status === 'failed';

  getResolutionError = (selector: string, args?: readonly unknown[]) =>
    this.get(selector, args)?.error;

  isResolving = (selector: string, args?: readonly unknown[]) =>
    this.get(selector, args)?.status === 'resolving';

  getIsResolving = (selector: string, args?: readonly unknown[]) => {
    const resolution = this.get(selector, args);
    // Unlike `isResolving`, this gives undefined rather than false when nothing is recorded for
    // the call.
    return resolution && resolution.status === 'resolving';
  };

  getCachedResolvers = () =>
    Object.fromEntries(
      [...this.#bySelector].map(([selector, resolutions]) => [
        selector,
        [...resolutions.values()].map(({ args }) => args),
      ]),
    );
}
