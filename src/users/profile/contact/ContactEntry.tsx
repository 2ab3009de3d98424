/*
 * Draws the field for the contact's kind and reports every change upwards. The shape decides: an
 * object with `eml` gets an e-mail field, one with a number gets the Indian input or a country
 * picker beside a plain field. Each edit builds a new contact, shows it and passes it on, so what
 * the dialog holds matches the field.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { INDIA } from '../../../store/constants/callingCodes';
import { getLabel } from '../../../store/labels';
import { ISDPicker } from '../../../ui/choosers';
import { FloatingLabelWithError, MobileInput } from '../../../ui/kit';
import type { Contact } from './rules';

interface Props {
  contact: Contact;
  message: string;
  onChange: (contact: Contact) => void;
}

/** Where the new address or number is typed. */
export function ContactEntry({ contact: start, message, onChange }: Props) {
  // `start` counts for the first drawing alone; a redraw with another message keeps what was
  // typed.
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
  const type = (num: string) => change({ ...contact, num });
  // Compared by code, so choosing India in the picker below switches to this input too, with the
  // number typed so far.
  if (contact.country.ctrc === INDIA.ctrc) {
    return <MobileInput autoFocus value={contact.num} onChange={type} error={message} />;
  }
  // Who has a number of another country may keep to it, or change over.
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
        onChangeText={type}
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
