/*
 * Ties the sheet with a block's settings to the general sidebar of the post's store: the sheet is
 * visible while that is open, and closing it dispatches `closeGeneralSidebar`, which hides it in
 * turn. Inside, each screen is known by its name, and the first and the sub-sheet's are slots for
 * others to fill. Screens for single block types follow the fixed ones.
 */
import { type ComponentType, useEffect } from 'react';
import { BottomSheet, type BottomSheetProps, ColorSettings } from '@/controls';
import { blockEditorStore } from '@/document';
import { __, useDispatch, useSelect } from '@/platform';
import { editPostStore } from '@/post';
import { useMultipleOriginColorsAndGradients } from '@/styles';
import { BlockSheet } from './block-sheet';
import { FocalPointSettingsPanel } from './focal-point-panel';
import { InspectorControls } from './inspector-controls';
import { LinkPickerScreen } from './links/link-picker-screen';
import type { SettingsScreens } from './settings-screens';

/**
 * The sub-sheet brings its own screen name, which is used below instead of a text that could come
 * to differ.
 */
const { NavigationScreen, SubSheet } = BottomSheet;

/**
 * A component of its own, so that the hook runs just where this screen is drawn and not with the
 * whole sheet.
 */
const BlockColorSettings = () => (
  <ColorSettings defaultSettings={useMultipleOriginColorsAndGradients()} />
);

export interface BottomSheetSettingsProps extends BottomSheetProps {
  /** Further screens, which belong to one type of block. */
  readonly screens?: { readonly [Name in keyof SettingsScreens]?: ComponentType };
}

/** The settings of the selected block; open while the general sidebar is. */
export function BottomSheetSettings({ screens = {}, ...sheet }: BottomSheetSettingsProps) {
  const isVisible = useSelect((select) => select(editPostStore).isEditorSidebarOpened(), []);
  const { closeGeneralSidebar } = useDispatch(editPostStore);
  // Needed only as a dependency of the effect: if the selection goes from one block to another
  // while the sheet is open, the cleanup closes it. Unmounting does the same.
  const clientId = useSelect((select) => select(blockEditorStore).getSelectedBlockClientId(), []);
  // It doesn't outlive its block, nor the view in which that was selected.
  // biome-ignore lint/correctness/useExhaustiveDependencies: for another block
  useEffect(
    () => (isVisible ? () => void closeGeneralSidebar() : undefined),
    [isVisible, clientId],
  );
  // `sheet` comes last, so a caller can replace the label, the visibility or `onClose`; a replaced
  // `onClose` has to close the sidebar itself. The link picker returns to "Settings" by name, so
  // the two texts must stay equal.
  return (
    <BlockSheet
      accessibilityLabel={__('Block settings')}
      isVisible={Boolean(isVisible)}
      onClose={() => void closeGeneralSidebar()}
      testID="block-settings-modal"
      {...sheet}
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
      <NavigationScreen fullScreen isScrollable name="linkPicker">
        <LinkPickerScreen returnScreenName="Settings" />
      </NavigationScreen>
      {Object.entries(screens).map(([name, Screen]) => (
        <NavigationScreen key={name} name={name}>
          <Screen />
        </NavigationScreen>
      ))}
    </BlockSheet>
  );
}
