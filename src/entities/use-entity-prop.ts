/*
 * Gives a component one field of a record in the manner of React's `useState`. Both values come
 * from the store, and the setter records an edit there without saving it.
 */
import { useCallback } from 'react';
import { useDispatch, useSelect } from '@/platform';
import { useEntityId } from './entity-provider';
import type { RecordKey } from './record';
import { store } from './store';

/** One field of a record: its edited value, a way to edit it, and its stored form. */
export function useEntityProp<Value = any>(
  kind: string,
  name: string,
  prop: string,
  id?: RecordKey,
): readonly [Value | undefined, (value: Value) => void, any] {
  // Called even when an id is given, because hooks have to run in the same order at each
  // rendering.
  const providerId = useEntityId(kind, name);
  const key = id ?? providerId;
  const [value, fullValue] = useSelect(
    (select) => {
      const { getEntityRecord, getEditedEntityRecord } = select(store);
      const record = getEntityRecord(kind, name, key);
      const edited = getEditedEntityRecord(kind, name, key);
      // Until the record is there, both values are undefined.
      return record && edited ? [edited[prop], record[prop]] : [];
    },
    [kind, name, key, prop],
  );
  const { editEntityRecord } = useDispatch(store);
  const setValue = useCallback(
    (newValue: Value) => editEntityRecord(kind, name, key, { [prop]: newValue }),
    [editEntityRecord, kind, name, key, prop],
  );
  return [value, setValue, fullValue];
}
