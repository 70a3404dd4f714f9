import { useMemo } from 'react';
import type { FormatType } from '@/content';
import { useRegistry, useSelect } from '@/platform';
import { type OfferedFormatsOptions, useOfferedFormats } from './format-types';

interface FieldFormatsOptions extends OfferedFormatsOptions {
  /** The block whose text it is, and the attribute that keeps it. */
  readonly clientId?: string;
  readonly identifier?: string;
}

/** Plug-ins give them, and only they know what goes in and out. */
type Handler = (...args: any[]) => any;

/**
 * For plug-ins with fields of their own: the format types that a field offers, and what these would
 * do to its text by themselves. No field of this editor applies the handlers.
 */
export function useFormatTypes(options: FieldFormatsOptions) {
  const { clientId, identifier } = options;
  const formatTypes = useOfferedFormats(options);
  const field = useMemo(
    () => ({ richTextIdentifier: identifier, blockClientId: clientId }),
    [identifier, clientId],
  );
  const selected = useSelect(
    (select) => {
      const selected: Record<string, object> = {};
      for (const type of formatTypes) {
        const read = type.__experimentalGetPropsForEditableTreePreparation;
        if (read) selected[type.name] = read(select, field);
      }
      return selected;
    },
    [formatTypes, field],
  );
  return { formatTypes, ...gatherHandlers(formatTypes, selected, useRegistry().dispatch, field) };
}

function gatherHandlers(
  formatTypes: readonly FormatType[],
  /** What each type reads from the stores, under its name. */
  selected: Readonly<Record<string, object>>,
  dispatch: unknown,
  field: object,
) {
  const prepareHandlers: Handler[] = [];
  const valueHandlers: Handler[] = [];
  const changeHandlers: Handler[] = [];
  const dependencies: unknown[] = [];
  for (const type of formatTypes) {
    const prepare = type.__experimentalCreatePrepareEditableTree;
    const change = type.__experimentalCreateOnChangeEditableValue;
    const own = selected[type.name] ?? {};
    if (prepare) {
      (change ? valueHandlers : prepareHandlers).push(prepare(own, field));
      dependencies.push(...Object.values(own));
    }
    if (change) {
      const getActions = type.__experimentalGetPropsForEditableTreeChangeHandler as
        | Handler
        | undefined;
      changeHandlers.push(change({ ...own, ...getActions?.(dispatch, field) }, field));
    }
  }
  return { prepareHandlers, valueHandlers, changeHandlers, dependencies };
}
