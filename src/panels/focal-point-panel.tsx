import { useContext, useState } from 'react';
import { BottomSheet, BottomSheetContext, useSettled } from '@/controls';
import { FocalPointPicker } from '@/media';
import { __ } from '@/platform';
import { useSettingsNavigation, useSettingsRoute } from './settings-screens';

const { NavBar } = BottomSheet;

/** The screen of the settings sheet on which the spot of a picture is moved, and kept or not. */
export function FocalPointSettingsPanel() {
  const { goBack } = useSettingsNavigation();
  const { onFocalPointChange, ...picker } = useSettingsRoute<'FocalPoint'>().params;
  const { shouldEnableBottomSheetScroll } = useContext(BottomSheetContext);
  const settled = useSettled();
  const [focalPoint, setFocalPoint] = useState(picker.focalPoint);

  function apply() {
    goBack();
    onFocalPointChange(focalPoint);
    settled();
  }
  return (
    <>
      <NavBar>
        <NavBar.DismissButton onPress={goBack} />
        <NavBar.Heading>{__('Edit focal point')}</NavBar.Heading>
        <NavBar.ApplyButton onPress={apply} />
      </NavBar>
      <FocalPointPicker
        {...picker}
        focalPoint={focalPoint}
        onChange={(changes) => setFocalPoint((former) => ({ ...former, ...changes }))}
        shouldEnableBottomSheetScroll={shouldEnableBottomSheetScroll}
      />
    </>
  );
}
