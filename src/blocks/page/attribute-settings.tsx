import type { ReactNode } from 'react';
import type { EditProps } from '@/canvas';
import { BlockSettings } from '@/page';
import { Flex, PanelBody, RangeControl, ToggleControl } from '@/page/controls';
import { __ } from '@/platform';

/** The settings of a block in a web page. */
export const SettingsPanel = ({ children }: { readonly children: ReactNode }) => (
  <BlockSettings>
    <PanelBody title={__('Settings')}>{children}</PanelBody>
  </BlockSettings>
);

interface AttributeProps<Own> extends Pick<EditProps<Own>, 'attributes' | 'setAttributes'> {
  /** The attribute's name. */
  readonly name: string & keyof Own;
  readonly label: string;
}

/** Switches an attribute on and off. */
export const AttributeToggle = <Own,>(props: AttributeProps<Own>) => (
  <ToggleControl
    checked={Boolean(props.attributes[props.name])}
    label={props.label}
    onChange={(isOn) => props.setAttributes({ [props.name]: isOn } as Partial<Own>)}
  />
);

interface AttributeRangeProps<Own> extends AttributeProps<Own> {
  readonly min: number;
  readonly max: number;
}

/** Sets an attribute to a whole number. */
export function AttributeRange<Own>(props: AttributeRangeProps<Own>) {
  const { attributes, setAttributes, name, label, min, max } = props;
  const value = Number(attributes[name]);
  return (
    <Flex>
      <RangeControl
        {...{ label, min, max }}
        className="page-block"
        onChange={(next) => setAttributes({ [name]: next } as Partial<Own>)}
        required
        value={value}
      />
      <output className="page-control">{value}</output>
    </Flex>
  );
}
