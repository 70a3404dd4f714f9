/*
 * Shows the colour panel for a block, translating its attributes to a style and each change back
 * to attributes. The contrast checker goes in as a child of the panel and gets only the client id,
 * since it reads the colours from the block's element and not from the value here.
 */
import { getBlockSupport } from '@/content';
import { useHasColorPanel } from '@/panels';
import { colorAttributesToStyle, colorStyleToAttributes } from '@/styles';
import type { StyledBlockProps } from '../page-block';
import { ColorPanel } from '../panels/color/color-panel';
import { DetectedColorsContrastChecker } from './detected-colors';
import { createInspectorFill } from './inspector-fill';

/** The place of a block's colours among its settings. */
export const ColorGroupInspectorControls = createInspectorFill(
  'color',
  colorAttributesToStyle,
  colorStyleToAttributes,
);

/** The colours of a block whose type has any, with a warning of pale on pale. */
export function ColorEdit(block: StyledBlockProps) {
  const { name, clientId, attributes, setAttributes, settings } = block;
  const value = colorAttributesToStyle(attributes);
  const support = getBlockSupport(name, 'color');
  // A gradient has no single colour to compare with, so it turns the check off. Otherwise text or
  // link colours must be on offer, and only an explicit false in the type's support opts out: a
  // missing entry leaves the check on.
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
