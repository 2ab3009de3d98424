/*
 * Asks for the name and number of somebody to be told by text message, and hands them on only if
 * both pass a check. `selectContact` opens the sheet and owns the contact that will be saved; the
 * form inside keeps its own copy for drawing and reports each change. The Save button belongs to
 * the dialog, outside the form, which is why the contact has to be kept in both places.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL, MC } from '../../base/services';
import { platform, showToast } from '../../host';
import { contactsPermissionAndroid } from '../../platform';
import { getLabel } from '../../store';
import { MobVal } from '../../texts/validation';
import { hasPhoneBook, pickContacts } from '../../ui/contacts';
import { showDialog } from '../../ui/dialogs';
import { Icon, MobileInput, PrimaryTextInput, Text } from '../../ui/kit';
import { Typography, useTheme } from '../../ui/theme';
import type { FenceContact } from './rules';

const SHEET = 'SELECT_CONTACT';
const PICKER = 'CON_MOD';
const LONGEST_NAME = 10;

interface ContactModalProps {
  contact: FenceContact;
  onChange: (contact: FenceContact) => void;
}

/** Who is to be told by text message, typed or picked from the phone book. */
function ContactModal({ contact: start, onChange }: ContactModalProps) {
  const { theme } = useTheme();
  const [contact, setContact] = useState(start);
  // The state redraws the fields, while `onChange` brings the same value to the save button's
  // closure. Without the second, Save would send the contact as it was when the sheet opened.
  const change = (changes: Partial<FenceContact>) => {
    const next = { ...contact, ...changes };
    setContact(next);
    onChange(next);
  };
  return (
    <View style={styles.form}>
      <Text style={styles.text}>{getLabel('GEOFENCE_CONT_DESC')}</Text>
      <PrimaryTextInput
        noLabel
        placeholder={getLabel('ENTER_NAME')}
        // One from the phone book may be longer.
        maxLength={Math.max(LONGEST_NAME, contact.nm.length)}
        value={contact.nm}
        onChangeText={(nm) => change({ nm })}
      />
      <View style={styles.row}>
        <MobileInput
          noLabel
          placeholder={getLabel('GEOFENCE_CONT_PLACEHOLDER')}
          value={contact.mob}
          onChange={(mob) => change({ mob })}
          containerStyle={styles.number}
        />
        {hasPhoneBook && (
          <Icon
            name="add-account-outline"
            size={24}
            color={theme.Primary}
            accessibilityLabel={getLabel('PICK_CONTACT')}
            onPress={() =>
              pickContacts(PICKER, 1, ([picked]) => {
                // Somebody without a name in the phone book keeps the one that was typed.
                if (picked) change({ nm: picked.fullName || contact.nm, mob: picked.number });
              })
            }
          />
        )}
      </View>
    </View>
  );
}

/**
 * Gives the text for the first mistake, or undefined if there is none. The name is checked before
 * the number, and one of nothing but spaces counts as empty.
 */
function mistakeIn({ nm, mob }: FenceContact): string | undefined {
  if (!nm.trim()) return getLabel('EMPTY_NAME_MSG');
  return MobVal(mob, true, true) ? undefined : getLabel('INVALID_CONTACT');
}

/** Asks who else is to be told; `onSave` hears of nobody who can't be. */
export async function selectContact(
  known: FenceContact | undefined,
  onSave: (contact: FenceContact) => void,
): Promise<void> {
  const { geoFence_addContPress, geoFence_contSaved, geoFence_skippedCont } =
    CL.analyticsEvents.button_click;
  CL.logCustom(geoFence_addContPress);
  // On Android the sheet doesn't open at all without access to the contacts, not even for typing a
  // number.
  if (platform.isAndroid && !(await contactsPermissionAndroid())) {
    showToast(getLabel('CONTACTS_PERM_NEVER_ASK_AGAIN'));
    return;
  }
  // `take` replaces this on each change in the form and `save` reads it, so it is always the
  // latest contact. For somebody new it starts with empty fields, which `mistakeIn` refuses if
  // nothing is entered.
  let contact = known ?? { nm: '', mob: '' };
  // A mistake leaves the sheet open with the entries in place, so `save` closes it itself once the
  // contact has been passed on.
  const save = () => {
    const mistake = mistakeIn(contact);
    if (mistake) {
      showToast(mistake);
      return;
    }
    CL.logCustom(geoFence_contSaved);
    onSave(contact);
    MC.close(SHEET);
  };
  const take = (next: FenceContact) => {
    contact = next;
  };
  showDialog({
    body: { renderable: <ContactModal contact={contact} onChange={take} /> },
    butConfig: {
      mkey: SHEET,
      buttons: [
        { title: getLabel('SKIP_LABEL'), onPress: () => CL.logCustom(geoFence_skippedCont) },
        { title: getLabel('SAVE_BUTTON'), positive: true, avoidDismiss: true, onPress: save },
      ],
    },
  });
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  text: { ...Typography.m, lineHeight: 20 },
  // What can be touched around the glyph has room, too.
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingRight: 10 },
  number: { flex: 1 },
});
