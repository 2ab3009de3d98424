/*
 * Shows the form for a vehicle and saves it in one of three ways: as a change, as a new vehicle,
 * or as a new one together with a scanned tracker. The opening parameters decide which, and also
 * supply the first details and the types on offer. Edits gather in details, and the chosen type
 * and make decide which lists useModels fetches. On saving, findMistake comes first; a mistake
 * stops the save, and a refusal by the server is shown above the button. What follows a success is
 * left to goOn, which the installation receives when there is a tracker.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { getLabel } from '../../store';
import { FUEL_TYPES, kindOf, vehicleType } from '../../store/constants';
import { AuthBanner, Button, Icon, PrimaryTextInput, Text, TextButton } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { type ThemePalette, useTheme } from '../../ui/theme';
import { useGoOn } from '../../users';
import { Devices } from '../Devices';
import type { Connected } from '../installation/mapDevice';
import { ChoiceRow } from './ChoiceRow';
import { NamePicker } from './NamePicker';
import {
  type Details,
  detailsAtFirst,
  type Field,
  FUELS,
  findMistake,
  isObject,
  type Mistake,
  typesOffered,
} from './rules';
import { addVehicle, addWithTracker, changeConnected, changeVehicle } from './save';
import { useModels } from './useModels';

/**
 * A type that isn't found in vehicleType gets an empty name, so its ring still shows.
 */
const typeChoice = (value: number) => ({
  value,
  // Each choice has its own ring.
  icon: isObject({ typ: value }) ? 'others' : kindOf(value).glyph,
  name: vehicleType.find(({ idx }) => idx === value)?.nm ?? '',
});

/**
 * CNG is shown as it is in every language; other labels are looked up. FUELS needs an entry for
 * each fuel that a kind lists, or reading it here throws.
 */
function fuelChoice(value: number) {
  const { icon, label } = FUELS[value]!;
  return { value, icon, name: label === 'CNG' ? label : getLabel(label) };
}

