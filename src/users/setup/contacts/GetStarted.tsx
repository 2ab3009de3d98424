import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { answerOf } from '../../../net';
import { syncRows } from '../../../store';
import { getLabel } from '../../../store/labels';
import { type ContactRow, hasPhoneBook, pickContacts } from '../../../ui/contacts';
import { Button, Icon, MobileInput, PrimaryTextInput, Text, Touchable } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { useGoOn } from '../../useGoOn';
import { LogOutButton } from '../LogOutButton';
import { useStep } from '../routing/useStep';
import { insertContacts } from './api';
import { type Entry, errorsOf, isComplete } from './rules';
import { useWayToOtherVehicle } from './useWayToOtherVehicle';

const MOST = 3;
const DIGITS = 10;

const PICKER = 'GS_SELECT_EC';

interface CardProps {
  position: number;
  entry: Entry;
  error?: string;
  onChange: (change: Partial<Entry>) => void;
}

function ContactCard({ position, entry, error, onChange }: CardProps) {
  const { theme, styles } = useTheme(makeStyles);
  const take = ({ fullName, number }: ContactRow) =>
    onChange(fullName ? { nm: fullName, num: number } : { num: number });
  const title = `${getLabel('EMERGENCY_CONTACT')} ${position}`;
  return (
    <View role="group" aria-label={title} style={styles.card}>
      <Text style={[Typography.l, Typography.bold]}>{title}</Text>
      <View style={styles.row}>
        <PrimaryTextInput
          noLabel
          labelName={getLabel('ENTER_NAME')}
          placeholder={getLabel('ENTER_NAME')}
          value={entry.nm}
          onChangeText={(nm) => onChange({ nm })}
          style={styles.name}
        />
        {hasPhoneBook && (
          <View style={styles.phoneBook}>
            <Icon
              name="add-account-outline"
              size={24}
              color={theme.Primary}
              accessibilityLabel={getLabel('PICK_CONTACT')}
              onPress={() => pickContacts(PICKER, 1, ([contact]) => contact && take(contact))}
            />
          </View>
        )}
      </View>
      <MobileInput
        noLabel
        placeholder={getLabel('MBL_NO_PLACEHOLDER')}
        maxLength={DIGITS}
        value={entry.num}
        onChange={(num) => onChange({ num })}
        // With it the field also looks at its length.
        onEndEditing={() => {}}
        error={error}
      />
      {error ? (
        <Text accessibilityLiveRegion="polite" style={styles.error}>
          {error}
        </Text>
      ) : null}
    </View>
  );
}

/** Who is called when something happens: two or three people for the vehicle that was just set up. */
export function GetStarted() {
  const { theme, styles } = useTheme(makeStyles);
  const { did, vid } = useParams<'GetStarted'>();
  const goOn = useGoOn('GetStarted');
  const hasWayBack = useWayToOtherVehicle(vid, goOn);
  const { has, isFocused } = useNavigation();
  useStep('add contacts', vid);
  const [entries, setEntries] = useState<readonly Entry[]>([
    { nm: '', num: '' },
    { nm: '', num: '' },
  ]);
  const [errors, setErrors] = useState<readonly (string | undefined)[]>([]);
  const [failure, setFailure] = useState('');
  const [isSaving, setSaving] = useState(false);

  const change = (position: number, changes: Partial<Entry>) =>
    setEntries((all) => all.with(position, { ...all[position]!, ...changes }));

  const save = async () => {
    const found = errorsOf(entries, vid);
    setErrors(found.map((key) => key && getLabel(key)));
    setFailure('');
    if (found.some(Boolean)) return;
    setSaving(true);
    const answer = await answerOf(insertContacts(did, vid, entries), 'UNABLE_TO_CONNECT');
    setSaving(false);
    if (!answer.ok) {
      setFailure(answer.text);
      return;
    }
    // Without anybody to call the way on would only lead back here.
    const stored = syncRows('EmergencyContact', answer.data, { context: 'insertemgcontact' });
    if (!stored.length) setFailure(getLabel('SOMETHING_WRONG'));
    // The servers may have told of them before they answered.
    else if (isFocused()) goOn();
  };

  return (
    <View style={styles.page}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <Text style={styles.intro}>{getLabel('GET_STARTED_EC')}</Text>
        {entries.map((entry, i) => (
          <ContactCard
            // biome-ignore lint/suspicious/noArrayIndexKey: a contact is its place in the list
            key={i}
            position={i + 1}
            entry={entry}
            error={errors[i]}
            onChange={(changes) => change(i, changes)}
          />
        ))}
        {entries.length < MOST && (
          <Touchable
            onPress={() => setEntries([...entries, { nm: '', num: '' }])}
            style={styles.add}
          >
            <Icon name="adddevice" size={24} color={theme.Primary} />
            <Text style={{ color: theme.Primary }}>{getLabel('ADD_ANOTHER_CONTACT_TEXT')}</Text>
          </Touchable>
        )}
        <Text accessibilityLiveRegion="polite" style={styles.failure}>
          {failure}
        </Text>
        {!hasWayBack && has('LoadVehicle') && <LogOutButton />}
      </ScrollView>
      <Button
        title={getLabel('GET_STARTED_TEXT')}
        disabled={isSaving || !entries.every(isComplete)}
        onPress={save}
        containerStyle={styles.button}
      />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    form: { padding: 16, gap: 16 },
    intro: { ...Typography.m, lineHeight: 22, color: theme.TextSecondary },
    card: { gap: 12, padding: 16, borderRadius: 8, backgroundColor: theme.CardPrimary },
    row: { flexDirection: 'row', gap: 12 },
    name: { flex: 1 },
    phoneBook: {
      width: 48,
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 4,
      borderColor: theme.UnfilledInputStroke,
    },
    error: { ...Typography.s, color: theme.Error },
    add: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
    failure: { textAlign: 'center', color: theme.Error },
    button: { paddingHorizontal: 16, paddingVertical: 12 },
  });
