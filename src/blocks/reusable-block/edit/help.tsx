import { useRef } from 'react';
import { Text, View } from 'react-native';
import { getConversion } from '@/canvas';
import { BottomSheet, Icon, TextControl } from '@/controls';
import { store } from '@/document';
import { glyphs } from '@/icons';
import { __, sprintf, useRegistry, useSelect } from '@/platform';
import { createStyles, isAndroid } from '@/platform/device';
import { editorStore } from '@/post';

interface ReusableBlockHelpProps {
  readonly clientId: string;
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

/** Explains why a reusable block can't be edited, and offers its blocks for this post alone. */
export function ReusableBlockHelp({ clientId, isVisible, onClose }: ReusableBlockHelpProps) {
  const registry = useRegistry();
  const isAsked = useRef(false);
  const title = useTitle();
  return (
    <BottomSheet
      accessibilityLabel={title}
      hideHeader
      isVisible={isVisible}
      onClose={onClose}
      // The sheet belongs to the block, which goes.
      onDismiss={() => {
        if (isAsked.current) registry.batch(() => getConversion(registry, clientId)?.run());
        isAsked.current = false;
      }}
    >
      <Help
        clientId={clientId}
        onConvert={() => {
          isAsked.current = true;
          onClose();
        }}
        title={title}
      />
    </BottomSheet>
  );
}

function useTitle(): string {
  const app = useSelect((select) => select(editorStore).getEditorSettings().hostAppNamespace, []);
  if (!app)
    return isAndroid()
      ? __('Editing reusable blocks is not yet supported on Android')
      : __('Editing reusable blocks is not yet supported on iOS');
  const text = isAndroid()
    ? __('Editing reusable blocks is not yet supported on %s for Android')
    : __('Editing reusable blocks is not yet supported on %s for iOS');
  return sprintf(text, app);
}

interface HelpProps {
  readonly clientId: string;
  readonly title: string;
  readonly onConvert: () => void;
}

function Help({ clientId, title, onConvert }: HelpProps) {
  const styles = useStyles();
  const isMany = useSelect((select) => select(store).getBlockCount(clientId) > 1, [clientId]);
  return (
    <>
      <View style={styles.help}>
        <Icon color={styles.icon.color} icon={glyphs.help} size={36} />
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.detail}>
          {isMany
            ? __(
                'Alternatively, you can detach and edit these blocks separately by tapping “Convert to regular blocks”.',
              )
            : __(
                'Alternatively, you can detach and edit this block separately by tapping “Convert to regular block”.',
              )}
        </Text>
      </View>
      <TextControl
        label={isMany ? __('Convert to regular blocks') : __('Convert to regular block')}
        labelStyle={styles.action}
        onPress={onConvert}
        separatorType="topFullWidth"
      />
    </>
  );
}

const useStyles = createStyles((colors) => ({
  help: { alignItems: 'center' },
  icon: { color: colors.helpIcon },
  title: {
    paddingTop: 8,
    textAlign: 'center',
    fontSize: 20,
    fontWeight: 'bold',
    color: colors.text,
  },
  detail: {
    paddingVertical: 24,
    textAlign: 'center',
    fontSize: 16,
    color: colors.textWeak,
  },
  action: { color: colors.action },
}));
