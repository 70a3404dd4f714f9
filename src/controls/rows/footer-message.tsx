import { memo } from 'react';
import type { TextStyle } from 'react-native';
import { useColors } from '@/platform/device';
import { Cell, type CellProps } from '../bottom-sheet/cell';

interface FooterMessageControlProps extends Omit<CellProps, 'textAlign'> {
  readonly textAlign?: TextStyle['textAlign'];
}

/** A note under a panel's settings. */
export const FooterMessageControl = memo(function FooterMessageControl(
  props: FooterMessageControlProps,
) {
  const { textAlign = 'left', ...cell } = props;
  const { placeholder: color } = useColors();
  return (
    <Cell
      {...cell}
      accessibilityRole="text"
      editable={false}
      labelStyle={{ flex: 1, fontSize: 12, color, textAlign }}
      value=""
    />
  );
});
