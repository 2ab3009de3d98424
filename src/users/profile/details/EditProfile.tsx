/*
 * Shows the current user's details as a form and saves what was edited. Form takes a snapshot of
 * the user's row when it mounts and keeps a second copy that the fields edit; the rules and the
 * save both compare the two, so the snapshot must stay as it was. Edits go through change, which
 * also clears the last message. Pressing Save runs the checks, then saveDetails, and only a save
 * without a refusal announces the change and leaves the page.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { analyticsEvents } from '../../../log';
import type { Row } from '../../../store';
import { getCountries, USER_AGE_LIMIT } from '../../../store/constants';
import { getCountryFromCountries } from '../../../store/constants/callingCodes';
import { getLabel, type LabelKey } from '../../../store/labels';
import * as dateTime from '../../../texts/dateTime';
import { IsValidName } from '../../../texts/validation';
import { useCurrentUser, useFetched } from '../../../ui/hooks';
import { Button, Fetched, FloatingLabelWithError, Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { DatePickerModal } from '../../../ui/pickers';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import { Users } from '../../account';
import { fetchCities, fetchStates } from '../../places';
import { ContactChange } from '../contact/ContactChange';
import { Line } from './Line';
import { PlacePicker } from './PlacePicker';
import { type Details, detailsOf, type Field, findMistake, isTooEarly } from './rules';
import { saveDetails } from './saveDetails';

/** Opens a calendar that ends where adults begin. */
function chooseBirthday(current: number | null, onChoose: (ms: number) => void): void {
  // Serves as the upper limit and as the starting day for a user without a birthday. With a limit
  // of 18 years, the calendar opens on this day 18 years ago and goes no further.
  const latest = new Date(dateTime.manipulateDate({ years: -USER_AGE_LIMIT })!);
  const picker = new DatePickerModal({
    initialDate: current ? new Date(current) : latest,
    maxDate: latest,
    // The handler may use picker although it is still being built here, because a date can only be
    // picked after the dialog opens below.
    handleDatePicked: (date) => {
      onChoose(date.getTime());
      picker.closeDateTimePickerModal();
    },
  });
  picker.openDateTimePickerModal();
}

