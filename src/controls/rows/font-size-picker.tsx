import { useWindowDimensions } from 'react-native';
import { __, sprintf } from '@/platform';
import { getPxFromCssUnit } from '@/styles';
import { Cell } from '../bottom-sheet/cell';
import { PageRow } from '../bottom-sheet/page-row';
import { useCustomUnits } from './css-units';
import { UnitControl } from './unit-control';

export interface OfferedFontSize {
  readonly slug: string;
  readonly name?: string;
  /** "16px". Without it, or with 0, the size isn't offered. */
  readonly sizePx?: string | null;
}

export interface FontSizePickerProps {
  readonly fontSizes?: readonly OfferedFontSize[];
  /** A CSS length or a number of pixels. */
  readonly value?: string | number;
  /** Gets nothing for the default size. */
  readonly onChange: (size?: string | number) => void;
  readonly disableCustomFontSizes?: boolean;
}

/** How large a text is where neither the theme nor the block says anything, in pixels. */
const usualSize = 16;

/** What a length is in this window, as the theme's presets have it: "16px". */
function usePixels(value?: string | number): string | undefined {
  const { width, height } = useWindowDimensions();
  if (value === undefined || value === '') return undefined;
  return getPxFromCssUnit(value, { width, height, fontSize: usualSize }) ?? undefined;
}

/** A row with the size of a text, and the page on which another one is chosen. */
export function FontSizePicker(props: FontSizePickerProps) {
  const { fontSizes = [], value, onChange, disableCustomFontSizes = false } = props;
  const units = useCustomUnits({ availableUnits: ['px', 'em', 'rem'] });
  const pixels = usePixels(value);
  const name = fontSizes.find(({ sizePx }) => sizePx && sizePx === pixels)?.name ?? __('Custom');
  // translators: %1$s: a font size's name, such as "Large". %2$s: the size in pixels.
  const present = pixels ? sprintf(__('%1$s (%2$s)'), name, pixels) : __('Default');
  const label = __('Font Size');

  return (
    <PageRow
      accessibilityHint={sprintf(__('Navigates to select %s'), label)}
      accessibilityLabel={sprintf(__('%1$s. Currently selected: %2$s'), label, present)}
      label={label}
      value={present}
    >
      {(goBack) => {
        const choose = (size?: string) => () => {
          goBack();
          onChange(size);
        };
        return (
          <>
            <Cell
              accessibilityHint={__('Double tap to select default font size')}
              accessibilityLabel={pixels ? __('Default') : __('Selected: Default')}
              isSelected={!pixels}
              label={__('Default')}
              leftAlign
              onPress={choose()}
              separatorType="none"
            />
            {fontSizes.map(({ slug, name: label = slug, sizePx }) => {
              if (!sizePx || !Number.parseFloat(sizePx)) return null;
              const isSelected = sizePx === pixels;
              return (
                <Cell
                  accessibilityHint={__('Double tap to select font size')}
                  accessibilityLabel={isSelected ? sprintf(__('Selected: %s'), label) : label}
                  isSelected={isSelected}
                  key={slug}
                  label={label}
                  leftAlign
                  onPress={choose(sizePx)}
                  separatorType="none"
                  subLabel={sizePx}
                />
              );
            })}
            {!disableCustomFontSizes && (
              <UnitControl
                initialPosition={usualSize}
                label={__('Custom')}
                max={200}
                min={0}
                onChange={(size) => onChange(size || undefined)}
                step={1}
                units={units}
                value={pixels ? Number.parseFloat(pixels) : undefined}
              />
            )}
          </>
        );
      }}
    </PageRow>
  );
}
