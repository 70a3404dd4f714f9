import type { ReactNode } from 'react';
import { Text, type TextStyle } from 'react-native';
import { createStyles, lineStart, openURL } from '@/platform/device';
import { Cell, type CellProps } from '../bottom-sheet/cell';

export interface FooterMessageControlProps extends Omit<CellProps, 'label' | 'textAlign'> {
  /** A text, perhaps with a `FooterMessageLink` in it. */
  readonly label: ReactNode;

  // For plug-ins alone.
  /** The side on which the language begins, when absent. */
  readonly textAlign?: TextStyle['textAlign'];
}

/** A note below settings. */
export const FooterMessageControl = ({
  label,
  textAlign = lineStart,
  ...cell
}: FooterMessageControlProps) => {
  const styles = useStyles();
  return (
    <Cell separatorType="none" {...cell} accessible={false}>
      <Text style={[styles.message, { textAlign }]}>{label}</Text>
    </Cell>
  );
};

interface FooterMessageLinkProps {
  readonly href: string;
  readonly value: string;
}

/** Leads out of the editor. */
export const FooterMessageLink = ({ href, value }: FooterMessageLinkProps) => (
  <Text
    accessibilityRole="link"
    onPress={() => openURL(href).catch(() => {})}
    style={useStyles().link}
  >
    {value}
  </Text>
);

const useStyles = createStyles((colors) => ({
  message: { width: '100%', paddingVertical: 8, fontSize: 12, color: colors.hint },
  link: { color: colors.action },
}));