function Form({ user }: { user: Row<'User'> }) {
  const { styles } = useTheme(makeStyles);
  const { goBack } = useNavigation();
  // The initialiser runs once and there is no setter, so a later change to the user's row does not
  // move the baseline that edits are compared with.
  const [stored] = useState(() => detailsOf(user));
  const [details, setDetails] = useState(stored);
  // With a field, the message belongs to that input; without one, it is a refusal from
  // saveDetails. Either way the text also stands above the Save button, which is where a wrong
  // birthday shows, as its line has no error mark.
  const [wrong, setWrong] = useState<{ field?: Field; message: string }>({ message: '' });
  const [isSaving, setSaving] = useState(false);
  const { country, state, city, dob } = details;
  const states = useFetched(fetchStates, country?.gid);
  const cities = useFetched(fetchCities, state?.idx);
  // Without a country or a state there is nothing to wait for, so the list is empty instead of
  // undefined. Take a switch from India to a country without states: state is undefined and
  // differs from the stored one, so a city counts as lacking. An undefined city list would then
  // keep Save disabled for good, while an empty one lets the form pass.
  const choices = { states: country ? states.data : [], cities: state ? cities.data : [] };
  const isWaiting = isTooEarly(details, stored, choices);
  // Merges into the newest state rather than the one of this render, so edits made in quick
  // succession don't undo each other. The message goes too, since it spoke of the values before
  // the edit.
  const change = (changes: Partial<Details>) => {
    setDetails((now) => ({ ...now, ...changes }));
    setWrong({ message: '' });
  };

  const save = async () => {
    // Checks all fields again, as the checks on leaving a name cover neither the middle name nor
    // the birthday and places. One mistake is shown at a time.
    const mistake = findMistake(details, stored, choices);
    if (mistake) {
      setWrong({ field: mistake.field, message: getLabel(mistake.message) });
      return;
    }
    // Disables the button while the request runs, so that a second press can't send the same
    // changes again.
    setSaving(true);
    const refusal = await saveDetails(user.idx, details, stored);
    setSaving(false);
    // An undefined refusal also stands for a form without changes, in which case nothing was sent
    // and the page closes just the same.
    if (refusal) {
      setWrong({ message: refusal });
      return;
    }
    Users.instance.emitProfileChanged();
    goBack();
  };

  // Gives the props that the three name inputs share, to be spread into each. The message goes to
  // the input whose field is marked wrong, and the others get an empty one.
  const nameField = (field: 'fn' | 'mn' | 'ln') => ({
    value: details[field],
    onChangeText: (text: string) => change({ [field]: text }),
    ErrMsg: wrong.field === field ? wrong.message : '',
    showIcon: wrong.field === field,
  });
  const checkName = (field: 'fn' | 'ln', message: LabelKey) => {
    const name = details[field];
    // A name that equals the stored one passes even if it would be invalid as a new one, just as
    // in findMistake.
    if (name === stored[field] || IsValidName(name)) return;
    // An emptied name gets its own text; a name such as "Aarav2" gets the one that the caller
    // passes.
    setWrong({ field, message: getLabel(name ? message : 'EMPTY_NAME_MSG') });
  };

  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <View style={styles.names}>
        <FloatingLabelWithError
          {...nameField('fn')}
          onEndEditing={() => checkName('fn', 'INVALID_FNAME_MSG')}
        >
          {getLabel('FIRST_NAME_PLACEHOLDER')}
        </FloatingLabelWithError>
        <FloatingLabelWithError {...nameField('mn')}>
          {`${getLabel('MIDDLE_NAME_PLACEHOLDER')} (${getLabel('OPTIONAL')})`}
        </FloatingLabelWithError>
        <FloatingLabelWithError
          {...nameField('ln')}
          onEndEditing={() => checkName('ln', 'INVALID_LNAME_MSG')}
        >
          {getLabel('LAST_NAME_PLACEHOLDER')}
        </FloatingLabelWithError>
      </View>
      <Line
        title="MBL_NO_PLACEHOLDER"
        value={user.cmob}
        icon="edit"
        onPress={() => new ContactChange('cmob').open()}
      />
      <Line
        title="EMAIL_PLACEHOLDER"
        value={user.eml}
        icon="edit"
        onPress={() => new ContactChange('eml').open()}
      />
      <Line
        title="DOB_PLACEHOLDER"
        isOptional
        value={dob ? dateTime.stampToDate(dob) : null}
        icon="calendar"
        onPress={() => chooseBirthday(dob, (ms) => change({ dob: ms }))}
      />
      <PlacePicker
        label="COUNTRY_LABEL"
        places={getCountries()}
        hasFlags
        chosen={country && (getCountryFromCountries('gid', country.gid) ?? country)}
        onChoose={(chosen) => {
          // Picking the same country again must not wipe the state and the city.
          if (chosen.gid === country?.gid) return;
          // The state and the city belong to the country before. The keys are given as undefined
          // on purpose, since leaving them out of the merge would keep the old places.
          change({ country: chosen, state: undefined, city: undefined });
        }}
      />
      <Fetched of={states}>
        {(places) => (
          <PlacePicker
            label="STATE_LABEL"
            places={places}
            chosen={state}
            isWrong={wrong.field === 'state'}
            onChoose={(chosen) => {
              // A different state makes the chosen city obsolete, while the same state leaves it
              // alone.
              if (chosen.idx !== state?.idx) change({ state: chosen, city: undefined });
            }}
          />
        )}
      </Fetched>
      <Fetched of={cities}>
        {(places) => (
          <PlacePicker
            label="CITY_LABEL"
            places={places}
            chosen={city}
            isWrong={wrong.field === 'city'}
            onChoose={(chosen) => change({ city: chosen })}
          />
        )}
      </Fetched>
      <FloatingLabelWithError
        multiline
        numberOfLines={3}
        maxLength={100}
        value={details.add}
        onChangeText={(add) => change({ add })}
      >
        {getLabel('ENTER_ADDRESS_PLACEHOLDER')}
      </FloatingLabelWithError>
      <Text accessibilityLiveRegion="polite" style={styles.wrong}>
        {wrong.message}
      </Text>
      <Button
        title={getLabel('SAVE_BUTTON')}
        customId={analyticsEvents.button_click.save_editProfile}
        disabled={isSaving || isWaiting}
        onPress={save}
      />
    </ScrollView>
  );
}

/** The user's name, birthday, place and address; e-mail and number have a dialog of their own. */
export function EditProfile() {
  // Form reads the user's row as it mounts, so it is not rendered until there is a user.
  const user = useCurrentUser();
  return user ? <Form user={user} /> : null;
}

/**
 * The message keeps its minimum height while empty, so a one-line text does not push the Save
 * button down.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { padding: 16, gap: 16 },
    names: { gap: 12 },
    wrong: { minHeight: 20, textAlign: 'center', color: theme.Error },
  });
