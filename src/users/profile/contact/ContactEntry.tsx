import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store/labels';
import { ISDPicker } from '../../../ui/choosers';
import { FloatingLabelWithError } from '../../../ui/kit';
import type { Contact } from './rules';

interface Props {
  contact: Contact;
  message: string;
  onChange: (contact: Contact) => void;
}

/** Where the new address or number is typed. */
export function ContactEntry({ contact: start, message, onChange }: Props) {
  const [contact, setContact] = useState(start);
  const change = (next: Contact) => {
    setContact(next);
    onChange(next);
  };
  const field = { ErrMsg: message, autoFocus: true };
  if ('eml' in contact) {
    return (
      <FloatingLabelWithError
        {...field}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        value={contact.eml}
        onChangeText={(text) => change({ eml: text.trim() })}
      >
        {getLabel('EMAIL_PLACEHOLDER')}
      </FloatingLabelWithError>
    );
  }
  return (
    <View style={styles.row}>
      <ISDPicker
        showNoError
        isdObj={contact.country}
        onValueChange={(country) => change({ ...contact, country })}
        style={styles.country}
      />
      <FloatingLabelWithError
        {...field}
        keyboardType="phone-pad"
        value={contact.num}
        onChangeText={(num) => change({ ...contact, num })}
      >
        {getLabel('MBL_NO_PLACEHOLDER')}
      </FloatingLabelWithError>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  country: { width: 120 },
});
