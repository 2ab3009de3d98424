/*
 * Collects a delivery address, checks it, sends it to the server and passes it on with the id that
 * the server gave it. The inputs share one address object, and each edit goes through one function
 * that merges it, clears the mistake on show and tells the parent. The chosen state decides which
 * cities are fetched, so the state has to be picked before the city. Saving runs the check first
 * and sends nothing while a mistake is found or an earlier request is still open.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { INDIA } from '../../store/constants/callingCodes';
import { currentUser } from '../../store/selected';
import { useFetched } from '../../ui/hooks';
import { Button, Fetched, PrimaryTextInput, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { type DeliveryAddress, PlacePicker, Services, Users } from '../../users';
import { digitsIn, EMPTY, type Field, mistakeIn, type NewAddress } from './rules';

/**
 * The type is the number kept in the address; the event is the key under which the choice is
 * logged.
 */
const TYPES = [
  { type: 1, label: 'Home_Add', event: 'addressTypeSelHome' },
  { type: 2, label: 'OFFICE_ADD', event: 'addressTypeSelOffice' },
] as const;

/**
 * Fetches the states for the user's country, or for India when the country id is missing or 0. The
 * cities hang on the chosen state: with sid 5 and sname Goa the argument is "5,Goa", and it
 * changes with the state. Without a sid no such pair is built.
 */
function usePlaces({ sid, sname }: NewAddress) {
  const country = currentUser()?.ctrid ?? 0;
  return {
    states: useFetched(Services.instance.getStatesApi, country > 0 ? country : INDIA.gid),
    cities: useFetched(Users.instance.getCityApi, sid && `${sid},${sname}`),
  };
}

interface AddNewAddressProps {
  /** Something has been filled in, which must not get lost. */
  onChange: () => void;
  /**
   * Called once the server has accepted the address, with its new idx filled in.
   */
  onSaved: (address: DeliveryAddress) => void;
}

