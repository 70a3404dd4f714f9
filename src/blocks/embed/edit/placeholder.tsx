import { ActivityIndicator, Text, View } from 'react-native';
import type { IconRecord } from '@/content';
import { type IconSource, useActionMenu } from '@/controls';
import { glyphs, Icon } from '@/icons';
import { BlockIcon } from '@/inserter';
import { BlockTouchable } from '@/media';
import { __, useOfflineNote } from '@/platform';
import { createStyles, useColors } from '@/platform/device';
import { BlockCard } from '../../edit/block-card';

/** Shown while the site is asked, as high as the preview will be where that is known. */
export function EmbedLoading({ aspectRatio }: { readonly aspectRatio?: number }) {
  const styles = useStyles();
  const note = useOfflineNote(true);
  return (
    <View style={[styles.loading, { aspectRatio }]}>
      <ActivityIndicator accessibilityLabel={__('Loading…')} color={styles.loading.color} />
      {note && <Text style={styles.note}>{note}</Text>}
    </View>
  );
}

interface EmbedPlaceholderProps {
  readonly icon?: IconSource | IconRecord;
  readonly label: string;
  readonly isSelected: boolean;
  readonly onPress: () => void;
}

/** A card for an embed without an address. */
export const EmbedPlaceholder = ({ icon, label, isSelected, onPress }: EmbedPlaceholderProps) => (
  <BlockTouchable
    accessibilityHint={__('Double tap to add a link.')}
    accessibilityRole="button"
    isSelected={isSelected}
    onPress={onPress}
  >
    <BlockCard action={__('ADD LINK')} icon={<BlockIcon icon={icon} />} title={label} />
  </BlockTouchable>
);

interface FailedEmbedProps {
  readonly isSelected: boolean;
  readonly onRetry: () => void;
  readonly onConvert: () => void;
  readonly onEditLink: () => void;
}

/** A card for an address at which the site has found nothing to embed. */
export function FailedEmbed({ isSelected, onRetry, onConvert, onEditLink }: FailedEmbedProps) {
  const [menu, openMenu] = useActionMenu();
  const { danger } = useColors();
  const showOptions = () =>
    openMenu({
      title: __('Embed options'),
      actions: [
        { label: __('Retry'), onPress: onRetry },
        { label: __('Convert to link'), onPress: onConvert },
        { label: __('Edit link'), onPress: onEditLink },
      ],
    });
  return (
    <>
      <BlockTouchable
        accessibilityHint={__('Double tap to view embed options.')}
        accessibilityRole="button"
        isSelected={isSelected}
        onPress={showOptions}
      >
        <BlockCard
          action={__('More options')}
          description={__('Unable to embed media')}
          icon={<Icon color={danger} icon={glyphs.noticeOutline} />}
          isError
        />
      </BlockTouchable>
      {menu}
    </>
  );
}

const useStyles = createStyles((colors) => ({
  loading: {
    minHeight: 142,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colors.card,
    color: colors.glyph,
  },
  note: { marginTop: 12, fontSize: 13, textAlign: 'center', color: colors.textWeak },
}));
