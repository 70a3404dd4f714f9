import { pick } from 'es-toolkit';
import { useCustomUnits } from '@/controls';
import type { BlockStyleObject } from '@/document';
import { BoxControl, type BoxControlProps, ToolsPanelItem, UnitControl } from '@/page/controls';
import { __ } from '@/platform';
import { type BlockStyleSettings, cleanEmptyObject } from '@/styles';
import { WidthField } from '../../width-field';
import { getOfferedPresets, getStyleMembers } from '../style-members';
import { StylePanel, type StylePanelProps } from '../style-panel';
import { ChildLayoutControl, childLayoutOrientation } from './child-layout-control';
import { HeightControl } from './height-control';
import { getOfferedDimensions, type ParentLayout } from './offered-dimensions';
import {
  type Gaps,
  getAllowedSides,
  isSplitOnAxis,
  keepAllowedSides,
  toGap,
  toGapSides,
  toSides,
} from './sides';
import { SpacingSizesControl } from './spacing-sizes-control';

const byDefault = {
  contentSize: true,
  wideSize: true,
  padding: true,
  margin: true,
  blockGap: true,
  minHeight: true,
  childLayout: true,
};

const noChildLayout = { selfStretch: undefined, flexSize: undefined };

export const resetDimensions = (style: BlockStyleObject): BlockStyleObject => ({
  ...style,
  layout: cleanEmptyObject({
    ...style?.layout,
    ...noChildLayout,
    contentSize: undefined,
    wideSize: undefined,
  }),
  spacing: { ...style?.spacing, padding: undefined, margin: undefined, blockGap: undefined },
  dimensions: { ...style?.dimensions, minHeight: undefined },
});

const getWidths = () =>
  [
    { name: 'contentSize', label: __('Content size') },
    { name: 'wideSize', label: __('Wide size') },
  ] as const;

const getSpaces = () =>
  [
    { name: 'padding', label: __('Padding') },
    { name: 'margin', label: __('Margin') },
  ] as const;

export interface DimensionsPanelProps extends StylePanelProps {
  /** Hears which space a person is about to change, and false when they have gone on. */
  readonly onVisualize?: (space: 'padding' | 'margin' | false) => void;
  /** Whether the widths of a page's content are offered. */
  readonly includeLayoutControls?: boolean;
}

type Spacing = BlockStyleSettings['spacing'];

/** Chooses from the spaces of the theme, where it has any. */
const getSidesControl = (spacing: Spacing) =>
  getOfferedPresets(spacing?.spacingSizes).length ? SpacingSizesControl : BoxControl;

interface BlockGapControlProps extends Pick<BoxControlProps, 'units'> {
  readonly spacing: Spacing;
  readonly value?: string | Gaps;
  readonly onChange: (gap?: string | Gaps) => void;
}

/** The space between the blocks of a container: one, or one for rows and one for columns. */
function BlockGapControl({ spacing, value, onChange, units }: BlockGapControlProps) {
  const Sides = getSidesControl(spacing);
  const allowed = getAllowedSides(spacing?.blockGap);
  const hasTwo = isSplitOnAxis(allowed);
  const field = { label: __('Block spacing'), min: 0, units };
  const values = toGapSides(value);
  if (!hasTwo && Sides === BoxControl)
    return <UnitControl {...field} inputWidth="80px" onChange={onChange} value={values.top} />;
  return (
    <Sides
      {...field}
      onChange={(sides) => onChange(toGap(sides, hasTwo))}
      sides={hasTwo ? allowed : ['top']}
      splitOnAxis={hasTwo}
      values={values}
    />
  );
}

/** How large something is, and the space in it and around it. */
export function DimensionsPanel(props: DimensionsPanelProps) {
  const { value, settings, onVisualize, includeLayoutControls } = props;
  const defaultControls = { ...byDefault, ...props.defaultControls };
  const { read, show, set, item } = getStyleMembers({ ...props, defaultControls });
  const { spacing } = settings;
  const parentLayout = settings.parentLayout as ParentLayout | undefined;
  const offered = getOfferedDimensions(settings);
  const widths = getWidths().filter(({ name }) => includeLayoutControls && offered[name]);
  const spaces = getSpaces().filter(({ name }) => offered[name]);
  const units = useCustomUnits({
    availableUnits: spacing?.units || ['%', 'px', 'em', 'rem', 'vw'],
  });

  const Sides = getSidesControl(spacing);
  const className = Sides === BoxControl ? undefined : 'tools-panel-item-spacing';
  return (
    <StylePanel {...props} label={__('Dimensions')} resetAllFilter={resetDimensions}>
      {widths.length > 0 && (
        <p className="span-columns page-help">{__('Set the width of the main content area.')}</p>
      )}
      {widths.map(({ name, label }) => (
        <ToolsPanelItem
          key={name}
          {...item(name, `layout.${name}`)}
          className="single-column"
          label={label}
        >
          <WidthField
            name={name}
            onChange={(width) => set(`layout.${name}`, width)}
            units={units}
            value={show(`layout.${name}`)}
          />
        </ToolsPanelItem>
      ))}
      {spaces.map(({ name, label }) => {
        const path = `spacing.${name}`;
        const sides = getAllowedSides(spacing[name]);
        return (
          <ToolsPanelItem key={name} {...item(name, path)} className={className} label={label}>
            <Sides
              label={label}
              min={name === 'padding' ? 0 : undefined}
              onChange={(next) => set(path, keepAllowedSides(next, sides))}
              onMouseOut={() => onVisualize?.(false)}
              onMouseOver={() => onVisualize?.(name)}
              sides={sides}
              splitOnAxis={isSplitOnAxis(sides)}
              units={units}
              values={toSides(read(path))}
            />
          </ToolsPanelItem>
        );
      })}
      {offered.blockGap && (
        <ToolsPanelItem
          {...item('blockGap', 'spacing.blockGap')}
          className={className}
          label={__('Block spacing')}
        >
          <BlockGapControl
            onChange={(gap) => set('spacing.blockGap', gap)}
            spacing={spacing}
            units={units}
            value={read('spacing.blockGap')}
          />
        </ToolsPanelItem>
      )}
      {offered.minHeight && (
        <ToolsPanelItem {...item('minHeight', 'dimensions.minHeight')} label={__('Min. height')}>
          <HeightControl
            label={__('Min. height')}
            onChange={(height) => set('dimensions.minHeight', height)}
            value={show('dimensions.minHeight')}
          />
        </ToolsPanelItem>
      )}
      {offered.childLayout && (
        <ToolsPanelItem
          {...item('childLayout', 'layout')}
          label={childLayoutOrientation(parentLayout)}
          onDeselect={() => set('layout', { ...value?.layout, ...noChildLayout })}
        >
          <ChildLayoutControl
            onChange={(layout) => set('layout', { ...value?.layout, ...layout })}
            parentLayout={parentLayout}
            value={pick(read('layout') ?? {}, ['selfStretch', 'flexSize'])}
          />
        </ToolsPanelItem>
      )}
    </StylePanel>
  );
}
