import { splitURL } from './address';

export type QueryValue = string | QueryArgs | readonly QueryValue[];
export interface QueryArgs {
  readonly [name: string]: QueryValue;
}

/** Encodes a text. Half a character pair, as cut texts end in, can't be encoded and is replaced. */
const encode = (text: string) => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));

function decode(text: string): string {
  try {
    return decodeURIComponent(text.replace(/\+/g, ' '));
  } catch {
    return text;
  }
}

/**
 * The "name=value" pairs of an argument. Lists and records become nested ones, a[0]=…&a[b]=…; what
 * has no value is left out.
 */
function writePairs(name: string, value: unknown): readonly string[] {
  if (value === undefined || value === null) return [];
  if (typeof value === 'object')
    return Object.entries(value).flatMap(([key, inner]) => writePairs(`${name}[${key}]`, inner));
  return [`${encode(name)}=${encode(String(value))}`];
}

export function buildQueryString(args: Readonly<Record<string, unknown>>): string {
  return Object.entries(args)
    .flatMap(([name, value]) => writePairs(name, value))
    .join('&');
}

const deepestNesting = 20;

/** The keys in the name of one "name=value" pair: "a[b][]" has a, b and an empty key. */
function keysOf(pair: string): readonly string[] {
  const [name = ''] = pair.split('=', 1);
  const [first = '', ...inner] = decode(name).split('[', deepestNesting);
  return [first, ...inner.map((key) => key.replace(/\].*$/s, ''))];
}

function readPairs(query: string | undefined): readonly string[] {
  return query?.split('&').filter(Boolean) ?? [];
}

type Tree = Map<string, string | Tree>;

function toValue(tree: string | Tree): QueryValue {
  if (typeof tree === 'string') return tree;
  const isList = [...tree.keys()].every((key, index) => key === String(index));
  return isList ? [...tree.values()].map(toValue) : toArgs(tree);
}

const toArgs = (tree: Tree): QueryArgs =>
  Object.fromEntries([...tree].map(([key, value]) => [key, toValue(value)]));

export function getQueryArgs(url: string): QueryArgs {
  const root: Tree = new Map();
  for (const pair of readPairs(splitURL(url).query)) {
    const keys = [...keysOf(pair)];
    const last = keys.pop()!;
    let tree = root;
    for (const key of keys) {
      const inner = tree.get(key);
      const next: Tree = inner instanceof Map ? inner : new Map();
      tree.set(key || String(tree.size), next);
      tree = next;
    }
    tree.set(last || String(tree.size), decode(/=(.*)$/s.exec(pair)?.[1] ?? ''));
  }
  return toArgs(root);
}

export function getQueryArg(url: string, name: string): QueryValue | undefined {
  const args = getQueryArgs(url);
  return Object.hasOwn(args, name) ? args[name] : undefined;
}

export const hasQueryArg = (url: string, name: string): boolean =>
  getQueryArg(url, name) !== undefined;

function withPairs(url: string, change: (pairs: readonly string[]) => readonly string[]): string {
  const [address = ''] = url.split('#', 1);
  const [base = ''] = address.split('?', 1);
  const query = change(readPairs(address.slice(base.length + 1))).join('&');
  return `${base}${query && `?${query}`}${url.slice(address.length)}`;
}

/** Adds arguments to an address. One that is there already is replaced in its place. */
export function addQueryArgs(url = '', args: Readonly<Record<string, unknown>> = {}): string {
  const fresh = new Map(Object.entries(args));
  return withPairs(url, (pairs) => [
    ...pairs.flatMap((pair) => {
      const name = keysOf(pair)[0];
      if (!Object.hasOwn(args, name)) return [pair];
      const written = writePairs(name, fresh.get(name));
      fresh.delete(name);
      return written;
    }),
    ...[...fresh].flatMap(([name, value]) => writePairs(name, value)),
  ]);
}

export const removeQueryArgs = (url: string, ...names: readonly string[]): string =>
  withPairs(url, (pairs) => pairs.filter((pair) => !names.includes(keysOf(pair)[0])));

/** The path with its query arguments sorted, so that equal requests have equal texts. */
export const normalizePath = (path: string): string =>
  withPairs(path, (pairs) => [...pairs].sort());
