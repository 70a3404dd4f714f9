import { Text, View } from 'react-native';
import type { EditProps } from '@/canvas';
import { __ } from '@/platform';
import { createStyles, fonts } from '@/platform/device';
import { UnformattedText } from '@/text';
import type { ShortcodeAttributes } from '..';

const padding = 12;

export function ShortcodeEdit(props: EditProps<ShortcodeAttributes>) {
  const { attributes, setAttributes, onFocus, blockWidth } = props;
  const styles = useStyles();
  return (
    <>
      <Text style={styles.title}>{__('Shortcode')}</Text>
      <View style={styles.box}>
        <UnformattedText
          disableAutocorrection
          kind={__('Shortcode')}
          maxWidth={blockWidth - 2 * padding}
          onChange={(text) => setAttributes({ text })}
          onFocus={onFocus}
          onRemove={props.onRemove}
          placeholder={__('Add a shortcode…')}
          placeholderTextColor={styles.placeholder.color}
          style={styles.text}
          value={attributes.text}
        />
      </View>
    </>
  );
}

const useStyles = createStyles((colors) => ({
  title: {
    paddingBottom: 4,
    fontSize: 10,
    fontWeight: '500',
    letterSpacing: 0.4,
    textTransform: 'uppercase',
    color: colors.placeholder,
  },
  box: { padding, borderRadius: 4, backgroundColor: colors.codeGround },
  text: { fontFamily: fonts.monospace, fontWeight: '400', fontSize: 14, color: colors.written },
  placeholder: { color: colors.placeholder },
}));
