import { useState } from 'react';
import { View } from 'react-native';
import type { IconRecord } from '@/content';
import type { IconSource } from '@/controls';
import { requestPreview } from '@/host-bridge';
import { glyphs, Icon } from '@/icons';
import { BlockIcon } from '@/inserter';
import { BlockTouchable } from '@/media';
import { __, inCapitals, sprintf, useSelect } from '@/platform';
import { createStyles } from '@/platform/device';
import { editorStore } from '@/post';
import { BlockCard } from '../../edit/block-card';
import { HelpSheet } from '../../edit/help-sheet';

interface EmbedNoPreviewProps {
  readonly icon?: IconSource | IconRecord;
  readonly label: string;
  /** Whether the label is the provider's name, and not that of embeds in general. */
  readonly isProviderKnown: boolean;
  readonly isSelected: boolean;
  readonly onPress: () => void;
}

const getTexts = (postType: string) =>
  postType === 'page'
    ? {
        action: __('Preview page'),
        hint: __('Double tap to preview page.'),
        // translators: %s: the name of a provider of embedded content, such as "Reddit".
        description: __(
          'We’re working hard on adding support for %s previews. In the meantime, you can preview the embedded content on the page.',
        ),
      }
    : {
        action: __('Preview post'),
        hint: __('Double tap to preview post.'),
        // translators: %s: the name of a provider of embedded content, such as "Reddit".
        description: __(
          'We’re working hard on adding support for %s previews. In the meantime, you can preview the embedded content on the post.',
        ),
      };

/**
 * A card for an embed that isn't drawn on a phone. The host can show it, in its preview of the
 * post.
 */
export function EmbedNoPreview(props: EmbedNoPreviewProps) {
  const { icon, label, isProviderKnown, isSelected, onPress } = props;
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  const postType = useSelect((select) => select(editorStore).getEditedPostAttribute('type'), []);
  const texts = getTexts(postType);
  function open() {
    onPress();
    setOpen(true);
  }
  return (
    <View>
      <BlockTouchable
        accessibilityHint={texts.hint}
        accessibilityRole="button"
        isSelected={isSelected}
        onPress={open}
      >
        <BlockCard
          action={inCapitals(texts.action)}
          // translators: %s: the name of a provider of embedded content, such as "Reddit".
          description={sprintf(__('%s previews not yet available'), label)}
          icon={<BlockIcon icon={icon} />}
          title={label}
        />
      </BlockTouchable>
      <BlockTouchable
        accessibilityHint={__('Tap here to show help')}
        accessibilityLabel={__('Help button')}
        accessibilityRole="button"
        isSelected={isSelected}
        onPress={open}
        style={styles.help}
      >
        <Icon color={styles.glyph.color} icon={glyphs.help} size={16} />
      </BlockTouchable>
      <HelpSheet
        actions={[
          { label: texts.action, onPress: requestPreview },
          { label: __('Dismiss'), onPress() {} },
        ]}
        detail={sprintf(texts.description, label)}
        isVisible={isOpen}
        onClose={() => setOpen(false)}
        testID="embed-no-preview-modal"
        title={
          isProviderKnown
            ? // translators: %s: the name of a provider of embedded content, such as "Reddit".
              sprintf(__('%s embed block previews are coming soon'), label)
            : __('Embed block previews are coming soon')
        }
      />
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  help: { position: 'absolute', top: 0, end: 0, padding: 12, paddingStart: 20, paddingBottom: 20 },
  glyph: { color: colors.helpIcon },
}));
