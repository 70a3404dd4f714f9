import { useMemo } from 'react';
import { getBlockSupport } from '@/content';
import {
  BORDER_SUPPORT_KEY,
  borderAttributesToStyle,
  borderStyleToAttributes,
  type SupportAttributes,
  useBlockSettings,
} from '@/styles';
import { BlockSettings } from '../block-settings';
import type { SupportedBlockProps } from '../page-block';
import { BorderPanel, useHasBorderPanel } from '../panels/border/border-panel';
import type { StyleItemsProps } from '../panels/style-panel';

/** The place of a block's border among its settings. */
const BorderInspectorFill = ({ resetAllFilter, children }: StyleItemsProps) => (
  <BlockSettings
    group="border"
    resetAllFilter={(attributes: SupportAttributes) => ({
      ...attributes,
      ...borderStyleToAttributes(resetAllFilter(borderAttributesToStyle(attributes) ?? {})),
    })}
  >
    {children}
  </BlockSettings>
);

/** The border of a block whose type has one. */
export function BorderEdit({ name, clientId, attributes, setAttributes }: SupportedBlockProps) {
  const { style, borderColor } = attributes;
  const settings = useBlockSettings(name);
  const value = useMemo(
    () => borderAttributesToStyle({ style, borderColor }) ?? {},
    [style, borderColor],
  );
  if (!useHasBorderPanel(settings)) return null;
  return (
    <BorderPanel
      as={BorderInspectorFill}
      defaultControls={getBlockSupport(name, BORDER_SUPPORT_KEY)?.__experimentalDefaultControls}
      onChange={(next) => setAttributes(borderStyleToAttributes(next))}
      panelId={clientId}
      settings={settings}
      value={value}
    />
  );
}
