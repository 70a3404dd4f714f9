import { BottomSheet, type BottomSheetProps, ColorSettings } from '@/controls';
import { __, useDispatch, useSelect } from '@/platform';
import { editPostStore } from '@/post';
import { useMultipleOriginColorsAndGradients } from '@/styles';
import { BlockSheet } from './block-sheet';
import { FocalPointSettingsPanel } from './focal-point-panel';
import { InspectorControls } from './inspector-controls';
import { ImageLinkDestinationsScreen } from './links/image-link-destinations';
import { LinkPickerScreen } from './links/link-picker-screen';

const { NavigationScreen, SubSheet } = BottomSheet;

const BlockColorSettings = () => (
  <ColorSettings defaultSettings={useMultipleOriginColorsAndGradients()} />
);

/** The settings of the selected block; open while the general sidebar is. */
export function BottomSheetSettings(props: BottomSheetProps) {
  const isVisible = useSelect((select) => select(editPostStore).isEditorSidebarOpened(), []);
  const { closeGeneralSidebar } = useDispatch(editPostStore);
  return (
    <BlockSheet
      accessibilityLabel={__('Block settings')}
      isVisible={Boolean(isVisible)}
      onClose={() => void closeGeneralSidebar()}
      testID="block-settings-modal"
      {...props}
    >
      <NavigationScreen name="Settings">
        <InspectorControls.Slot />
      </NavigationScreen>
      <NavigationScreen name={SubSheet.screenName}>
        <SubSheet.Slot />
      </NavigationScreen>
      <NavigationScreen name="Color">
        <BlockColorSettings />
      </NavigationScreen>
      <NavigationScreen fullScreen name="FocalPoint">
        <FocalPointSettingsPanel />
      </NavigationScreen>
      <NavigationScreen name="imageLinkDestinations">
        <ImageLinkDestinationsScreen />
      </NavigationScreen>
      <NavigationScreen fullScreen isScrollable name="linkPicker">
        <LinkPickerScreen returnScreenName="Settings" />
      </NavigationScreen>
    </BlockSheet>
  );
}
