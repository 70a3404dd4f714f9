import type { ComponentType } from 'react';

export interface SampleProps {
  /** Keeps a value for tests, which read all of them as `controls.reports`. */
  readonly report: (value: unknown) => void;
}

/** Shows one control. */
type Sample = ComponentType<SampleProps>;

/** How each sample is loaded: every file of `samples/` has one as its default export. */
export const samples: ReadonlyMap<string, () => Promise<{ readonly default: Sample }>> = new Map(
  Object.entries(import.meta.glob<{ readonly default: Sample }>('./samples/*.tsx')).map(
    ([path, load]) => [path.replace(/^.*\/|\.tsx$/g, ''), load],
  ),
);
