import { getBlockSupport } from '@/content';
import type { BlockStyleObject } from '@/document';
import { useHasColorPanel } from '@/panels';
import {
  colorAttributesToStyle,
  colorStyleToAttributes,
  type SupportAttributes,
  useBlockSettings,
} from '@/styles';
import { BlockSettings, type BlockSettingsProps } from '../block-settings';
import type { SupportedBlockProps } from '../page-block';
import { DetectedColorsContrastChecker } from './detected-colors';

export interface ColorGroupProps extends Pick<BlockSettingsProps, 'children'> {
  /** Works on a style, in which presets stand as references. */
  readonly resetAllFilter: (style: BlockStyleObject) => BlockStyleObject;
}

/** The place of a block's colours among its settings. */
export const ColorGroupInspectorControls = ({ resetAllFilter, children }: ColorGroupProps) => (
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

const withoutColors = ({ color: _, ...style }: BlockStyleObject): BlockStyleObject => style;

/** The colours of a block whose type has any. */
export function ColorEdit({ name, clientId, attributes }: SupportedBlockProps) {
  const settings = useBlockSettings(name);
  const { text, link } = settings.color;
  const hasGradient = attributes.gradient || attributes.style?.color?.gradient;
  const isChecked =
    !hasGradient &&
    (text || link) &&
    getBlockSupport(name, 'color')?.enableContrastChecker !== false;
  if (!useHasColorPanel(settings)) return null;
  return (
    <ColorGroupInspectorControls resetAllFilter={withoutColors}>
      {/* The colours to choose from stand here. */}
      {isChecked && <DetectedColorsContrastChecker clientId={clientId} />}
    </ColorGroupInspectorControls>
  );
}
