/*
 * Draws a card with icon, title and the word "Unsupported" in place of a block that can't be
 * edited here, and opens the help for it. The stored type's name, `originalName`, drives all of
 * it: the title, the icon and what the help offers. The card keeps just one piece of state,
 * whether the help is shown; both its forms set it, and `onClose` clears it. `FreeformEdit` reuses
 * the card by putting in a fixed name.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { coreBlocks, getTypeTitle } from '@/blocks';
import type { EditProps } from '@/canvas';
import { blockEditorStore } from '@/document';
import { glyphs, Icon } from '@/icons';
import { BlockIcon } from '@/inserter';
import { __, useDispatch } from '@/platform';
import { createStyles, Touchable } from '@/platform/device';
import type { MissingAttributes } from '../index';
import { MissingBlockHelp } from './help';

type BlockOfHost = Pick<EditProps<MissingAttributes>, 'clientId' | 'attributes' | 'isSelected'>;

/** The card in the place of a block that only the host's web editor can edit. */
export function UnsupportedBlockEdit({ clientId, attributes, isSelected }: BlockOfHost) {
  // A block without a stored name counts as the empty name, so the lookups below still get a
  // string.
  const { originalName: name = '' } = attributes;
  const styles = useStyles();
  const { selectBlock } = useDispatch(blockEditorStore);
  const [isHelpShown, setHelpShown] = useState(false);
  const title = getTypeTitle(name);
  // Shared by both forms of the card; the selected one puts the title before the label.
  const button = {
    accessibilityLabel: __('Help button'),
    accessibilityHint: __('Tap here to show help'),
    accessibilityRole: 'button',
  } as const;
  const helpIcon = (
    <Icon color={styles.helpIcon.color} icon={glyphs.help} label={__('Help icon')} />
  );
  // A type that `coreBlocks` knows shows its own icon, any other the general one for plug-ins.
  const content = (
    <>
      <BlockIcon
        fill={styles.icon.color}
        icon={coreBlocks[name] ? coreBlocks[name].settings.icon : glyphs.plugins}
      />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.subtitle}>{__('Unsupported')}</Text>
    </>
  );

  // Only the help icon reacts by itself. A tap on the rest selects the block, as with any other.
  const card = isSelected ? (
    <Touchable
      {...button}
      accessibilityLabel={`${title}. ${button.accessibilityLabel}`}
      onPress={() => setHelpShown(true)}
      style={styles.card}
    >
      <View style={styles.help}>{helpIcon}</View>
      {content}
    </Touchable>
  ) : (
    <View style={styles.card}>
      <Touchable
        {...button}
        fades
        onPress={() => {
          // Selects as well, since this touchable handles the tap itself. The card then changes to
          // its selected form, where the whole surface opens the help.
          selectBlock(clientId);
          setHelpShown(true);
        }}
        style={styles.help}
      >
        {helpIcon}
      </Touchable>
      {content}
    </View>
  );
  return (
    <>
      {card}
      <MissingBlockHelp
        clientId={clientId}
        isVisible={isHelpShown}
        name={name}
        onClose={() => setHelpShown(false)}
        title={title}
      />
    </>
  );
}

/** A card for HTML from before there were blocks, which only the host's web editor can edit. */
export const FreeformEdit = (props: BlockOfHost) => (
  <UnsupportedBlockEdit
    {...props}
    attributes={{ ...props.attributes, originalName: 'core/freeform' }}
  />
);

/**
 * `help` is laid over the corner at the reading direction's end, so it takes no room from the
 * centered content.
 */
const useStyles = createStyles((colors) => ({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 24,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colors.card,
  },
  icon: { color: colors.text },
  title: { marginTop: 4, textAlign: 'center', fontSize: 14, fontWeight: '600', color: colors.text },
  subtitle: { marginTop: 2, textAlign: 'center', fontSize: 12, color: colors.textWeak },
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
  helpIcon: { color: colors.textWeak },
}));