/** Describes a vehicle: a new one, perhaps with the tracker that was scanned for it, or one to change. */
export function AddVehicle() {
  const { theme, styles } = useTheme(makeStyles);
  const { top } = useSafeAreaInsets();
  const { setOptions, canGoBack, goBack, reset } = useNavigation();
  const opening = useParams<'AddVehicle'>();
  const { from, addingFirstVeh, selectedVehicle: vehicle, uuid, imei, isWireless } = opening;
  const goOn = useGoOn('addVehicle');
  // Worked out once, on the first render, like the details below: later changes of the parameters
  // don't reset what the user has entered.
  const [types] = useState(() => typesOffered(opening));
  const [details, setDetails] = useState(() => detailsAtFirst(opening));
  const [mistake, setMistake] = useState<Mistake>();
  const [refusal, setRefusal] = useState('');
  // A ref changes at once, whereas state would still read false for a second press before the next
  // render.
  const isSaving = useRef(false);
  // Its tracker is connected once, also when the installation could not begin at once.
  const connected = useRef<Connected>(undefined);
  const { typ, ftyp, make, model, reg } = details;
  // Objects have neither make nor model, so no type is passed for them.
  const { makes, models } = useModels(isObject(details) ? undefined : typ, make?.idx);
  const fuels = kindOf(typ).fuels ?? [];

  useEffect(() => {
    if (vehicle) setOptions({ title: getLabel('EDIT_VEHICLE') });
  }, [vehicle, setOptions]);

  // Merges into the latest details, so that two changes in a row don't undo each other. Any edit
  // also takes away the messages of the last attempt, which may no longer hold.
  const change = (changes: Partial<Details>) => {
    setDetails((now) => ({ ...now, ...changes }));
    setMistake(undefined);
    setRefusal('');
  };
  // Gives a field its own mistake only. One that belongs to no field is shown in the line above
  // the button.
  const errorOf = (field: Field) =>
    mistake?.field === field ? getLabel(mistake.message) : undefined;

  const saveWithTracker = async (box: { uuid: string; imei: string }) => {
    // The first save adds the vehicle with its tracker. If the user is still here and saves again,
    // the pair that was kept is changed instead, and no second vehicle is added.
    const answer = await (connected.current
      ? changeConnected(connected.current, details)
      : addWithTracker(details, box));
    if (!answer.ok) return answer;
    // Has to be kept before the installation starts: should that not get going, the next save must
    // already know that the tracker is connected.
    connected.current = answer.data;
    const { vehicle: added, plan } = answer.data;
    const way = { navigation: { reset }, plan, goOn };
    await Devices.instance.startInstallation(added, way);
    return answer;
  };
  const saveVehicle = async () => {
    const answer = vehicle
      ? await changeVehicle(details, vehicle)
      : await addVehicle(details, isWireless);
    // The form is left only after a success; otherwise it stays open with what was typed.
    if (answer.ok) goOn();
    return answer;
  };
  const save = async () => {
    if (isSaving.current) return;
    // The lists as loaded so far go into the check, along with the vehicle being changed, if any.
    const found = findMistake(details, { makes: makes.data, models: models.data }, vehicle);
    setMistake(found);
    setRefusal('');
    // Returns before the lock is set, so the user can correct the mistake and press again.
    if (found) return;
    isSaving.current = true;
    // Both numbers of the tracker are needed. With only one of them, or when a vehicle is being
    // changed, the ordinary way is taken.
    const isScanned = !vehicle && uuid && imei;
    const answer = await (isScanned ? saveWithTracker({ uuid, imei }) : saveVehicle());
    isSaving.current = false;
    if (!answer.ok) setRefusal(answer.text);
  };

  // The model picker depends on what is known. A list with entries shows it and an empty list
  // hides it. With no list, it appears if a model is already chosen, or if fetching failed, so
  // that the failure can be seen. The button waits while either list is being asked for.
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.page, addingFirstVeh && { paddingTop: top + 16 }]}
    >
      {from === 'SelectDevice' ? (
        <AuthBanner onBackPress={goBack} />
      ) : (
        !vehicle && <Icon name="tarvo-1" size={56} color={theme.Primary} style={styles.logo} />
      )}
      <ChoiceRow
        title={getLabel('VEHICLE_TYPE_TEXT')}
        choices={types.map(typeChoice)}
        chosen={typ}
        onChoose={(value) => {
          // The fuel goes back to petrol because the new type may not offer the old one. Make and
          // model are cleared since they belong to a type, even if the same type is pressed again;
          // choosing an object leaves them in the details.
          const isNew = !isObject({ typ: value });
          change({
            typ: value,
            ftyp: FUEL_TYPES.PETROL,
            ...(isNew && { make: undefined, model: undefined }),
          });
        }}
      />
      {fuels.length > 0 && (
        <ChoiceRow
          title={getLabel('FUEL_TYPE')}
          choices={fuels.map(fuelChoice)}
          chosen={ftyp}
          places={types.length}
          onChoose={(value) => change({ ftyp: value })}
        />
      )}
      {isObject(details) ? (
        <PrimaryTextInput
          labelName={getLabel('NAME_PLACEHOLDER')}
          placeholder={getLabel('OBJ_NM_PLACEHOLDER')}
          value={reg}
          onChangeText={(text) => change({ reg: text })}
        />
      ) : (
        <View style={styles.fields}>
          <NamePicker
            label="BIKE_MAKE_LABEL"
            hint="VEHICLE_MAKE_PLACEHOLDER"
            of={makes}
            chosen={make}
            error={errorOf('make')}
            onChoose={(chosen) => change({ make: chosen, model: undefined })}
          />
          {models.data?.length || (!models.data && (model || models.failure)) ? (
            <NamePicker
              label="BIKE_MODEL_LABEL"
              hint="VEHICLE_MODEL_PLACEHOLDER"
              of={models}
              chosen={model}
              error={errorOf('model')}
              onChoose={(chosen) => change({ model: chosen })}
            />
          ) : null}
          <PrimaryTextInput
            labelName={getLabel('VEHICLE_NUM')}
            placeholder={getLabel('VEHICLE_REG_PLACEHOLDER')}
            autoCapitalize="characters"
            value={reg}
            onChangeText={(text) => change({ reg: text })}
            onFocus={() => setMistake(undefined)}
            error={mistake?.field === 'reg'}
            errorText={errorOf('reg')}
          />
        </View>
      )}
      <Text accessibilityLiveRegion="polite" style={styles.refusal}>
        {refusal || (mistake && !mistake.field && getLabel(mistake.message))}
      </Text>
      <Button
        title={getLabel(vehicle ? 'SAVE_CHANGES' : 'ADD_VEHICLE_TEXT')}
        disabled={makes.isAsking || models.isAsking}
        onPress={save}
      />
      {/* Whoever has come with the wrong account has no other way out. */}
      {addingFirstVeh && !canGoBack() && (
        <TextButton
          title={getLabel('LOGOUT_BUTTON')}
          onPress={() => EE.emitEvent(EVENT_TYPES.LOGOUT)}
        />
      )}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 20, padding: 16, paddingBottom: 32 },
    fields: { gap: 8 },
    logo: { alignSelf: 'center' },
    refusal: { textAlign: 'center', color: theme.Error },
  });
