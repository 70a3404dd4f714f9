import { useMemo } from 'react';
import { getBlockSupport } from '@/content';
import { useHasColorPanel } from '@/panels';
import {
  colorAttributesToStyle,
  colorStyleToAttributes,
  type SupportAttributes,
  useBlockSettings,
} from '@/styles';
import { BlockSettings } from '../block-settings';
import type { SupportedBlockProps } from '../page-block';
import { ColorPanel } from '../panels/color/color-panel';
import type { StyleItemsProps } from '../panels/style-panel';
import { DetectedColorsContrastChecker } from './detected-colors';

/** The place of a block's colours among its settings. */
export const ColorGroupInspectorControls = ({
  resetAllFilter,
  children,
}: Pick<StyleItemsProps, 'resetAllFilter' | 'children'>) => (
  <BlockSettings
    group="color"
    resetAllFilter={(attributes: SupportAttributes) => ({
      ...attributes,
      ...colorStyleToAttributes(resetAllFilter(colorAttributesToStyle(attributes))),
    })}
  >
    {children}
  </BlockSettings>
);

/** The colours of a block whose type has any, with a warning of pale on pale. */
export function ColorEdit({ name, clientId, attributes, setAttributes }: SupportedBlockProps) {
  const { style, textColor, backgroundColor, gradient } = attributes;
  const settings = useBlockSettings(name);
  const value = useMemo(
    () => colorAttributesToStyle({ style, textColor, backgroundColor, gradient }),
    [style, textColor, backgroundColor, gradient],
  );
  const support = getBlockSupport(name, 'color');
  const isChecked =
    !value.color?.gradient &&
    (settings.color.text || settings.color.link) &&
    support?.enableContrastChecker !== false;
  if (!useHasColorPanel(settings)) return null;
  return (
    <ColorPanel
      as={ColorGroupInspectorControls}
      defaultControls={support?.__experimentalDefaultControls}
      onChange={(next) => setAttributes(colorStyleToAttributes(next))}
      panelId={clientId}
      settings={settings}
      value={value}
    >
      {isChecked && <DetectedColorsContrastChecker clientId={clientId} />}
    </ColorPanel>
  );
}
