import { useEntityRecord } from '@/entities';
import { useEntityRecords, useResourcePermissions } from '@/entities/use-entity-record';
import { deprecated } from '@/platform';

/** Works as before, and tells the plug-in's makers of the hook's new name. */
function underFormerName<Hook extends (...args: any[]) => unknown>(
  formerName: string,
  name: string,
  hook: Hook,
): Hook {
  const former = (...args: unknown[]) => {
    deprecated(`qz.data.${formerName}`, { since: '6.1', alternative: `qz.data.${name}` });
    return hook(...args);
  };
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
