import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { EditProps } from '@/canvas';
import { PanelBody, ToggleControl } from '@/controls';
import { InspectorControls } from '@/panels';
import { __ } from '@/platform';
import type { PlainTextInstance } from '@/text';
import { ContactField, useContactFieldOrder } from '../../edit/contact-field';
import { type AddressAttributes, textNames } from '..';

const getLabels = (): Readonly<Record<(typeof textNames)[number], string>> => ({
  address: __('Street Address', 'vantrel'),
  addressLine2: __('Address Line 2', 'vantrel'),
  addressLine3: __('Address Line 3', 'vantrel'),
  city: __('City', 'vantrel'),
  region: __('State/Province/Region', 'vantrel'),
  postal: __('Postal/Zip Code', 'vantrel'),
  country: __('Country', 'vantrel'),
});

export function AddressEdit(props: EditProps<AddressAttributes>) {
  const { attributes, setAttributes, isSelected, onFocus, style } = props;
  const labels = getLabels();
  const fields = useRef<(PlainTextInstance | null)[]>([]);
  const { ref: noteFirstField } = useContactFieldOrder(props.clientId);
  useEffect(() => {
    if (!isSelected) for (const field of fields.current) field?.blur();
  }, [isSelected]);
  return (
    <View>
      {textNames.map((name, index) => {
        const isLast = index === textNames.length - 1;
        return (
          <View key={name} style={{ paddingVertical: 4 }}>
            <ContactField
              label={labels[name]}
              look={style}
              onChange={(text) => setAttributes({ [name]: text })}
              onFocus={onFocus}
              onSubmitEditing={() => fields.current[index + 1]?.focus()}
              ref={(field) => {
                fields.current[index] = field;
                if (index === 0) noteFirstField(field);
              }}
              returnKeyType={isLast ? 'done' : 'next'}
              submitBehavior={isLast ? undefined : 'submit'}
              value={attributes[name]}
            />
          </View>
        );
      })}
      {isSelected && (
        <InspectorControls>
          <PanelBody title={__('Address Settings', 'vantrel')}>
            <ToggleControl
              checked={attributes.linkToGoogleMaps}
              label={__('Link address to Google Maps', 'vantrel')}
              onChange={(linkToGoogleMaps) => setAttributes({ linkToGoogleMaps })}
            />
          </PanelBody>
        </InspectorControls>
      )}
    </View>
  );
}
