import { StyleSheet, Text, TouchableOpacity, TouchableWithoutFeedback, View } from 'react-native';
import { coreBlocks } from '@/blocks';
import type { EditProps } from '@/canvas';
import { type Block, serialize } from '@/content';
import { Icon } from '@/controls';
import { store } from '@/document';
import {
  actionButtons,
  requestUnsupportedBlockFallback,
  sendActionButtonPressedAction,
} from '@/host-bridge';
import { glyphs } from '@/icons';
import { BlockIcon } from '@/inserter';
import { __, _x, applyFilters, sprintf, useDispatch, useRegistry, useSelect } from '@/platform';
import { showActionSheet, showAlert, usePreferredColorSchemeStyle } from '@/platform/device';
import type { MissingAttributes } from '../index';

type BlockOfHost = Pick<EditProps<MissingAttributes>, 'clientId' | 'attributes' | 'isSelected'>;

/** Types outside the core set have no title here, so their name is shown. */
declare module '@/platform/hooks' {
  interface HookTypes {
    /** What the help says below its title, and what its button offers. */
    'native.missing_block_detail': (detail: string | null, blockName: string) => string | null;
    'native.missing_block_action_button': (label: string) => string;
  }
}

function getTitle(name: string): string {
  const { title, textdomain } = coreBlocks[name]?.metadata ?? {};
  return title && textdomain ? _x(title, 'block title', textdomain) : name;
}

/**
 * Whether the host's web editor can edit the block: "ready", or "off" when the person has to switch
 * it on first.
 */
function useWebEditor(name: string): 'ready' | 'off' | undefined {
  const capabilities = useSelect((select) => select(store).getSettings().capabilities, []);
  // The content of a reusable block isn't part of the post.
  if (name === 'core/block') return undefined;
  if (capabilities?.unsupportedBlockEditor === true) return 'ready';
  return capabilities?.canEnableUnsupportedBlockEditor === true ? 'off' : undefined;
}

/** HTML from before there were blocks is handed over without a block around it. */
const getStoredText = (block: Block): string =>
  block.name === 'core/freeform' ? block.attributes.content : serialize([block]);

/** In milliseconds. The host opens a screen of its own, and ours has to be closed by then. */
const pause = 100;

/**
 * Returns a function that explains why the block can't be edited and offers the host's web editor.
 */
function useHelp({ clientId, attributes }: BlockOfHost): () => Promise<void> {
  const { originalName: name = '' } = attributes;
  const webEditor = useWebEditor(name);
  const registry = useRegistry();

  return async () => {
    const blockTitle = getTitle(name);
    const title = sprintf(__("'%s' is not fully-supported"), blockTitle);
    const detail =
      name === 'core/block'
        ? undefined
        : applyFilters(
            'native.missing_block_detail',
            __('We are working hard to add more blocks with each release.'),
            name,
          );
    const message = detail || undefined;
    if (!webEditor) {
      showAlert(title, message);
      return;
    }
    const action = applyFilters('native.missing_block_action_button', __('Edit using web editor'));
    const options = [action, __('Dismiss')];
    const chosen = await showActionSheet({ title, message, options, cancelButtonIndex: 1 });
    if (chosen !== 0) return;
    setTimeout(() => {
      const block = registry.select(store).getBlock(clientId);
      if (!block) return;
      if (webEditor === 'off')
        sendActionButtonPressedAction(actionButtons.missingBlockAlertActionButton);
      else requestUnsupportedBlockFallback(getStoredText(block), clientId, name, blockTitle);
    }, pause);
  };
}

/** The card in the place of a block that only the host's web editor can edit. */
export function UnsupportedBlockEdit({ clientId, attributes, isSelected }: BlockOfHost) {
  const { originalName: name = '' } = attributes;
  const styles = usePreferredColorSchemeStyle(lightStyles, darkStyles);
  const { selectBlock } = useDispatch(store);
  const showHelp = useHelp({ clientId, attributes, isSelected });
  const button = {
    accessibilityLabel: __('Help button'),
    accessibilityHint: __('Tap here to show help'),
    accessibilityRole: 'button',
  } as const;
  const helpIcon = <Icon fill={styles.helpIcon.color} icon={glyphs.help} label={__('Help icon')} />;
  const content = (
    <>
      <BlockIcon
        fill={styles.icon.color}
        icon={coreBlocks[name] ? coreBlocks[name].settings.icon : glyphs.plugins}
      />
      <Text style={styles.title}>{getTitle(name)}</Text>
      <Text style={styles.subtitle}>{__('Unsupported')}</Text>
    </>
  );

  if (isSelected)
    return (
      <TouchableWithoutFeedback {...button} onPress={showHelp}>
        <View style={styles.card}>
          <View style={styles.help}>{helpIcon}</View>
          {content}
        </View>
      </TouchableWithoutFeedback>
    );
  // Only the help icon reacts by itself. A tap on the rest selects the block, as with any other.
  return (
    <View style={styles.card}>
      <TouchableOpacity
        {...button}
        onPress={() => {
          selectBlock(clientId);
          showHelp();
        }}
        style={styles.help}
      >
        {helpIcon}
      </TouchableOpacity>
      {content}
    </View>
  );
}

/** The same for HTML from before there were blocks. */
export const FreeformEdit = (props: BlockOfHost) => (
  <UnsupportedBlockEdit
    {...props}
    attributes={{ ...props.attributes, originalName: 'core/freeform' }}
  />
);

const lightStyles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 24,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: '#e9eff3',
  },
  icon: { color: '#2e4453' },
  title: { marginTop: 4, textAlign: 'center', fontSize: 14, fontWeight: '600', color: '#2e4453' },
  subtitle: { marginTop: 2, textAlign: 'center', fontSize: 12, color: '#456a84' },
  help: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: 48,
    height: 48,
    paddingTop: 12,
    paddingEnd: 12,
    alignItems: 'flex-end',
  },
  helpIcon: { color: '#456a84' },
});

const darkStyles = StyleSheet.create({
  card: { ...lightStyles.card, backgroundColor: '#1e2327' },
  icon: { color: '#fff' },
  title: { ...lightStyles.title, color: '#fff' },
  subtitle: { ...lightStyles.subtitle, color: '#a7aaad' },
  helpIcon: { color: '#a7aaad' },
});
