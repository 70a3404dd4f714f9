import { useMemo } from 'react';
import type { FormatType } from '@/content';
import { attempt, useRegistry, useSelect } from '@/platform';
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
      const selected: Record<string, object | undefined> = {};
      for (const type of formatTypes) {
        const read = type.__experimentalGetPropsForEditableTreePreparation;
        if (read) selected[type.name] = attempt(() => read(select, field));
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
  selected: Readonly<Record<string, object | undefined>>,
  dispatch: unknown,
  field: object,
) {
  const prepareHandlers: Handler[] = [];
  const valueHandlers: Handler[] = [];
  const changeHandlers: Handler[] = [];
  const dependencies: unknown[] = [];
  const gather = (type: FormatType) => {
    const prepare = type.__experimentalCreatePrepareEditableTree;
    const change = type.__experimentalCreateOnChangeEditableValue;
    const getActions = type.__experimentalGetPropsForEditableTreeChangeHandler as
      | Handler
      | undefined;
    const own = selected[type.name] ?? {};
    const prepared = prepare?.(own, field);
    const changed = change?.({ ...own, ...getActions?.(dispatch, field) }, field);
    if (prepared) {
      (change ? valueHandlers : prepareHandlers).push(prepared);
      dependencies.push(...Object.values(own));
    }
    if (changed) changeHandlers.push(changed);
  };
  for (const type of formatTypes) attempt(() => gather(type));
  return { prepareHandlers, valueHandlers, changeHandlers, dependencies };
}
