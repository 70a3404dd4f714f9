import { isShallowEqualArrays } from '@/platform';

/** Gives the last result again as long as the arguments are the identical ones. */
export function rememberLast<Args extends unknown[], Result>(compute: (...args: Args) => Result) {
  let last: { readonly args: Args; readonly result: Result } | undefined;
  return (...args: Args): Result => {
    if (!last || !isShallowEqualArrays(args, last.args)) last = { args, result: compute(...args) };
    return last.result;
  };
}
