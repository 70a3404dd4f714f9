import { getBlockSupport } from '@/content';
import type { BlockStyleObject } from '@/document';
import { cleanEmptyObject, type SupportAttributes } from '@/styles';
import type { StyledBlockProps } from '../page-block';
import { useHasTypographyPanel } from '../panels/typography/offered-typography';
import { TypographyPanel } from '../panels/typography/typography-panel';
import { createInspectorFill } from './inspector-fill';

/** What a block keeps beside its style: presets, by their slugs. */
const presets = {
  fontSize: 'var:preset|font-size|',
  fontFamily: 'var:preset|font-family|',
} as const;
const members = ['fontSize', 'fontFamily'] as const;

/** The style with presets as references. */
export function fontAttributesToStyle(attributes: SupportAttributes): BlockStyleObject {
  const { style } = attributes;
  const chosen = members.filter((member) => attributes[member]);
  const references = chosen.map((member) => [member, presets[member] + attributes[member]]);
  return { ...style, typography: { ...style?.typography, ...Object.fromEntries(references) } };
}

/** The attributes that keep such a style; those without a value are to be cleared. */
export function fontStyleToAttributes(style: BlockStyleObject): SupportAttributes {
  const typography = { ...style.typography };
  const slugs: Partial<Record<(typeof members)[number], string>> = {};
  for (const member of members) {
    const value = String(typography[member] ?? '');
    const isPreset = value.startsWith(presets[member]);
    slugs[member] = isPreset ? value.slice(presets[member].length) : undefined;
    if (isPreset) delete typography[member];
  }
  return { ...slugs, style: cleanEmptyObject({ ...style, typography }) };
}

const TypographyInspectorFill = createInspectorFill(
  'typography',
  fontAttributesToStyle,
  fontStyleToAttributes,
);

/** What the texts of a block look like, as far as its type and the theme let it be chosen. */
export function TypographyEdit(block: StyledBlockProps) {
  const { name, clientId, attributes, setAttributes, settings } = block;
  if (!useHasTypographyPanel(settings)) return null;
  return (
    <TypographyPanel
      as={TypographyInspectorFill}
      defaultControls={getBlockSupport(name, 'typography')?.__experimentalDefaultControls}
      onChange={(next) => setAttributes(fontStyleToAttributes(next))}
      panelId={clientId}
      settings={settings}
      value={fontAttributesToStyle(attributes)}
    />
  );
}
