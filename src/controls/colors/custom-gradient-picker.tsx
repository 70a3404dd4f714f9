import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { __ } from '@/platform';
import { PanelBody } from '../rows/panel';
import { RadioControl } from '../rows/radio-cell';
import { RangeControl } from '../rows/range-control';
import {
  DEFAULT_LINEAR_GRADIENT_ANGLE,
  type GradientTree,
  getGradientAstWithDefault,
  HORIZONTAL_GRADIENT_ORIENTATION,
  serializeGradient,
} from './gradient-text';
import { colorsUtils, type GradientType } from './solid-or-gradient';

export interface CustomGradientPickerProps {
  readonly currentValue?: string;
  /** Only a gradient has an angle to change. */
  readonly isGradientColor?: boolean;
  /** Gets every gradient on the way. */
  readonly setColor: (gradient: string) => void;
}

/** Makes a gradient linear or radial, and turns a linear one. Its colours stay. */
export function CustomGradientPicker(props: CustomGradientPickerProps) {
  const { currentValue, isGradientColor, setColor } = props;
  const [edited, setEdited] = useState(currentValue);
  /** The direction of the linear gradient which was made radial. */
  const [remembered, setRemembered] = useState(HORIZONTAL_GRADIENT_ORIENTATION);
  const { gradientAST: tree } = getGradientAstWithDefault(edited);
  const { orientation } = tree;
  const angle = Number(orientation?.value ?? DEFAULT_LINEAR_GRADIENT_ANGLE);
  const { linear } = colorsUtils.gradients;
  const type = colorsUtils.getGradientType(edited);

  function edit(next: GradientTree) {
    const gradient = serializeGradient(next);
    setEdited(gradient);
    setColor(gradient);
  }

  function chooseType(chosen: GradientType) {
    if (chosen === type) return;
    if (orientation) setRemembered(orientation);
    edit({
      ...tree,
      type: chosen,
      orientation: chosen === linear ? (orientation ?? remembered) : undefined,
    });
  }

  function turn(value: number) {
    // The row also reports an angle that nobody has changed.
    if (isGradientColor && value !== angle)
      edit({ ...tree, orientation: { type: 'angular', value } });
  }

  return (
    <>
      <PanelBody title={__('Gradient Type')}>
        <RadioControl
          onChange={chooseType}
          options={colorsUtils.gradientOptions}
          selected={type || undefined}
        />
      </PanelBody>
      {type === linear && (
        <PanelBody style={styles.angle}>
          <RangeControl label={__('Angle')} max={360} min={0} onChange={turn} value={angle} />
        </PanelBody>
      )}
    </>
  );
}

const styles = StyleSheet.create({ angle: { marginTop: 8 } });
