import { View } from 'react-native';
import { createStyles } from '@/platform/device';

export interface ResizableBoxProps {
  readonly size: { readonly height: number };
  /** Draws its outline as that of something to take hold of. */
  readonly showHandle?: boolean;
}

/** The outline of a block that is nothing but its height. */
export function ResizableBox({ size, showHandle = true }: ResizableBoxProps) {
  const styles = useStyles();
  return <View style={[styles.box, showHandle && styles.held, { height: size.height }]} />;
}

const useStyles = createStyles((colors) => ({
  box: { borderWidth: 1, borderStyle: 'dashed', borderRadius: 1, borderColor: colors.boxLine },
  held: { borderWidth: 2, borderStyle: 'solid', borderColor: colors.boxLineHeld },
}));
