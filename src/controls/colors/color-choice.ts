import { createContext, useRef, useState } from 'react';
import type { ColorGroup, GradientGroup } from '@/styles';
import { useSettled } from '../rows/settled';
import { colorsUtils } from './solid-or-gradient';

/** What is to be chosen, and who hears of it. A row that leads here hands it over as it navigates. */
export interface ColorSettingsParams {
  /** A colour or a gradient. */
  readonly colorValue?: string;
  /** Gets every solid colour on the way to the one that stays; nothing where there was none. */
  readonly onColorChange?: (color: string | undefined) => void;
  /** Takes the chosen gradient. Without this there are none to choose. */
  readonly onGradientChange?: (gradient: string | undefined) => void;
  readonly onColorCleared?: () => void;
  /**
   * The choice has been made, or taken back: what was reported since the last one belongs together.
   * Called in place of what rows call when they have settled.
   */
  readonly onComplete?: () => void;
  /** What the colour is for. */
  readonly label?: string;
  readonly hideNavigation?: boolean;
}

export interface ColorSettingsProps extends ColorSettingsParams {
  /** The palettes to choose from. */
  readonly defaultSettings: {
    readonly colors: readonly ColorGroup[];
    readonly gradients: readonly GradientGroup[];
  };
}

/** The choice as its screens share it. */
export interface ColorChoice extends Omit<ColorSettingsProps, 'onComplete'> {
  /** What has been chosen so far. */
  readonly value?: string;
  readonly isGradient: boolean;
  /** One of `colorsUtils.segments`. */
  readonly segment: string;
  readonly setSegment: (segment: string) => void;
  /** Shows a value in the post; it isn't chosen yet. */
  readonly tryOut: (value: string | undefined) => void;
  /** Chooses what was tried out last. */
  readonly settle: () => void;
  readonly choose: (value: string | undefined) => void;
  readonly clear: () => void;
}

export const ColorChoiceContext = createContext<ColorChoice>(undefined!);

export function useColorChoice(settings: ColorSettingsProps): ColorChoice {
  const { colorValue, onColorChange, onGradientChange, onColorCleared } = settings;
  const settled = useSettled();
  const { onComplete = settled } = settings;
  const [value, setValue] = useState(colorValue);
  /** Changes with every step of a finger, and draws nothing here. */
  const tried = useRef(colorValue);
  const isGradient = colorsUtils.isGradient(value);
  const offersGradients = isGradient && onGradientChange !== undefined;
  const [segment, setSegment] = useState(colorsUtils.segments[Number(offersGradients)]);

  function tryOut(next: string | undefined) {
    tried.current = next;
    // A gradient may come back while colours are offered, from a picker that was given up.
    if (colorsUtils.isGradient(next)) onGradientChange?.(next);
    else onColorChange?.(next);
  }
  function settle() {
    setValue(tried.current);
    onComplete();
  }
  return {
    ...settings,
    value,
    isGradient,
    segment,
    setSegment,
    tryOut,
    settle,
    choose(next) {
      tryOut(next);
      settle();
    },
    clear() {
      tried.current = undefined;
      onColorCleared?.();
      settle();
    },
  };
}
