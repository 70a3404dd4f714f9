import { pick } from 'es-toolkit';
import { useCustomUnits } from '@/controls';
import type { BlockStyleObject } from '@/document';
import { glyphs, Icon } from '@/icons';
import { BoxControl, Flex, ToolsPanelItem, UnitControl } from '@/page/controls';
import { __ } from '@/platform';
import { cleanEmptyObject } from '@/styles';
import { getOfferedPresets, getStyleMembers } from '../style-members';
import { StylePanel, type StylePanelProps } from '../style-panel';
import { ChildLayoutControl, childLayoutOrientation } from './child-layout-control';
import { HeightControl } from './height-control';
import { getOfferedDimensions, type ParentLayout } from './offered-dimensions';
import {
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
    {
      name: 'contentSize',
      title: __('Content size'),
      label: __('Content'),
      icon: glyphs.positionCenter,
    },
    { name: 'wideSize', title: __('Wide size'), label: __('Wide'), icon: glyphs.stretchWide },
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

  const hasPresets = getOfferedPresets(spacing?.spacingSizes).length > 0;
  const Sides = hasPresets ? SpacingSizesControl : BoxControl;
  const className = hasPresets ? 'tools-panel-item-spacing' : undefined;
  const gapSides = getAllowedSides(spacing?.blockGap);
  const hasTwoGaps = isSplitOnAxis(gapSides);
  const gap = { label: __('Block spacing'), min: 0, units };

  return (
    <StylePanel {...props} label={__('Dimensions')} resetAllFilter={resetDimensions}>
      {widths.length > 0 && (
        <p className="span-columns page-help">{__('Set the width of the main content area.')}</p>
      )}
      {widths.map(({ name, title, label, icon }) => (
        <ToolsPanelItem
          key={name}
          {...item(name, `layout.${name}`)}
          className="single-column"
          label={title}
        >
          <Flex align="end">
            <UnitControl
              inputWidth="80px"
              label={label}
              onChange={(width) => set(`layout.${name}`, width)}
              units={units}
              value={show(`layout.${name}`)}
            />
            <Icon color="currentColor" icon={icon} style={{ marginBottom: 10 }} />
          </Flex>
        </ToolsPanelItem>
      ))}
      {spaces.map(({ name, label }) => {
        const path = `spacing.${name}`;
        const sides = getAllowedSides(spacing[name]);
        return (
          <ToolsPanelItem key={name} {...item(name, path)} className={className} label={label}>
            <Sides
              label={label}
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
          label={gap.label}
        >
          {hasPresets || hasTwoGaps ? (
            <Sides
              {...gap}
              onChange={(sides) => set('spacing.blockGap', toGap(sides, hasTwoGaps))}
              sides={hasTwoGaps ? gapSides : ['top']}
              splitOnAxis={hasTwoGaps}
              values={toGapSides(read('spacing.blockGap'))}
            />
          ) : (
            <UnitControl
              {...gap}
              inputWidth="80px"
              onChange={(next) => set('spacing.blockGap', next)}
              value={toGapSides(read('spacing.blockGap')).top}
            />
          )}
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
