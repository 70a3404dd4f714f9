import { __, sprintf, useTimer } from '@/platform';
import { announce, isIOS } from '@/platform/device';

/** A row with a number, as a screen reader needs it. */
export interface AdjustableRow {
  readonly label?: string;
  /** What the number is, where "Value" says too little. */
  readonly settingLabel?: string;
  readonly unitLabel?: string;
  readonly value?: number;
  readonly openUnitPicker?: () => void;
}

export function describeNumber(row: AdjustableRow): string {
  const { label = '', settingLabel = __('Value'), value = '', unitLabel } = row;
  return unitLabel
    ? // translators: %1$s: a setting's name. %2$s: what its number is. %3$s: the number. %4$s: its unit.
      sprintf(__('%1$s. %2$s is %3$s %4$s.'), label, settingLabel, value, unitLabel)
    : // translators: %1$s: a setting's name. %2$s: what its number is. %3$s: the number.
      sprintf(__('%1$s. %2$s is %3$s.'), label, settingLabel, value);
}

/** Says a text a moment later, and of several only the last; Android says new values by itself. */
export function useLateAnnouncement() {
  const timer = useTimer();
  return (text: string) => {
    if (isIOS()) timer.start(() => announce(text), 300);
  };
}
