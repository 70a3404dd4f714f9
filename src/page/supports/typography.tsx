import { useMemo } from 'react';
import { getBlockSupport } from '@/content';
import type { BlockStyleObject } from '@/document';
import { cleanEmptyObject, type SupportAttributes, useBlockSettings } from '@/styles';
import { BlockSettings } from '../block-settings';
import type { SupportedBlockProps } from '../page-block';
import type { StyleItemsProps } from '../panels/style-panel';
import { useHasTypographyPanel } from '../panels/typography/offered-typography';
import { TypographyPanel } from '../panels/typography/typography-panel';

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

/** The place of the look of a block's texts among its settings. */
const TypographyInspectorFill = ({ resetAllFilter, children }: StyleItemsProps) => (
  <BlockSettings
    group="typography"
    resetAllFilter={(attributes: SupportAttributes) => ({
      ...attributes,
      ...fontStyleToAttributes(resetAllFilter(fontAttributesToStyle(attributes))),
    })}
  >
    {children}
  </BlockSettings>
);

/** What the texts of a block look like, as far as its type and the theme let it be chosen. */
export function TypographyEdit({ name, clientId, attributes, setAttributes }: SupportedBlockProps) {
  const { style, fontSize, fontFamily } = attributes;
  const settings = useBlockSettings(name);
  const value = useMemo(
    () => fontAttributesToStyle({ style, fontSize, fontFamily }),
    [style, fontSize, fontFamily],
  );
  if (!useHasTypographyPanel(settings)) return null;
  return (
    <TypographyPanel
      as={TypographyInspectorFill}
      defaultControls={getBlockSupport(name, 'typography')?.__experimentalDefaultControls}
      onChange={(next) => setAttributes(fontStyleToAttributes(next))}
      panelId={clientId}
      settings={settings}
      value={value}
    />
  );
}
