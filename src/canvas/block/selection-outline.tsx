import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePreferredColorSchemeStyle } from '@/platform/device';
import { alignmentHelpers } from '../alignment/alignment';

const { isFullWidth, isContainerRelated } = alignmentHelpers;

interface BlockSelectionOutlineProps {
  readonly name: string;
  readonly align?: string;
  /** Of the content; absent where blocks aren't measured. */
  readonly blockWidth?: number;
}

/** How far the outline stands beyond the sides of the block. */
function getOverhang(
  { name, align, blockWidth = Infinity }: BlockSelectionOutlineProps,
  windowWidth: number,
) {
  if (!isFullWidth(align) || blockWidth >= windowWidth) return 12;
  return isContainerRelated(name) ? 6 : 0;
}

/** Drawn around the selected block. */
export function BlockSelectionOutline(props: BlockSelectionOutlineProps) {
  const look = usePreferredColorSchemeStyle(styles.selected, styles.selectedDark);
  const side = -getOverhang(props, useWindowDimensions().width);
  return <View pointerEvents="none" style={[look, { left: side, right: side }]} />;
}

/** Drawn around each block in a selected container. */
export const InnerBlockOutline = () => (
  <View pointerEvents="none" style={usePreferredColorSchemeStyle(styles.inner, styles.innerDark)} />
);

const styles = StyleSheet.create({
  selected: {
    position: 'absolute',
    top: -12,
    bottom: 0,
    zIndex: 1,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '#0087be',
  },
  selectedDark: { borderColor: '#5198d9' },
  inner: {
    position: 'absolute',
    inset: -6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 2,
    borderColor: '#87a6bc',
  },
  innerDark: { borderColor: '#3c434a' },
});
