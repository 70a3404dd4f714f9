/*
 * Shows sliders, a stepper and a length with a unit. Opacity and zoom have fixed values and only
 * report, while columns and length are kept in state. Each report is a pair of a name and what
 * came with it.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { PanelBody, RangeControl, UnitControl } from '@/controls';
import type { SampleProps } from '../samples';

/** Sliders, and numbers to step through. */
export default function NumbersSample({ report }: SampleProps) {
  const [columns, setColumns] = useState(2);
  // The unit is also the key of its control, so a new unit mounts a new control and drops any
  // state of the old one.
  const [length, setLength] = useState({ number: 10, unit: 'px' });
  // Takes one part of the length and keeps the other: from 10 px, { number: 12 } gives 12 px, and
  // only the changed part is reported.
  const changeLength = (changes: Partial<typeof length>) => {
    setLength({ ...length, ...changes });
    report(['Length', changes]);
  };
  return (
    <ScrollView>
      <PanelBody title="Numbers">
        <RangeControl
          label="Opacity"
          max={100}
          min={0}
          onChange={(value) => report(['Opacity', value])}
          onComplete={(value) => report(['settled', value])}
          value={50}
        />
        <RangeControl
          decimalNum={1}
          label="Zoom"
          max={10}
          min={1}
          onChange={(value) => report(['Zoom', value])}
          step={0.1}
          value={2.5}
        />
        <RangeControl
          label="Columns"
          max={30}
          min={1}
          onChange={(value) => {
            setColumns(value);
            report(['Columns', value]);
          }}
          type="stepper"
          value={columns}
        />
        <UnitControl
          key={length.unit}
          label="Length"
          max={100}
          min={0}
          onChange={(number) => changeLength({ number })}
          onUnitChange={(unit) => changeLength({ unit })}
          unit={length.unit}
          value={length.number}
        />
      </PanelBody>
    </ScrollView>
  );
}
