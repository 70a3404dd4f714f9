import type { IconSource } from '../button/any-icon';

/** How one of several things looks in a list. */
interface Entry {
  readonly label: string;
  readonly icon?: IconSource;
  readonly disabled?: boolean;
  /** Stands below a line. */
  readonly separated?: boolean;
  /** On iOS: shown as dangerous. */
  readonly isDestructive?: boolean;
}

/** A value that a setting can have. */
export interface PickerOption<Value = string> extends Entry {
  readonly value: Value;
}

/** Something that can be done, in a menu or below settings. */
export interface Action extends Entry {
  readonly onPress: () => void;
}
