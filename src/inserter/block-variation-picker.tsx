import { ScrollView, StyleSheet } from 'react-native';
import { type BlockVariation, createBlocksFromInnerBlocksTemplate } from '@/content';
import { BottomSheet, FooterMessageControl, PanelBody } from '@/controls';
import { blockEditorStore } from '@/document';
import { __, useDispatch } from '@/platform';
import { InserterButton } from './inserter-button';

interface BlockVariationPickerProps {
  readonly isVisible: boolean;
  readonly onClose: () => void;
  /** The container that a choice fills anew. */
  readonly clientId: string;
  readonly variations: readonly BlockVariation[];
}

/** Asks with which blocks a new container begins. */
export function BlockVariationPicker(props: BlockVariationPickerProps) {
  const { isVisible, onClose, clientId, variations } = props;
  const { replaceInnerBlocks } = useDispatch(blockEditorStore);
  return (
    <BottomSheet
      contentStyle={styles.content}
      isVisible={isVisible}
      leftButton={<BottomSheet.NavBar.DismissButton onPress={onClose} />}
      onClose={onClose}
      testID="block-variation-modal"
      title={__('Select a layout')}
    >
      <ScrollView
        contentContainerStyle={styles.row}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {variations.map(({ name, title = name, icon, innerBlocks }) => (
          <InserterButton
            item={{ id: name, title, icon, isDisabled: false }}
            key={name}
            onSelect={() => {
              replaceInnerBlocks(clientId, createBlocksFromInnerBlocksTemplate(innerBlocks));
              onClose();
            }}
          />
        ))}
      </ScrollView>
      <PanelBody>
        <FooterMessageControl
          label={__('Note: Column layout may vary between themes and screen sizes')}
        />
      </PanelBody>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0 },
  row: { paddingTop: 12, paddingHorizontal: 8, paddingBottom: 12 },
});
