/*
 * Provides the two pieces from which a help sheet is put together: a centred text under a help
 * icon, and a row that can be pressed. Neither holds state or knows of the sheet around it, so
 * showing and closing that is up to the caller.
 */
import { Text, View } from 'react-native';
import { TextControl } from '@/controls';
import { glyphs, Icon } from '@/icons';
import { createStyles } from '@/platform/device';

interface HelpTextProps {
  readonly title: string;
  /**
   * With `false` or `null` only the icon and the title are drawn.
   */
  readonly detail?: string | false | null;
}

/** The beginning of a sheet that explains a block. */
export function HelpText({ title, detail }: HelpTextProps) {
  const styles = useStyles();
  return (
    <View style={styles.help}>
      <Icon color={styles.icon.color} icon={glyphs.help} size={36} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {detail && <Text style={styles.detail}>{detail}</Text>}
    </View>
  );
}

interface HelpActionProps {
  readonly label: string;
  /**
   * Goes to the row as it is, so nothing here closes a sheet before or after it.
   */
  readonly onPress: () => void;
}

/** A row below the help's text for something that can be done about it. */
export function HelpAction(props: HelpActionProps) {
  const styles = useStyles();
  return <TextControl {...props} labelStyle={styles.action} separatorType="topFullWidth" />;
}

const useStyles = createStyles((colors) => ({
  help: { alignItems: 'center' },
  icon: { color: colors.helpIcon },
  title: {
    paddingTop: 8,
    paddingBottom: 12,
    textAlign: 'center',
    fontSize: 20,
    fontWeight: 'bold',
    color: colors.text,
  },
  detail: { paddingBottom: 24, textAlign: 'center', fontSize: 16, color: colors.textWeak },
  action: { color: colors.action },
}));
