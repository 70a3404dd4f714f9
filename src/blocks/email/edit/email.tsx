import { View } from 'react-native';
import type { EditProps } from '@/canvas';
import { __ } from '@/platform';
import { ContactField, useContactFieldOrder } from '../../edit/contact-field';
import type { EmailAttributes } from '..';

export const EmailEdit = (props: EditProps<EmailAttributes>) => (
  <View>
    <ContactField
      {...useContactFieldOrder(props.clientId)}
      isSelected={props.isSelected}
      keyboardType="email-address"
      label={__('Email', 'vantrel')}
      look={props.style}
      onChange={(email) => props.setAttributes({ email })}
      onFocus={props.onFocus}
      value={props.attributes.email}
    />
  </View>
);
