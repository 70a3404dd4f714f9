/*
 * Edits a phone number in a single contact field, writing each change straight to the `phone`
 * attribute.
 */
import { View } from 'react-native';
import type { EditProps } from '@/canvas';
import { __ } from '@/platform';
import { ContactField, useContactFieldOrder } from '../../edit/contact-field';
import type { PhoneAttributes } from '..';

/**
 * The props from `useContactFieldOrder` are spread first, so the ones named here win over any of
 * the same name.
 */
export const PhoneEdit = (props: EditProps<PhoneAttributes>) => (
  <View>
    <ContactField
      {...useContactFieldOrder(props.clientId)}
      isSelected={props.isSelected}
      keyboardType="phone-pad"
      label={__('Phone number', 'vantrel')}
      look={props.style}
      onChange={(phone) => props.setAttributes({ phone })}
      onFocus={props.onFocus}
      value={props.attributes.phone}
    />
  </View>
);
