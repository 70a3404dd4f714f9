import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  BottomSheet,
  Icon,
  UnitControl,
  __experimentalUseCustomUnits as useCustomUnits,
} from '@/controls';
import { type FontSizePreset, useSetting } from '@/document';
import { glyphs } from '@/icons';
import { __, isRTL, sprintf } from '@/platform';
import { getPxFromCssUnit } from '@/styles';

const { Cell, NavBar, SubSheet } = BottomSheet;

export interface FontSizePickerProps {
  /** A CSS length or a number of pixels. */
  readonly value?: string | number;
  /** Gets nothing for the default size. */
  readonly onChange: (size?: string | number) => void;
}

interface SizeListProps extends FontSizePickerProps {
  readonly fontSizes: readonly FontSizePreset[];
  readonly disableCustomFontSizes: boolean;
}

/** What a length is in this window, as the theme's presets have it: "16px". */
function usePixels(value?: string | number): string | undefined {
  const { width, height } = useWindowDimensions();
  if (value === undefined || value === '') return undefined;
  return getPxFromCssUnit(String(value), { width, height, fontSize: 16 }) ?? undefined;
}

/** A row with the size of the text, and the page on which another one is chosen. */
function SizeList({ fontSizes, value, onChange, disableCustomFontSizes }: SizeListProps) {
  const [isShown, setShown] = useState(false);
  const navigation = useNavigation<{ navigate(name: string): void; goBack(): void }>();
  const units = useCustomUnits({ availableUnits: ['px', 'em', 'rem'] });
  const pixels = usePixels(value);
  const chosen = fontSizes.find(({ sizePx }) => sizePx && sizePx === pixels);
  const name = chosen?.name ?? 'Custom';

  function goBack() {
    setShown(false);
    navigation.goBack();
  }
  const choose = (size?: string) => () => {
    goBack();
    onChange(size);
  };

  const row = (
    <Cell
      accessibilityHint={sprintf(__('Navigates to select %s'), name)}
      accessibilityLabel={name}
      accessibilityRole="button"
      label={__('Font Size')}
      onPress={() => {
        navigation.navigate(SubSheet.screenName);
        setShown(true);
      }}
      separatorType="none"
      // translators: %1$s: a font size's name, such as "Large". %2$s: the size in pixels.
      value={pixels ? sprintf(__('%1$s (%2$s)'), name, pixels) : __('Default')}
    >
      <View style={isRTL() && styles.mirrored}>
        <Icon icon={glyphs.chevronRight} />
      </View>
    </Cell>
  );
  return (
    <SubSheet navigationButton={row} showSheet={isShown}>
      <NavBar>
        <NavBar.BackButton onPress={goBack} />
        <NavBar.Heading>{__('Font Size')}</NavBar.Heading>
      </NavBar>
      <View style={styles.sizes}>
        <Cell
          accessibilityHint={__('Double tap to select default font size')}
          accessibilityLabel={pixels ? __('Default') : __('Selected: Default')}
          accessibilityRole="button"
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
              accessibilityRole="button"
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
            label={__('Custom')}
            max={200}
            min={0}
            onChange={(size) => onChange(size || undefined)}
            step={1}
            units={units}
            value={pixels ? Number.parseFloat(pixels) : undefined}
          />
        )}
      </View>
    </SubSheet>
  );
}

/** With the sizes that the theme offers. */
export function FontSizePicker(props: FontSizePickerProps) {
  const fontSizes = useSetting('typography.fontSizes') ?? [];
  const disableCustomFontSizes = !useSetting('typography.customFontSize');
  return <SizeList {...props} {...{ fontSizes, disableCustomFontSizes }} />;
}

const styles = StyleSheet.create({
  sizes: { paddingHorizontal: 16 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
