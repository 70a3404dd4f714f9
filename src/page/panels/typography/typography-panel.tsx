import type { ComponentType } from 'react';
import type { BlockStyleObject } from '@/document';
import { ToolsPanelItem } from '@/page/controls';
import { __ } from '@/platform';
import type { BlockStyleSettings } from '@/styles';
import { getStyleMembers } from '../style-members';
import { StylePanel, type StylePanelProps } from '../style-panel';
import {
  FontAppearanceControl,
  FontFamilyControl,
  FontSizeControl,
  LetterSpacingControl,
  LineHeightControl,
  TextColumnsControl,
} from './font-controls';
import { getOfferedTypography, type TextMember, textMembers } from './offered-typography';
import { TextDecorationControl, TextTransformControl } from './text-choices';

interface MemberControl {
  readonly getLabel: () => string;
  readonly Control: ComponentType<{
    readonly value?: string;
    readonly onChange: (value?: string | number) => void;
  }>;
  readonly className?: string;
}

const memberControls: Readonly<Record<TextMember, MemberControl>> = {
  lineHeight: {
    getLabel: () => __('Line height'),
    Control: LineHeightControl,
    className: 'single-column',
  },
  letterSpacing: {
    getLabel: () => __('Letter spacing'),
    Control: LetterSpacingControl,
    className: 'single-column',
  },
  textColumns: {
    getLabel: () => __('Text columns'),
    Control: TextColumnsControl,
    className: 'single-column',
  },
  textDecoration: {
    getLabel: () => __('Text decoration'),
    Control: TextDecorationControl,
    className: 'single-column',
  },
  textTransform: { getLabel: () => __('Letter case'), Control: TextTransformControl },
};

const byDefault = Object.fromEntries(
  ['fontFamily', 'fontSize', 'fontAppearance', ...textMembers].map((name) => [name, true]),
);

const resetAllFilter = (style: BlockStyleObject): BlockStyleObject => ({
  ...style,
  typography: {},
});

/** The reference to the preset that was picked, else the value itself. */
const refer = (kind: string, preset: { readonly slug: string } | undefined, value: unknown) =>
  preset?.slug ? `var:preset|${kind}|${preset.slug}` : value;

const getAppearanceLabel = ({ fontStyle, fontWeight }: BlockStyleSettings['typography']) => {
  if (!fontStyle) return __('Font weight');
  return fontWeight ? __('Appearance') : __('Font style');
};

/** What texts look like. */
export function TypographyPanel(props: StylePanelProps) {
  const { value, onChange, defaultControls = byDefault } = props;
  const { settings, show, set, item } = getStyleMembers({ ...props, defaultControls });
  const { typography = {} } = settings;
  const offered = getOfferedTypography(settings);
  const { fontFamilies, fontSizes } = offered;
  const setAppearance = ({ fontStyle, fontWeight }: BlockStyleObject['typography'] = {}) =>
    onChange({ ...value, typography: { ...value?.typography, fontStyle, fontWeight } });
  return (
    <StylePanel {...props} label={__('Typography')} resetAllFilter={resetAllFilter}>
      {fontFamilies.length > 0 && (
        <ToolsPanelItem {...item('fontFamily', 'typography.fontFamily')} label={__('Font family')}>
          <FontFamilyControl
            fontFamilies={fontFamilies}
            onChange={(family) => {
              const preset = fontFamilies.find(({ fontFamily }) => fontFamily === family);
              set('typography.fontFamily', refer('font-family', preset, family));
            }}
            value={show('typography.fontFamily')}
          />
        </ToolsPanelItem>
      )}
      {offered.hasSizes && (
        <ToolsPanelItem {...item('fontSize', 'typography.fontSize')} label={__('Font size')}>
          <FontSizeControl
            disableCustomFontSizes={!typography.customFontSize}
            fontSizes={fontSizes}
            onChange={(size, preset) =>
              set('typography.fontSize', refer('font-size', preset, size))
            }
            value={show('typography.fontSize')}
          />
        </ToolsPanelItem>
      )}
      {offered.hasAppearance && (
        <ToolsPanelItem
          {...item('fontAppearance', 'typography.fontStyle')}
          className="single-column"
          hasValue={() => Boolean(value?.typography?.fontStyle || value?.typography?.fontWeight)}
          label={getAppearanceLabel(typography)}
          onDeselect={() => setAppearance()}
        >
          <FontAppearanceControl
            hasFontStyles={Boolean(typography.fontStyle)}
            hasFontWeights={Boolean(typography.fontWeight)}
            onChange={setAppearance}
            value={{
              fontStyle: show('typography.fontStyle'),
              fontWeight: show('typography.fontWeight'),
            }}
          />
        </ToolsPanelItem>
      )}
      {offered.members.map((name) => {
        const { Control, getLabel, className } = memberControls[name];
        const path = `typography.${name}`;
        return (
          <ToolsPanelItem key={name} {...item(name, path)} className={className} label={getLabel()}>
            <Control onChange={(next) => set(path, next)} value={show(path)} />
          </ToolsPanelItem>
        );
      })}
    </StylePanel>
  );
}
