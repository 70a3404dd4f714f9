import type { ReactNode } from 'react';
import { Text, type TextStyle, View } from 'react-native';
import { createStyles, lineStart, openURL } from '@/platform/device';

export interface FooterMessageControlProps {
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
}: FooterMessageControlProps) => {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text style={[styles.message, { textAlign }]}>{label}</Text>
    </View>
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
  row: { minHeight: 44, justifyContent: 'center', paddingVertical: 8 },
  message: { fontSize: 12, color: colors.hint },
  link: { color: colors.action },
}));
