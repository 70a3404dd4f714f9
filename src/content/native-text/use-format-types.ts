import { useMemo } from 'react';
import { type FormatType, richText } from '@/content';
import { useRegistry, useSelect } from '@/platform';

export interface FormatTypeOptions {
  readonly clientId?: string;
  readonly identifier?: string;
  /** Links and the like are left out. */
  readonly withoutInteractiveFormatting?: boolean;
  /** Names; absent: all. */
  readonly allowedFormats?: readonly string[];
}

type Handler = (...args: any[]) => any;

const interactiveTags = new Set(
  'a audio button details embed iframe input label select textarea video'.split(' '),
);

/** The format types that a field offers, and what they do to its text by themselves. */
export function useFormatTypes(options: FormatTypeOptions) {
  const { clientId, identifier, withoutInteractiveFormatting, allowedFormats } = options;
  const all = useSelect((select) => select(richText.store).getFormatTypes(), []);
  const formatTypes = useMemo(
    () =>
      all.filter(
        ({ name, tagName }) =>
          (!allowedFormats || allowedFormats.includes(name)) &&
          !(withoutInteractiveFormatting && interactiveTags.has(tagName)),
      ),
    [all, allowedFormats, withoutInteractiveFormatting],
  );
  const field = useMemo(
    () => ({ richTextIdentifier: identifier, blockClientId: clientId }),
    [identifier, clientId],
  );
  const { dispatch } = useRegistry();
  const selected = useSelect(
    (select) =>
      Object.fromEntries(
        formatTypes.flatMap((type) => {
          const read = type.__experimentalGetPropsForEditableTreePreparation as Handler | undefined;
          return read ? [[type.name, read(select, field)]] : [];
        }),
      ) as Readonly<Record<string, object | undefined>>,
    [formatTypes, field],
  );
  return useMemo(
    () => ({ formatTypes, ...gatherHandlers(formatTypes, selected, dispatch, field) }),
    [formatTypes, selected, dispatch, field],
  );
}

function gatherHandlers(
  formatTypes: readonly FormatType[],
  selected: Readonly<Record<string, object | undefined>>,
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
