import { getAtPath, keepUsablePresets, setImmutably } from '@/document';
import type { ToolsPanelItemProps } from '@/page/controls';
import { cleanEmptyObject, getValueFromVariable, type PaletteSettings } from '@/styles';
import type { StylePanelProps } from './style-panel';

/** The members of a style, by paths such as "typography.fontSize". */
export interface StyleMembers {
  /** Those of the panel, with only presets in their lists. */
  readonly settings: StylePanelProps['settings'];
  /** What holds, with references to presets followed. Posts and themes may have anything there. */
  readonly read: (path: string) => any;
  /** What a path leads to, as a text; nothing for what is neither a text nor a number. */
  readonly show: (path: string) => string | undefined;
  /** What is empty or 0 is taken away. */
  readonly set: (path: string, value: unknown) => void;
  /** For an item whose control sets one member. `control` is its name among the default controls. */
  readonly item: (
    control: string,
    path: string,
  ) => Required<Pick<ToolsPanelItemProps, 'hasValue' | 'onDeselect' | 'isShownByDefault'>> &
    Pick<ToolsPanelItemProps, 'panelId'>;
}

export function getStyleMembers(props: StylePanelProps): StyleMembers {
  const { value, onChange, inheritedValue = value, panelId, defaultControls } = props;
  const settings = keepUsablePresets(props.settings);
  const read = (path: string) =>
    getValueFromVariable(
      { settings: settings as PaletteSettings },
      '',
      getAtPath(inheritedValue, path),
    );
  const set = (path: string, next: unknown) =>
    onChange(setImmutably(value, path.split('.'), next || undefined));
  return {
    settings,
    read,
    show(path) {
      const found = read(path);
      return typeof found === 'string' || typeof found === 'number' ? String(found) : undefined;
    },
    set,
    item: (control, path) => ({
      // A number 0 is a value, too; a record without any is none.
      hasValue: () => (cleanEmptyObject(getAtPath(value, path)) ?? '') !== '',
      onDeselect: () => set(path, undefined),
      isShownByDefault: Boolean(defaultControls?.[control]),
      panelId,
    }),
  };
}

/** The presets that a panel offers: those of the first origin that has a list, be it empty. */
export const getOfferedPresets = <Preset>(
  byOrigin: Partial<Readonly<Record<'custom' | 'theme' | 'default', readonly Preset[]>>> = {},
): readonly Preset[] => byOrigin.custom ?? byOrigin.theme ?? byOrigin.default ?? [];
