import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { type EditProps, InnerBlocks } from '@/canvas';
import { blockEditorStore } from '@/document';
import { useRegistry, useSelect } from '@/platform';
import { createStyles } from '@/platform/device';
import { RowAppender } from '../../edit/row-appender';
import type { SocialLinksAttributes } from '../saved-form';
import { socialLinksTemplate, socialLinkTypes } from '../social-services';

const gap = 6;

const renderAppender = () => <RowAppender />;

export function SocialLinksEdit(props: EditProps<SocialLinksAttributes>) {
  const { clientId, attributes, isSelected, blockWidth } = props;
  const { removeBlock } = useRegistry().dispatch(blockEditorStore);
  const { count, isLinkSelected, withAddress } = useSelect(
    (select) => {
      const canvas = select(blockEditorStore);
      const selected = canvas.getSelectedBlockClientId();
      const links = canvas.getBlockOrder(clientId);
      return {
        count: links.length,
        isLinkSelected: selected && canvas.getBlockRootClientId(selected) === clientId,
        withAddress: links.filter((id) => canvas.getBlockAttributes(id)?.url).join(' '),
      };
    },
    [clientId],
  );
  const isInUse = isSelected || isLinkSelected;
  // Only a new block has links to begin with, as long as the person stays there.
  const [isNew, setNew] = useState(isInUse);
  if (isNew && !isInUse) setNew(false);
  // While the person is elsewhere in the post, only links show that a reader would see.
  const filter = useMemo(() => {
    const shown = new Set(withAddress.split(' '));
    return isInUse ? undefined : (ids: readonly string[]) => ids.filter((id) => shown.has(id));
  }, [isInUse, withAddress]);

  if (!isInUse && !withAddress) return <Placeholders count={Math.max(1, count)} />;
  return (
    <InnerBlocks
      allowedBlocks={socialLinkTypes}
      blockWidth={blockWidth}
      filterInnerBlocks={filter}
      horizontalAlignment={attributes.align}
      marginHorizontal={gap}
      marginVertical={gap}
      onDeleteBlock={count === 1 ? () => removeBlock(clientId, false) : undefined}
      orientation="horizontal"
      renderFooterAppender={isInUse ? renderAppender : undefined}
      template={isNew ? socialLinksTemplate : undefined}
      templateLock={false}
    />
  );
}

function Placeholders({ count }: { readonly count: number }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
        <View key={index} style={styles.placeholder} testID="social-links-placeholder" />
      ))}
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  placeholder: {
    width: 36,
    height: 36,
    marginEnd: 12,
    marginBottom: 6,
    borderRadius: 18,
    backgroundColor: colors.mediaGround,
  },
}));
