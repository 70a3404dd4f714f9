import { Text } from 'react-native';
import { glyphs, Icon } from '@/icons';
import { __, getProtocol } from '@/platform';
import { createStyles, openURL, Touchable } from '@/platform/device';

/** What a link may lead to: other schemes start applications. */
const openable = ['http:', 'https:', 'mailto:', 'tel:'];

export interface ExternalLinkProps {
  readonly href: string;
  readonly children?: string;
}

/** A text that leads out of the editor. */
export function ExternalLink({ href, children }: ExternalLinkProps) {
  const styles = useStyles();
  return (
    <Touchable
      accessibilityLabel={__('Open link in a browser')}
      accessibilityRole="link"
      fades
      onPress={() => {
        // Nothing to say when no application can open it: the person sees that none opens.
        if (openable.includes(getProtocol(href)?.toLowerCase() ?? ''))
          openURL(href).catch(() => {});
      }}
      style={styles.link}
    >
      <Text style={styles.text}>{children}</Text>
      <Icon color={styles.text.color} icon={glyphs.external} />
    </Touchable>
  );
}

const useStyles = createStyles((colors) => ({
  link: { flexDirection: 'row', alignItems: 'center' },
  text: { color: colors.action },
}));
