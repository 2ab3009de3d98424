/*
 * Reads the phone book once after mounting, turns it into rows, and either hands these straight to
 * the caller or opens a list to choose from. The first effect reads and stores the rows; the
 * second opens the list once there are rows and the picker is visible. The latest props are kept
 * in a ref, so callbacks that fire later reach the caller's current handlers. A failure arrives as
 * a text and goes to `onError` before `onPickerClose`.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { platform } from '../../host';
import { readPhoneBook } from '../../host/contacts/phoneBook';
import { contactsPermissionAndroid } from '../../platform';
import { getLabel } from '../../store';
import { Icon, Text } from '../kit';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { closeModal, open, type Selection } from './PickerContent';
import { type ContactRow, contactRows } from './rules';

interface ContactPickerProps {
  limit?: number;
  /** False forgets what was chosen each time the list closes. */
  persistSelections?: boolean;
  visible?: boolean;
  /** Hears who was chosen, in the order of the list. */
  onContactsSelect: (contacts: ContactRow[]) => void;
  /** The list is gone, or has never come. */
  onPickerClose?: () => void;
  onError?: (text: string) => void;
}

interface Read {
  rows: ContactRow[];
  /** The phone has let the user pick them; then nobody is no news. */
  areChosen?: boolean;
}

/** Everybody with a mobile number; rejects with the text that says why they can't be had. */
async function readUserPhoneBook(limit?: number): Promise<Read> {
  if (platform.isAndroid && !(await contactsPermissionAndroid())) {
    throw getLabel('CONTACT_PERM_ERR');
  }
  const { people, areChosen } = await readPhoneBook(limit !== 1).catch((error) => {
    CL.logException('The phone book can’t be read', error);
    // An error reading "Permission denied" gets the text about the permission; one reading
    // "broken" gets the general text.
    const isDenied = /denied|permission/i.test(String(error));
    throw getLabel(isDenied ? 'CONTACT_PERM_ERR' : 'SOMETHING_WRONG');
  });
  const rows = contactRows(people);
  // People without a single mobile number are an error, and so is an empty phone book. Only when
  // the user picked nobody on the phone does an empty result pass.
  if (!rows.length && (people.length || !areChosen)) throw getLabel('NO_CONTACTS');
  return { rows, areChosen };
}

function ContactLine({ contact, isSelected }: { contact: ContactRow; isSelected: boolean }) {
  const { theme, styles } = useTheme(makeStyles);
  const { initials, fullName, number, color } = contact;
  return (
    <View style={[styles.line, isSelected && { backgroundColor: theme.Tertiary }]}>
      <View style={[styles.circle, { backgroundColor: isSelected ? theme.Primary : color }]}>
        {isSelected ? (
          <Icon name="tick" size={20} color={theme.Background} />
        ) : (
          <Text style={styles.initials}>{initials}</Text>
        )}
      </View>
      <View style={styles.texts}>
        <Text style={styles.name}>{fullName}</Text>
        <Text style={styles.number}>{number}</Text>
      </View>
    </View>
  );
}

/** Lets the user choose people from the phone book. It draws nothing but the list over the window. */
export function ContactPicker({ visible = true, ...props }: ContactPickerProps) {
  const [rows, setRows] = useState<ContactRow[]>([]);
  // The keys are places in `rows`. These are set at most once per reading, so a kept selection
  // still fits when the list opens again.
  const selection = useRef<Selection<ContactRow>>(new Map());
  const isOpen = useRef(false);
  const latest = useRef(props);
  latest.current = props;

  useEffect(() => {
    let isGone = false;
    const take = ({ rows: read, areChosen }: Read) => {
      // Without a limit the number of rows read stands in for it, so whatever was picked on the
      // phone fits and is handed over without a list.
      const { limit = read.length, onContactsSelect, onPickerClose } = latest.current;
      if (isGone) return;
      // Nobody is asked for the same twice.
      if (areChosen && read.length <= limit) {
        if (read.length) onContactsSelect(read);
        onPickerClose?.();
      } else {
        setRows(read);
      }
    };
    // The failure handler is the second argument of `then`, so it hears only a failed reading and
    // not an error thrown inside `take`.
    readUserPhoneBook(latest.current.limit).then(take, (text) => {
      if (isGone) return;
      latest.current.onError?.(text);
      latest.current.onPickerClose?.();
    });
    // A reading still under way is ignored from here on. The flag makes sure that the shared modal
    // is closed only if this picker has opened it.
    return () => {
      isGone = true;
      if (isOpen.current) closeModal();
    };
  }, []);

  useEffect(() => {
    if (!visible || !rows.length) return;
    isOpen.current = true;
    open({
      listItems: rows,
      keyToSearch: 'fullName',
      title: getLabel('CHOOSE_CONTACTS'),
      rowRenderer: (contact, isSelected) => (
        <ContactLine contact={contact} isSelected={isSelected} />
      ),
      nameOf: ({ fullName, number }) => `${fullName}, ${number}`,
      selectedMap: selection.current,
      limit: latest.current.limit,
      // The choice is stored before it is reported, so the next opening starts from it.
      onValueSelected: (chosen) => {
        selection.current = chosen;
        latest.current.onContactsSelect([...chosen.values()]);
      },
      // The flag is reset first because `onPickerClose` may unmount this component, as
      // `pickContacts` does. The unmounting would otherwise close the modal a second time.
      onRequestClose: () => {
        isOpen.current = false;
        if (latest.current.persistSelections === false) selection.current = new Map();
        latest.current.onPickerClose?.();
      },
    });
  }, [visible, rows]);
  return null;
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 14,
      paddingHorizontal: 16,
      paddingVertical: 12,
    },
    circle: {
      width: 50,
      height: 50,
      borderRadius: 25,
      alignItems: 'center',
      justifyContent: 'center',
    },
    initials: { ...Typography.bold, fontSize: 20, color: 'white' },
    texts: { flex: 1 },
    name: { ...Typography.bold, fontSize: 16, color: theme.TextPrimary },
    number: { fontSize: 14, color: theme.TextSecondary },
  });
