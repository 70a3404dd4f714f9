import { useMemo } from 'react';
import { type FormatEditProps, type FormatType, richText } from '@/content';
import { useRegistry, useSelect } from '@/platform';

export interface FormatTypeOptions {
  readonly clientId?: string;
  readonly identifier?: string;
  /** Links and the like are left out. */
  readonly withoutInteractiveFormatting?: boolean;
  /** Names; absent: all. */
  readonly allowedFormats?: readonly string[];
}

/** Plug-ins give them, and only they know what goes in and out. */
type Handler = (...args: any[]) => any;

const interactiveTags = new Set(
  'a audio button details embed iframe input label select textarea video'.split(' '),
);

/** The format types that a field offers, and what they do to its text by themselves. */
export function useFormatTypes(options: FormatTypeOptions) {
  const { clientId, identifier, withoutInteractiveFormatting, allowedFormats } = options;
  const field = useMemo(
    () => ({ richTextIdentifier: identifier, blockClientId: clientId }),
    [identifier, clientId],
  );
  const { formatTypes, ...selected } = useSelect(
    (select) => {
      const formatTypes = select(richText.store)
        .getFormatTypes()
        .filter(
          ({ name, tagName }) =>
            (!allowedFormats || allowedFormats.includes(name)) &&
            !(withoutInteractiveFormatting && interactiveTags.has(tagName)),
        );
      const selected: Record<string, object> = {};
      for (const type of formatTypes) {
        const read = type.__experimentalGetPropsForEditableTreePreparation as Handler | undefined;
        if (read) selected[type.name] = read(select, field);
      }
      return { formatTypes, ...selected } as SelectedTypes;
    },
    [field, allowedFormats, withoutInteractiveFormatting],
  );
  return { formatTypes, ...gatherHandlers(formatTypes, selected, useRegistry().dispatch, field) };
}

/** With what each type reads from the stores, under its name. */
type SelectedTypes = { readonly formatTypes: readonly FormatType[] } & Readonly<
  Record<string, object>
>;

function gatherHandlers(
  formatTypes: readonly FormatType[],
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

const none = {};

interface FormatEditViewsProps extends Pick<FormatEditProps, 'value' | 'onChange' | 'onFocus'> {
  readonly formatTypes: readonly FormatType[];
  /** Given to the edit views as `contentRef`. */
  readonly forwardedRef: unknown;
}

/** The views through which formats are applied: buttons of the toolbar, and what they open. */
export function FormatEdit({ formatTypes, forwardedRef, ...field }: FormatEditViewsProps) {
  const { value } = field;
  const object = richText.getActiveObject(value);
  return formatTypes.map(({ name, edit: Edit }) => {
    if (!Edit) return null;
    const format = richText.getActiveFormat(value, name);
    const isObjectActive = object?.type === name;
    return (
      <Edit
        key={name}
        {...field}
        isActive={format !== undefined}
        activeAttributes={format?.attributes ?? none}
        isObjectActive={isObjectActive}
        activeObjectAttributes={(isObjectActive && object.attributes) || none}
        contentRef={forwardedRef}
      />
    );
  });
}