/** Takes a new address, and hands it over once it is saved. */
export function AddNewAddress({ onChange, onSaved }: AddNewAddressProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [address, setAddress] = useState(EMPTY);
  // One mistake at a time: its field marks the input that is wrong, its message is shown above the
  // button.
  const [mistake, setMistake] = useState<ReturnType<typeof mistakeIn>>();
  const [isSaving, setSaving] = useState(false);
  // A ref changes at once, whereas isSaving reaches the button only with the next draw. Two quick
  // presses would otherwise both pass and save the address twice.
  const isBusy = useRef(false);
  const { states, cities } = usePlaces(address);
  const events = CL.analyticsEvents.button_click;
  const change = (changes: Partial<NewAddress>) => {
    // Merges into the latest state, not into the address of this draw, so that changes made in
    // quick succession don't overwrite each other.
    setAddress((before) => ({ ...before, ...changes }));
    setMistake(undefined);
    onChange();
  };

  // Sets the mistake even when none is found, which clears an old one. A refused request leaves
  // the form as it is, with the button enabled again for another try.
  const save = async () => {
    CL.logCustom(events.proceedBtnAddNewAdd_AddNewAddress);
    const found = mistakeIn(address);
    setMistake(found);
    if (found || isBusy.current) return;
    isBusy.current = true;
    setSaving(true);
    const answer = await Users.instance.addAddress(address);
    isBusy.current = false;
    setSaving(false);
    // This address is the one from the draw in which the button was pressed, hence the same that
    // was sent.
    if (didWork(answer)) onSaved({ ...address, idx: answer.data.idx });
  };

  // Props shared by the text inputs, keyed by the field's name in the address. Focusing any of
  // them takes the mistake away, also when it belongs to another field.
  const input = (field: Field & ('name' | 'mobile' | 'line' | 'landmark' | 'pin')) => ({
    value: address[field],
    onChangeText: (text: string) => change({ [field]: text }),
    onFocus: () => setMistake(undefined),
    error: mistake?.field === field,
    // What is wrong is said above the button.
    errorText: ' ',
  });
  const numberInput = (field: 'mobile' | 'pin') => ({
    ...input(field),
    keyboardType: 'number-pad' as const,
    // Has to stand after the spread, since it replaces the handler from input with one that passes
    // the text through digitsIn first.
    onChangeText: (text: string) => change({ [field]: digitsIn(text) }),
  });
  return (
    <View style={styles.form}>
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('Enter_Detail_Below')}
      </Text>
      <PrimaryTextInput {...input('name')} labelName={getLabel('FORM_NAME')} />
      <PrimaryTextInput {...numberInput('mobile')} labelName={getLabel('FORM_MOBILE')} />
      <PrimaryTextInput {...input('line')} labelName={getLabel('FORM_FULL_ADDRESS')} />
      <PrimaryTextInput {...input('landmark')} labelName={getLabel('FORM_LANDMARK')} />
      <Fetched of={states} style={styles.waiting}>
        {(places) => (
          <View style={styles.place}>
            <PlacePicker
              label="STATE_LABEL"
              places={places}
              chosen={places.find(({ idx }) => idx === address.sid)}
              isWrong={mistake?.field === 'sname'}
              onChoose={({ idx: sid, nm: sname }) => {
                // A city belongs to its state, so another state empties cid and cname, and the
                // user has to pick again. Choosing the same state once more changes nothing and
                // keeps the city.
                if (sid !== address.sid) change({ sid, sname, cid: undefined, cname: '' });
              }}
            />
          </View>
        )}
      </Fetched>
      <Fetched of={cities} style={styles.waiting}>
        {(places) => (
          <View style={styles.place}>
            <PlacePicker
              label="CITY_LABEL"
              places={places}
              chosen={places.find(({ idx }) => idx === address.cid)}
              isWrong={mistake?.field === 'cname'}
              onChoose={({ idx: cid, nm: cname }) => change({ cid, cname })}
            />
          </View>
        )}
      </Fetched>
      <PrimaryTextInput {...numberInput('pin')} labelName={getLabel('FORM_PIN')} />
      <View accessibilityRole="radiogroup" style={styles.types}>
        {TYPES.map(({ type, label, event }) => {
          const isChosen = address.type === type;
          return (
            <Touchable
              key={type}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => {
                CL.logCustom(events[event]);
                change({ type });
              }}
              style={[styles.type, isChosen && styles.chosenType]}
            >
              <Text style={isChosen && { color: theme.TextInverted }}>{getLabel(label)}</Text>
            </Touchable>
          );
        })}
      </View>
      <Text accessibilityLiveRegion="polite" style={styles.mistake}>
        {mistake && getLabel(mistake.message)}
      </Text>
      <Button
        title={getLabel('Proceed').toUpperCase()}
        disabled={isSaving}
        onPress={save}
        style={styles.button}
      />
    </View>
  );
}

/**
 * The line for the mistake keeps a height of 20 while it is empty, so a short message doesn't push
 * the button down. The 88 while places load likewise holds room for the picker.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    form: { gap: 4 },
    heading: { ...Typography.l, ...Typography.bold, marginBottom: 12 },
    waiting: { minHeight: 88, padding: 0 },
    // As far from the next field as those with a line for mistakes.
    place: { marginBottom: 20 },
    types: { flexDirection: 'row', gap: 12, marginTop: 4 },
    type: {
      alignItems: 'center',
      justifyContent: 'center',
      minWidth: 88,
      minHeight: 44,
      paddingHorizontal: 20,
      borderWidth: 1,
      borderRadius: 22,
      borderColor: theme.BorderPrimary,
    },
    chosenType: { borderColor: theme.Primary, backgroundColor: theme.Primary },
    mistake: { ...Typography.m, minHeight: 20, textAlign: 'center', color: theme.Error },
    button: { height: 48 },
  });
