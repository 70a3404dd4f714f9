import type { AllowList } from '../settings/settings';

/** No name stands for the top level, which counts as the post's content. */
export function isAllowed<Fallback>(
  list: AllowList | null | undefined,
  name: string | null,
  fallback: Fallback,
): boolean | Fallback {
  if (typeof list === 'boolean') return list;
  if (!list) return fallback;
  return list.includes(name ?? 'core/post-content');
}
