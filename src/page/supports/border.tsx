/*
 * Shows the border panel for a block and carries its values both ways: attributes become a style
 * for the panel, and a changed style becomes attributes again. The inspector fill gets the same
 * two converters, so a reset of the whole group is stored like a single change.
 */
import { getBlockSupport } from '@/content';
import { BORDER_SUPPORT_KEY, borderAttributesToStyle, borderStyleToAttributes } from '@/styles';
import type { StyledBlockProps } from '../page-block';
import { BorderPanel, useHasBorderPanel } from '../panels/border/border-panel';
import { createInspectorFill } from './inspector-fill';

/**
 * Made once, outside of the component: a new component type at each drawing would have React mount
 * the panel anew.
 */
const BorderInspectorFill = createInspectorFill(
  'border',
  borderAttributesToStyle,
  borderStyleToAttributes,
);

/** The border of a block whose type has one. */
export function BorderEdit(block: StyledBlockProps) {
  const { name, clientId, attributes, setAttributes, settings } = block;
  if (!useHasBorderPanel(settings)) return null;
  return (
    <BorderPanel
      as={BorderInspectorFill}
      defaultControls={getBlockSupport(name, BORDER_SUPPORT_KEY)?.__experimentalDefaultControls}
      onChange={(next) => setAttributes(borderStyleToAttributes(next))}
      panelId={clientId}
      settings={settings}
      value={borderAttributesToStyle(attributes) ?? {}}
    />
  );
}
