import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { glyphs, Icon } from '@/icons';
import { __, isRTL } from '@/platform';
import {
  createStyles,
  isAndroid,
  isIOS,
  onKeyboard,
  plainTextInput,
  Touchable,
  useColors,
} from '@/platform/device';
import { Button } from '../button/button';

interface SearchControlProps {
  readonly value: string;
  /** Gets the empty text when the search is left. */
  readonly onChange: (value: string) => void;

  // For plug-ins alone.
  readonly placeholder?: string;
}

/** The field that searches what stands below it. */
export function SearchControl(props: SearchControlProps) {
  const { value, onChange, placeholder = __('Search blocks') } = props;
  const [isActive, setActive] = useState(false);
  const input = useRef<TextInput>(null);
  const styles = useStyles();
  const colors = useColors();
  const isOpenBar = isActive && isAndroid();

  function leave() {
    input.current?.blur();
    onChange('');
    setActive(false);
  }
  // Android's back button hides the keyboard, and with it the search.
  const leaveWithKeyboard = useEffectEvent(() => {
    if (isOpenBar) leave();
  });
  useEffect(() => {
    const subscription = onKeyboard('keyboardDidHide', leaveWithKeyboard);
    return () => subscription.remove();
  }, []);

  return (
    <Touchable
      accessible={false}
      focusable={false}
      onPress={() => input.current?.focus()}
      style={[styles.row, isOpenBar && styles.openBar]}
    >
      <View style={[styles.field, isOpenBar && styles.openField]}>
        {isOpenBar ? (
          <Button
            customContainerStyles={styles.button}
            icon={isRTL() ? glyphs.arrowRight : glyphs.arrowLeft}
            label={__('Cancel search')}
            onClick={leave}
          />
        ) : (
          <View style={styles.glyph}>
            <Icon color={colors.hint} icon={glyphs.search} size={24} />
          </View>
        )}
        <TextInput
          ref={input}
          accessibilityLabel={placeholder}
          autoCorrect={false}
          onChangeText={onChange}
          onFocus={() => setActive(true)}
          placeholder={placeholder}
          placeholderTextColor={colors.hint}
          style={[plainTextInput, styles.text, isOpenBar && styles.openText]}
          submitBehavior="submit"
          value={value}
        />
        {value !== '' && (
          <Button
            customContainerStyles={styles.button}
            icon={isIOS() ? glyphs.cancelCircleFilled : glyphs.close}
            label={__('Clear search')}
            onClick={() => onChange('')}
          />
        )}
      </View>
      {isActive && isIOS() && (
        <Touchable
          accessibilityHint={__('Cancel search')}
          accessibilityLabel={__('Cancel search')}
          accessibilityRole="button"
          onPress={leave}
          style={styles.cancel}
        >
          <Text style={styles.cancelText}>{__('Cancel')}</Text>
        </Touchable>
      )}
    </Touchable>
  );
}

const useStyles = createStyles((colors) => ({
  row: { flexDirection: 'row', height: 48, marginHorizontal: 16, marginBottom: 8 },
  openBar: {
    marginHorizontal: 0,
    marginBottom: 0,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: colors.tile,
  },
  openField: { backgroundColor: 'transparent' },
  glyph: { marginStart: 12, marginEnd: 8 },
  /** All the rest of the row is the text's. */
  button: { flexGrow: 0, flexBasis: 48, alignSelf: 'stretch' },
  text: { flex: 1, minWidth: 0, height: '100%', fontSize: 17, color: colors.text },
  /** Stays where it was. */
  openText: { marginStart: 12 },
  cancel: { justifyContent: 'center', paddingStart: 12 },
  cancelText: { fontSize: 17, color: colors.accent },
}));
