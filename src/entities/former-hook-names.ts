/*
 * Wraps three hooks under their former names: each wrapper reports the deprecation on every call,
 * then hands its arguments to the hook and returns what that gives.
 */
import { deprecated } from '@/platform';
import { useEntityRecord, useEntityRecords } from './use-entity-record';
import { useResourcePermissions } from './use-resource-permissions';

function underFormerName<Hook extends (...args: any[]) => unknown>(
  formerName: string,
  name: string,
  hook: Hook,
): Hook {
  const former = (...args: unknown[]) => {
    deprecated(`qz.data.${formerName}`, { since: '6.1', alternative: `qz.data.${name}` });
    return hook(...args);
  };
  // The cast gives callers the hook's own signature, which the rest parameter of unknown values
  // would hide.
  return former as Hook;
}

export const __experimentalUseEntityRecord = underFormerName(
  '__experimentalUseEntityRecord',
  'useEntityRecord',
  useEntityRecord,
);
export const __experimentalUseEntityRecords = underFormerName(
  '__experimentalUseEntityRecords',
  'useEntityRecords',
  useEntityRecords,
);
export const __experimentalUseResourcePermissions = underFormerName(
  '__experimentalUseResourcePermissions',
  'useResourcePermissions',
  useResourcePermissions,
);
