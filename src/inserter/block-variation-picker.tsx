import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { type BlockVariation, createBlocksFromInnerBlocksTemplate } from '@/content';
import {
  BottomSheet,
  FooterMessageControl,
  getChoiceProps,
  PanelBody,
  useSettled,
} from '@/controls';
import { blockEditorStore } from '@/document';
import { __, useDispatch } from '@/platform';
import { createStyles } from '@/platform/device';
import { BlockIcon } from './block-icon';
import { InserterButton } from './inserter-button';

interface VariationsProps {
  readonly variations: readonly BlockVariation[];
  readonly onChange: (variation: BlockVariation) => void;
}

interface VariationRowProps extends VariationsProps {
  /** The name of the present one, which is marked. */
  readonly selected?: string;
}

/** On a phone the last tile in sight is cut by this width, which shows that there are more. */
const tileWidth = 112;
const { modalItem, modalIconWrapper } = InserterButton.Styles;
const pictureWidth = tileWidth - modalItem.paddingLeft - modalItem.paddingRight;

/** The layouts that a container can have, to choose one of. */
function VariationRow({ variations, selected, onChange }: VariationRowProps) {
  const settled = useSettled();
  return (
    <ScrollView
      contentContainerStyle={styles.row}
      horizontal
      showsHorizontalScrollIndicator={false}
    >
      {variations.map((variation) => {
        const { name, title = name, icon } = variation;
        return name === selected ? (
          <VariationSelectedButton icon={icon} key={name} title={title} />
        ) : (
          <InserterButton
            item={{ id: name, title, icon, isDisabled: false }}
            itemWidth={pictureWidth}
            key={name}
            maxWidth={tileWidth}
            onSelect={() => {
              onChange(variation);
              settled();
            }}
          />
        );
      })}
    </ScrollView>
  );
}

function VariationSelectedButton({ icon, title }: Pick<BlockVariation, 'icon' | 'title'>) {
  const styles = useSelectedStyles();
  return (
    <View {...getChoiceProps(true)} accessible accessibilityLabel={title} style={styles.tile}>
      <View style={styles.picture}>
        <BlockIcon icon={icon} size={48} />
      </View>
      <Text style={styles.title}>{title}</Text>
    </View>
  );
}

interface VariationSheetProps extends VariationsProps {
  readonly isVisible: boolean;
  readonly onClose: () => void;
  /** Stands below them. */
  readonly note: string;
}

function VariationSheet({ isVisible, onClose, note, ...variations }: VariationSheetProps) {
  return (
    <BottomSheet
      contentStyle={styles.content}
      isVisible={isVisible}
      leftButton={<BottomSheet.NavBar.DismissButton onPress={onClose} />}
      onClose={onClose}
      testID="block-variation-modal"
      title={__('Select a layout')}
    >
      <VariationRow
        {...variations}
        onChange={(variation) => {
          variations.onChange(variation);
          onClose();
        }}
      />
      <PanelBody>
        <FooterMessageControl label={note} />
      </PanelBody>
    </BottomSheet>
  );
}

/** Asks for the layout of a new container. `Inner` is the row alone, for its settings. */
export const VariationControl = Object.assign(VariationSheet, { Inner: VariationRow });

interface BlockVariationPickerProps extends Omit<VariationSheetProps, 'onChange' | 'note'> {
  /** The container that a choice fills anew. */
  readonly clientId: string;
}

/** Asks with which blocks a new container begins. */
export function BlockVariationPicker({ clientId, ...sheet }: BlockVariationPickerProps) {
  const { continueStep, replaceInnerBlocks } = useDispatch(blockEditorStore);
  return (
    <VariationControl
      {...sheet}
      note={__('Note: Column layout may vary between themes and screen sizes')}
      onChange={({ innerBlocks }) =>
        // The choice belongs to the adding: one undo takes both back.
        continueStep(() =>
          replaceInnerBlocks(clientId, createBlocksFromInnerBlocksTemplate(innerBlocks)),
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0 },
  row: { paddingTop: 12, paddingHorizontal: 8, paddingBottom: 12 },
});

const useSelectedStyles = createStyles((colors) => ({
  tile: modalItem,
  picture: {
    ...modalIconWrapper,
    width: pictureWidth,
    borderWidth: 1,
    borderColor: colors.action,
    backgroundColor: colors.tile,
  },
  title: { paddingTop: 4, fontSize: 12, textAlign: 'center', color: colors.text },
}));
