// What the block editor's `privateApis` holds in a web page, beside `private-names.ts`.

export {
  AdvancedPanel,
  BorderPanel,
  ColorPanel,
  DimensionsPanel,
  EffectsPanel,
  FiltersPanel,
  TypographyPanel,
  useHasBorderPanel,
  useHasDimensionsPanel,
  useHasEffectsPanel,
  useHasFiltersPanel,
  useHasTypographyPanel,
} from '@/page';
