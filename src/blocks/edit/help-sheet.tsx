/*
 * Draws a bottom sheet with a help text and a row for each action. A press on a row doesn't run
 * the action at once: it is left with `useAfterSheet`, the caller is asked to hide the sheet, and
 * the sheet's `onDismiss` then runs what was left. The caller owns `isVisible`, so `onClose` has
 * to change it.
 */
import { Text, View } from 'react-native';
import { type Action, BottomSheet, TextControl, useAfterSheet } from '@/controls';
import { glyphs, Icon } from '@/icons';
import { createStyles } from '@/platform/device';

interface HelpSheetProps {
  /**
   * Also names the sheet for screen readers, since its header is hidden.
   */
  readonly title: string;
  /**
   * `false` and `null` let a caller write a condition in place; no paragraph is drawn then.
   */
  readonly detail?: string | false | null;
  /** What can be done about it. It is done when the sheet has gone. */
  readonly actions?: readonly Action[];
  readonly isVisible: boolean;
  readonly onClose: () => void;
  readonly testID?: string;
}

/** Explains a block. */
export function HelpSheet({ title, detail, actions = [], onClose, ...sheet }: HelpSheetProps) {
  const styles = useStyles();
  const afterSheet = useAfterSheet();
  return (
    <BottomSheet
      {...sheet}
      accessibilityLabel={title}
      hideHeader
      onClose={onClose}
      onDismiss={afterSheet.run}
    >
      <View style={styles.help}>
        <Icon color={styles.icon.color} icon={glyphs.help} size={36} />
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {detail && <Text style={styles.detail}>{detail}</Text>}
      </View>
      {actions.map(({ label, onPress }) => (
        <TextControl
          key={label}
          label={label}
          labelStyle={styles.action}
          onPress={() => {
            // Left before closing, so that the action is already waiting when `onDismiss` comes.
            afterSheet.ask(onPress);
            onClose();
          }}
          separatorType="topFullWidth"
        />
      ))}
    </BottomSheet>
  );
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
