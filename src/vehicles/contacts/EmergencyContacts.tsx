/*
 * Shows the emergency contacts of one vehicle, with buttons to change, delete and add them. The
 * rows come from a query on the local table, and the actions are left to the functions in dialogs.
 * No state is held here: what may be done follows from the number of rows alone.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel, type Values } from '../../store';
import { useRows } from '../../ui/hooks';
import { Icon, Text, TextButton } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { addContacts, confirmDeletion, openForm } from './dialogs';
import { type Contact, MOST } from './rules';

interface ContactLineProps {
  /**
   * The name and number are shown as stored, so the number includes its country code.
   */
  contact: Contact;
  onEdit: () => void;
  /** Absent for the last one: somebody has to be called. */
  onDelete?: () => void;
}

/**
 * The group carries the person's name because the edit and delete labels are the same on each
 * line. Without a handler for deletion the icon is left out, not greyed.
 */
function ContactLine({ contact: { nm, cmob }, onEdit, onDelete }: ContactLineProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View role="group" aria-label={nm} style={styles.line}>
      <View style={styles.texts}>
        <Text style={Typography.m}>{nm}</Text>
        <Text style={styles.number}>{cmob}</Text>
      </View>
      <Icon
        name="edit"
        size={18}
        color={theme.Primary}
        accessibilityLabel={getLabel('EDIT_BUTTON')}
        onPress={onEdit}
      />
      {onDelete && (
        <Icon
          name="delete"
          size={18}
          color={theme.Primary}
          accessibilityLabel={getLabel('DELETE_HEADER')}
          onPress={onDelete}
        />
      )}
    </View>
  );
}

/** Who is called when something happens to a vehicle. */
export function EmergencyContacts({ tappedVeh }: { tappedVeh: Values<'Bikes'> }) {
  const { theme, styles } = useTheme(makeStyles);
  // Sorting by idx keeps the lines in a fixed order when a contact is changed. The count then
  // decides what is offered. With none, the button's title starts with two dots and up to 3 may be
  // added. With 1, it can't be deleted and 2 more may come. With 3, each can be deleted and the
  // button is gone.
  const contacts = useRows('EmergencyContact', 'vid == $0', tappedVeh.idx).sorted('idx').toJSON();
  return (
    <View style={styles.tile}>
      <Icon name="emeregencycontact" size={22} color={theme.TextSecondary} style={styles.glyph} />
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={[Typography.l, Typography.bold]}>
          {getLabel('EMERG_CONT')}
        </Text>
        {contacts.map((contact) => (
          <ContactLine
            key={contact.idx}
            contact={contact}
            onEdit={() => openForm(tappedVeh, contact)}
            onDelete={contacts.length > 1 ? () => confirmDeletion(contact) : undefined}
          />
        ))}
        {contacts.length < MOST && (
          <View style={styles.add}>
            <TextButton
              title={`${contacts.length ? '' : '..'}${getLabel('ADD_EMER_CONTACT_BUTTON')}`}
              titleColor={theme.Primary}
              onPress={() => addContacts(tappedVeh, MOST - contacts.length)}
            />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Takes the theme because the colour of the number depends on it.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    tile: { flexDirection: 'row', gap: 16, paddingHorizontal: 16, paddingVertical: 20 },
    glyph: { width: 24 },
    texts: { flex: 1, gap: 4 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48 },
    number: { ...Typography.m, color: theme.TextSecondary },
    add: { alignSelf: 'flex-start' },
  });
