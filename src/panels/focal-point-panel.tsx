import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useContext, useState } from 'react';
import type { FocalPoint } from '@/blocks';
import { BottomSheet, BottomSheetContext, useSettled } from '@/controls';
import { FocalPointPicker, type FocalPointPickerProps } from '@/media';
import { __ } from '@/platform';

/** What the row that leads here hands over as it navigates. */
export interface FocalPointParams
  extends Pick<FocalPointPickerProps, 'focalPoint' | 'url' | 'isVideo'> {
  /** Gets the spot once it has been applied. */
  readonly onFocalPointChange: (focalPoint: FocalPoint) => void;
}

const { NavBar } = BottomSheet;

/** The screen of the settings sheet on which the spot of a picture is moved, and kept or not. */
export function FocalPointSettingsPanel() {
  const { goBack } = useNavigation();
  const { params } = useRoute<RouteProp<Record<string, FocalPointParams>>>();
  const { onFocalPointChange, ...picker } = params;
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
