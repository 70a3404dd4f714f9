import { hasBlockSupport } from '@/content';
import type { BlockSupport } from './support';

/** An early name for what `apiVersion` 2 says: the save places the root's properties itself. */
export const lightBlockWrapper: BlockSupport = {
  registration: {
    'core/compat/migrateLightBlockWrapper': (type) =>
      (type.apiVersion ?? 1) < 2 && hasBlockSupport(type, 'lightBlockWrapper')
        ? { ...type, apiVersion: 2 }
        : type,
  },
};
