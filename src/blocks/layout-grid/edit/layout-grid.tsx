/*
 * Shows a layout grid in the canvas and lets a person choose its columns. The window's width
 * decides which device's layout is used, and from that come the width of each column and whether
 * they stand side by side. The widths travel to the columns by client id through contentStyle.
 * Choosing a variation, in the settings or in the sheet, runs the same action.
 */
import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type EditProps, fillsWindow, InnerBlocks } from '@/canvas';
import type { BlockVariation, Template } from '@/content';
import { FooterMessageControl, PanelBody } from '@/controls';
import { blockEditorStore } from '@/document';
import { VariationControl } from '@/inserter';
import { InspectorControls } from '@/panels';
import { __, useRegistry, useSelect } from '@/platform';
import { ColumnAlignment } from '../../edit/column-parts';
import { useLayoutSheet } from '../../edit/just-added';
import {
  DEVICE_DESKTOP,
  DEVICE_MOBILE,
  DEVICE_TABLET,
  type Device,
  getDefaultPlaces,
  getGridColumnWidth,
} from '../grid';
import { alignGrid, setColumnCount } from '../grid-actions';
import type { LayoutGridAttributes } from '../saved-form';
import { layoutGridVariations } from '../variations';

const allowedBlocks = ['vantrel/layout-grid-column'];
/**
 * Given only while the grid has no columns, so a new grid starts with two and an existing one
 * keeps its own.
 */
const twoColumns: Template = ['vantrel/layout-grid-column', 'vantrel/layout-grid-column'];

/** The device that has a screen of this width. */
function getDevice(width: number): Device {
  // 599 is still a phone, 600 a tablet and 960 a desktop. The width is that of the whole window,
  // not of the grid.
  if (width < 600) return DEVICE_MOBILE;
  return width < 960 ? DEVICE_TABLET : DEVICE_DESKTOP;
}

/**
 * The actions stay the same objects between renders as long as registry and block do.
 */
function useGridActions(clientId: string) {
  const registry = useRegistry();
  return useMemo(
    () => ({
      /** Lays the grid out anew, with as many columns as the variation has. */
      setLayout({ innerBlocks = [] }: BlockVariation) {
        const count = innerBlocks.length;
        // Default places replace those that the grid had, as spans and offsets were meant for the
        // former columns. Going from four columns to two takes empty columns first and then filled
        // ones from the end.
        setColumnCount(registry, clientId, count, getDefaultPlaces(count));
      },
      align: (value: string | undefined) => alignGrid(registry, clientId, value),
    }),
    [registry, clientId],
  );
}

export function LayoutGridEdit(props: EditProps<LayoutGridAttributes>) {
  const { clientId, attributes, isSelected, blockWidth } = props;
  const columns = useSelect(
    (select) => select(blockEditorStore).getBlockOrder(clientId),
    [clientId],
  );
  const actions = useGridActions(clientId);
  const layoutSheet = useLayoutSheet(props, () => !columns.length);
  const window = useWindowDimensions();
  const device = getDevice(window.width);
  // When the columns reach from edge to edge, their texts still keep off the edges of the screen.
  const paddingHorizontal = fillsWindow(blockWidth, window) ? 16 : 0;
  // For example, a grid of 390 that fills the window leaves 358 for its columns.
  const width = blockWidth - 2 * paddingHorizontal;
  // Each column looks itself up here by its client id. The widths depend on the number of columns,
  // the column's index and the device, so all of them are made anew when one of these changes.
  const contentStyle = useMemo(() => {
    const count = columns.length;
    return Object.fromEntries(
      columns.map((column, index) => [
        column,
        { width: getGridColumnWidth(count, index, width, device) },
      ]),
    );
  }, [columns, width, device]);
  // Columns on a phone, or one alone, go below each other.
  const isBeside = columns.length > 1 && device !== DEVICE_MOBILE;
  return (
    <View style={{ paddingHorizontal, paddingBottom: 8 }}>
      {isSelected && (
        <>
          <ColumnAlignment onChange={actions.align} value={attributes.verticalAlignment} />
          <LayoutSettings count={columns.length} onChange={actions.setLayout} />
        </>
      )}
      <InnerBlocks
        allowedBlocks={allowedBlocks}
        blockWidth={width}
        contentResizeMode="stretch"
        contentStyle={contentStyle}
        horizontal={isBeside}
        orientation={isBeside ? 'horizontal' : undefined}
        parentWidth={width}
        renderAppender={false}
        template={columns.length ? undefined : twoColumns}
        templateLock="all"
      />
      <VariationControl
        {...layoutSheet}
        note={getNote()}
        onChange={actions.setLayout}
        variations={layoutGridVariations}
      />
    </View>
  );
}

const getNote = () => __('Note: Layout may vary between themes and screen sizes', 'layout-grid');

interface LayoutSettingsProps {
  readonly count: number;
  readonly onChange: (variation: BlockVariation) => void;
}

/**
 * The selected variation is found by position: three columns take the one at index 2. This needs
 * the variations to be ordered by their number of columns, starting at one without gaps. For a
 * count beyond them nothing is selected.
 */
const LayoutSettings = ({ count, onChange }: LayoutSettingsProps) => (
  <InspectorControls>
    <PanelBody title={__('Layout', 'layout-grid')}>
      <View style={styles.row}>
        <VariationControl.Inner
          onChange={onChange}
          selected={layoutGridVariations[count - 1]?.name}
          variations={layoutGridVariations}
        />
      </View>
      <FooterMessageControl label={getNote()} />
      <FooterMessageControl
        label={__(
          'Changing the number of columns will reset your layout and could remove content.',
          'layout-grid',
        )}
      />
    </PanelBody>
  </InspectorControls>
);

const styles = StyleSheet.create({
  /** From edge to edge of the sheet: it scrolls. */
  row: { marginHorizontal: -16 },
});
