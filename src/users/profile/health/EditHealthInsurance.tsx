/*
 * Shows a form for the blood group and one health insurance, and saves both through saveHealth.
 * The fields start from what the phone has stored and are edited as one details object, while the
 * list of insurers is fetched. Giving up the insurance takes a confirmed choice, which sets
 * isGivenUp; an empty insurer alone doesn't say so. A failed save leaves the page open with its
 * text, and a good one announces the change and goes back.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import { analyticsEvents } from '../../../log';
import { getBloodGroups } from '../../../store/constants';
import { getLabel } from '../../../store/labels';
import { currentUser } from '../../../store/selected';
import { PickerComponent } from '../../../ui/choosers';
import { showQuestion } from '../../../ui/dialogs';
import { useFetched } from '../../../ui/hooks';
import { Button, Fetched, FloatingLabel, Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import { Users } from '../../account';
import { fetchInsurers } from './api';
import { findMistake, HEALTH, type HealthDetails, NONE } from './rules';
import { saveHealth, storedInsurance } from './saveHealth';

/**
 * Reads the store once, as the initial state. Without a stored insurance the insurer is NONE and
 * both numbers are empty, which findMistake accepts.
 */
function storedDetails(): HealthDetails {
  const insurance = storedInsurance();
  return {
    blood: currentUser()?.blod || null,
    insurer: insurance?.iprov ?? NONE,
    card: insurance?.ino ?? '',
    policy: insurance?.ipol ?? '',
  };
}

/**
 * Runs remove on a yes and changes nothing otherwise.
 */
const confirmRemoval = (remove: () => void) =>
  showQuestion({
    mkey: 'onInsChange',
    title: getLabel('NOTE_LABEL'),
    text: getLabel('REMOVE_INS_ALERT'),
    dismissable: false,
    onYes: remove,
  });

/** Blood group and health insurance, for those who help after an accident. */
export function EditHealthInsurance() {
  const { theme, styles } = useTheme(makeStyles);
  const { goBack } = useNavigation();
  const [details, setDetails] = useState(storedDetails);
  const listed = useFetched(fetchInsurers);
  // The list may hold insurers of other kinds. While there is no data the result is empty, and the
  // picker stays hidden.
  const insurers = listed.data?.filter(({ ityp }) => ityp === HEALTH) ?? [];
  const [error, setError] = useState('');
  const [isSaving, setSaving] = useState(false);
  /** Counts the choices that the user has still to confirm; until then the field shows the old one. */
  const [asked, setAsked] = useState(0);
  const { blood, insurer, card, policy } = details;
  // Merging into the newest state matters here, because the answer to the removal question comes
  // after the render that asked it.
  const change = (changes: Partial<HealthDetails>) => setDetails((now) => ({ ...now, ...changes }));

  const chooseInsurer = ({ idx }: { idx: number }) => {
    if (idx !== NONE) {
      // Resets isGivenUp, in case the user gave up the insurance and then picked an insurer after
      // all.
      change({ insurer: idx, isGivenUp: false });
      return;
    }
    // The count is the picker's key, so a new number mounts it afresh with the insurer from
    // details. Without this it could go on showing the "none" entry after the user says no.
    setAsked(asked + 1);
    // Both numbers have to go with the insurer, since findMistake refuses a card or policy number
    // that has none.
    confirmRemoval(() => change({ insurer: NONE, card: '', policy: '', isGivenUp: true }));
  };
  // Falls back to the stored name while the list is missing or no longer has the insurer. The name
  // is shown in the picker and also handed to saveHealth.
  const insurerName =
    insurers.find(({ idx }) => idx === insurer)?.nm ?? storedInsurance()?.iprovnm ?? '';

  const save = async () => {
    // What is wrong stands where the keyboard was.
    Keyboard.dismiss();
    // Clears the last failure first, so that an old text does not stand there during a new
    // attempt.
    setError('');
    setSaving(true);
    const failure = await saveHealth(details, insurerName);
    // Comes before the check for a failure, so the button works again for another try.
    setSaving(false);
    if (failure) {
      setError(failure);
      return;
    }
    Users.instance.emitProfileChanged();
    goBack();
  };

  // Marks the card field only after a failed save, but judges the present input: the mark goes as
  // soon as a number is typed, while the text stays until the next save.
  const isCardMissing = error && findMistake(details) === 'HEALTH_INS_NO_COMPULSARY_MSG';
  const groups = getBloodGroups(getLabel);
  const health = getLabel('HEALTH');
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <PickerComponent
        labelText={getLabel('BLOODGROUP')}
        title={getLabel('BLOODGROUP')}
        rowData={groups}
        itemLabel="nm"
        placeholder={groups.find(({ idx }) => idx === blood)?.nm ?? getLabel('SELECT_BG_PICKER')}
        selectedItem={blood}
        onValueChange={({ idx }) => change({ blood: idx })}
        showNoError
      />
      <Fetched of={listed}>
        {() =>
          insurers.length > 0 && (
            <PickerComponent
              key={asked}
              labelText={getLabel('HEALTH_INS')}
              title={getLabel('HEALTH_INS')}
              rowData={[{ idx: NONE, nm: getLabel('NO_HEALTH_INS') }, ...insurers]}
              itemLabel="nm"
              placeholder={insurer === NONE ? getLabel('SELECT_INSURER') : insurerName}
              selectedItem={insurer}
              onValueChange={chooseInsurer}
              showNoError
            />
          )
        }
      </Fetched>
      <FloatingLabel
        value={card}
        onChangeText={(text) => change({ card: text })}
        underlineColorAndroid={isCardMissing ? theme.Error : undefined}
      >
        {`${health} ${getLabel('INSURANCE_CARD_NUM')}`}
      </FloatingLabel>
      <FloatingLabel value={policy} onChangeText={(text) => change({ policy: text })}>
        {getLabel('POLICY_NUMBER_PLACEHOLDER')}
      </FloatingLabel>
      <Text accessibilityLiveRegion="polite" style={styles.error}>
        {error}
      </Text>
      <Button
        title={getLabel('SAVE_BUTTON')}
        customId={analyticsEvents.button_click.save_editHealthIns}
        disabled={isSaving}
        onPress={save}
      />
    </ScrollView>
  );
}

/**
 * The error line keeps its height while empty, so that the button stays in place.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { padding: 16, gap: 20 },
    error: { minHeight: 20, textAlign: 'center', color: theme.Error },
  });
