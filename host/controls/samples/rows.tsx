/*
 * Shows a text field, a switch and a list of options inside a panel, with an action below it. The
 * three controls share one state object, and each hands set its own key, which is reported alone
 * and then merged.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { PanelActions, PanelBody, SelectControl, TextControl, ToggleControl } from '@/controls';
import type { SampleProps } from '../samples';

/**
 * Besides value and label, an option can be marked as separated or disabled.
 */
const widths = [
  { value: 'narrow', label: 'Narrow' },
  { value: 'wide', label: 'Wide' },
  { value: 'full', label: 'Full', separated: true },
  { value: 'beyond', label: 'Beyond the edges', disabled: true },
];

/** Texts, switches and lists of options among a block's settings. */
export default function RowsSample({ report }: SampleProps) {
  // The width gone is in none of the options, so the select starts with a value that its list does
  // not know.
  const [values, setValues] = useState({ text: 'Text', width: 'gone', isOn: false });
  // Keys that are not in changes stay: { isOn: true } leaves text and width alone.
  const set = (changes: Partial<typeof values>) => {
    report(changes);
    setValues({ ...values, ...changes });
  };
  return (
    <ScrollView>
      <PanelBody title="Rows">
        <TextControl
          help="What it is for"
          label="Text"
          onChange={(text) => set({ text })}
          placeholder="Nothing yet"
          value={values.text}
        />
        <ToggleControl
          checked={values.isOn}
          help={(isOn) => (isOn ? 'It is on.' : 'It is off.')}
          label="Switch"
          onChange={(isOn) => set({ isOn })}
        />
        <SelectControl
          label="Width"
          onChange={(width) => set({ width })}
          options={widths}
          value={values.width}
        />
      </PanelBody>
      <PanelActions actions={[{ label: 'Reset', onPress: () => report('reset') }]} />
    </ScrollView>
  );
}
