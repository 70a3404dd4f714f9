import { useState, useSyncExternalStore } from 'react';
import { Modal, Pressable, Text, TextInput, View } from 'react-native';
import { createStyles } from './colors';
import { getOpenDialogs, type OpenDialog, subscribeDialogs } from './dialog';
import { ReadingDirection } from './reading-direction';

function DialogView({ title, message, keyboardType, buttons, answer }: OpenDialog) {
  const [text, setText] = useState('');
  const styles = useStyles();
  const press = (button: number) => answer({ button, text });
  const isList = buttons.length > 2;
  const placed = buttons.map((button, index) => ({ ...button, index }));
  // Below a list, the way out comes last.
  if (isList) placed.sort((a, b) => Number(a.style === 'cancel') - Number(b.style === 'cancel'));

  /** Escape or the back button; a choice that has no way out stays open. */
  function leave() {
    const cancel = buttons.findIndex((button) => button.style === 'cancel');
    if (cancel >= 0 || buttons.length === 1) press(Math.max(cancel, 0));
  }

  return (
    <Modal transparent visible onRequestClose={leave}>
      <ReadingDirection style={styles.backdrop}>
        <View style={styles.box}>
          {!!title && (
            <Text accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
          )}
          {!!message && <Text style={styles.message}>{message}</Text>}
          {keyboardType && (
            <TextInput
              accessibilityLabel={title}
              autoCapitalize="none"
              autoCorrect={false}
              autoFocus
              keyboardType={keyboardType}
              onChangeText={setText}
              style={styles.input}
              value={text}
            />
          )}
          <View style={isList ? styles.list : styles.row}>
            {placed.map(({ label, style, isDisabled, index }) => (
              <Pressable
                accessibilityRole="button"
                disabled={isDisabled}
                key={index}
                onPress={() => press(index)}
                style={({ pressed }) => [
                  styles.button,
                  pressed && styles.pressed,
                  isDisabled && styles.disabled,
                ]}
              >
                <Text style={[styles.label, style === 'destructive' && styles.destructive]}>
                  {label}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      </ReadingDirection>
    </Modal>
  );
}

/** Draws the dialog that was asked for first. */
export function Dialogs() {
  const [first] = useSyncExternalStore(subscribeDialogs, getOpenDialogs);
  return first && <DialogView key={first.id} {...first} />;
}

const useStyles = createStyles((colors) => ({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.backdrop,
  },
  box: {
    width: '100%',
    maxWidth: 320,
    paddingTop: 24,
    paddingHorizontal: 24,
    paddingBottom: 8,
    gap: 12,
    borderRadius: 12,
    backgroundColor: colors.surface,
  },
  title: { fontSize: 18, fontWeight: '600', color: colors.heading },
  message: { fontSize: 15, lineHeight: 21, color: colors.textWeak },
  input: {
    paddingVertical: 8,
    fontSize: 16,
    color: colors.heading,
    borderBottomWidth: 1,
    borderColor: colors.textWeak,
  },
  // The labels stand in line with the texts, and what can be touched reaches beyond them.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    marginHorizontal: -12,
  },
  list: { marginHorizontal: -12 },
  button: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 6 },
  label: { fontSize: 16, fontWeight: '500', color: colors.actionStrong },
  pressed: { backgroundColor: colors.pressed },
  destructive: { color: colors.error },
  disabled: { opacity: 0.4 },
}));
