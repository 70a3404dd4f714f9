import { __, _x, sprintf } from '@/platform';

/** How letters look, as CSS has it; what is absent comes from elsewhere. */
export interface FontAppearance {
  readonly fontStyle?: string;
  readonly fontWeight?: string;
}

export interface AppearanceOption {
  readonly key: string;
  readonly name: string;
  readonly style: FontAppearance;
}

const getStyles = () => [
  { name: _x('Regular', 'font style'), value: 'normal' },
  { name: _x('Italic', 'font style'), value: 'italic' },
];

const getWeights = () => [
  { name: _x('Thin', 'font weight'), value: '100' },
  { name: _x('Extra Light', 'font weight'), value: '200' },
  { name: _x('Light', 'font weight'), value: '300' },
  { name: _x('Regular', 'font weight'), value: '400' },
  { name: _x('Medium', 'font weight'), value: '500' },
  { name: _x('Semi Bold', 'font weight'), value: '600' },
  { name: _x('Bold', 'font weight'), value: '700' },
  { name: _x('Extra Bold', 'font weight'), value: '800' },
  { name: _x('Black', 'font weight'), value: '900' },
];

/** What can be chosen: styles, weights or each of them together. The first one takes both away. */
export function getAppearanceOptions(
  hasStyles: boolean,
  hasWeights: boolean,
): readonly AppearanceOption[] {
  const styles = hasStyles ? getStyles() : [];
  const weights = hasWeights ? getWeights() : [];
  const byDefault = { key: 'default', name: __('Default'), style: {} };
  if (!hasWeights)
    return [
      byDefault,
      ...styles.map(({ name, value }) => ({ key: value, name, style: { fontStyle: value } })),
    ];
  if (!hasStyles)
    return [
      byDefault,
      ...weights.map(({ name, value }) => ({ key: value, name, style: { fontWeight: value } })),
    ];
  const both = styles.flatMap((style) =>
    weights.map((weight) => ({
      key: `${style.value}-${weight.value}`,
      name:
        style.value === 'normal' ? weight.name : sprintf(__('%1$s %2$s'), weight.name, style.name),
      style: { fontStyle: style.value, fontWeight: weight.value },
    })),
  );
  return [byDefault, ...both];
}

export const findAppearance = (
  options: readonly AppearanceOption[],
  { fontStyle, fontWeight }: FontAppearance,
): AppearanceOption =>
  options.find(({ style }) => style.fontStyle === fontStyle && style.fontWeight === fontWeight) ??
  options[0];

/** What the choice is called, and a sentence that says what is chosen. */
export function getAppearanceTexts(hasStyles: boolean, hasWeights: boolean, chosen: string) {
  if (!hasWeights)
    return {
      label: __('Font style'),
      description: sprintf(__('Currently selected font style: %s'), chosen),
    };
  if (!hasStyles)
    return {
      label: __('Font weight'),
      description: sprintf(__('Currently selected font weight: %s'), chosen),
    };
  return {
    label: __('Appearance'),
    description: sprintf(__('Currently selected font appearance: %s'), chosen),
  };
}
