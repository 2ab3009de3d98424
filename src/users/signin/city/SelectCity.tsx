/*
 * Opens a full-screen chooser that loads cities and states, and passes one city to the takeCity
 * callback. A city comes from the search field, the phone's position or the grid. Suggestions and
 * the position merely fill in the field and wait for Continue, while a grid tile is taken at once.
 * The text and the picked city are kept apart, since a title alone may fit two cities, and typing
 * drops the pick.
 */
import { useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { MC } from '../../../base/services';
import { showToast } from '../../../host';
import type { End } from '../../../net';
import { INDIA } from '../../../store/constants/callingCodes';
import { getLabel } from '../../../store/labels';
import { currentUser } from '../../../store/selected';
import { useFetched } from '../../../ui/hooks';
import { Button, Fetched, Icon, Spinner, Text, TextInput, Touchable } from '../../../ui/kit';
import { borderColor, useFocus } from '../../../ui/kit/fieldState';
import { OverlayPage } from '../../../ui/overlay';
import { Conventions, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { fetchAllCities, fetchStates } from '../../places';
import { citiesWith, majorCities, type TitledCity, titled } from '../rules';
import { CityGrid } from './CityGrid';
import { saveCity } from './chosenCity';
import { useCityHere } from './useCityHere';

/**
 * Opening and closing must use the same key, or close would not reach this chooser.
 */
const KEY = 'selectCity';
const close = () => MC.close(KEY);

/** Takes the chosen city; unless it answers false, the chooser closes. */
type TakeCity = (city: TitledCity) => boolean | Promise<boolean>;

/** Opens a chooser over the whole screen; by itself it keeps the city for the signed-in user. */
export function openSelectCity(takeCity: TakeCity = saveCity): void {
  // A field on the page below may still have the keyboard up, which would cover part of the
  // chooser.
  Keyboard.dismiss();
  MC.open({ key: KEY, style: { padding: 0 }, content: <SelectCity takeCity={takeCity} /> });
}

/**
 * Loads both lists side by side, as the titles need the states too. A failed answer is passed on
 * as it is, and if both fail, the one for the cities wins.
 */
async function fetchTitled(countryId: number): Promise<End<readonly TitledCity[]>> {
  const [all, states] = await Promise.all([fetchAllCities(), fetchStates(countryId)]);
  if (!all.ok) return all;
  return states.ok ? { ok: true, data: titled(all.data, states.data) } : states;
}

function SelectCity({ takeCity }: { takeCity: TakeCity }) {
  // Without a signed-in user, or with one who has no country, the states of India are loaded.
  const cities = useFetched(fetchTitled, currentUser()?.ctrid ?? INDIA.gid);
  return (
    <OverlayPage title={getLabel('SELECT_CITY')} onBackPress={close}>
      <Fetched of={cities}>{(all) => <Choice cities={all} takeCity={takeCity} />}</Fetched>
    </OverlayPage>
  );
}

interface ChoiceProps {
  cities: readonly TitledCity[];
  takeCity: TakeCity;
}

/** All cities: to search, by the phone's position, and the most important ones at a glance. */
function Choice({ cities, takeCity }: ChoiceProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [text, setText] = useState('');
  const [suggestions, setSuggestions] = useState<readonly TitledCity[]>([]);
  /** The one that the user has pointed at; a state may have two of its name. */
  const [picked, setPicked] = useState<TitledCity>();
  const { isFocused, ...focus } = useFocus();

  // Runs on each change by the user, and for a found place that is not in the list. Dropping the
  // pick keeps Continue from taking a city whose name is no longer in the field. If "Jai" has
  // matches and "Jaiq" has none, those for "Jai" stay; an empty field clears them.
  const search = (typed: string) => {
    setText(typed);
    setPicked(undefined);
    const found = typed ? citiesWith(cities, typed) : [];
    // What matches nothing may be a slip, so the suggestions before it stay.
    if (found.length || !typed) setSuggestions(found);
  };
  // Also called by the unseen Pressable that lies over the grid and the button while there are
  // suggestions, so a press beside the list closes the list and does nothing else.
  const hideSuggestions = () => setSuggestions([]);
  // Sets the text directly and not through search, which would drop the pick again and bring up
  // suggestions.
  const pick = (city: TitledCity) => {
    setText(city.title);
    setPicked(city);
  };
  // A title may be the bare name or carry the state: Aurangabad in Bihar fits "Aurangabad" as well
  // as "Aurangabad, Bihar", and the first match in the list is picked. A name without a match goes
  // into the search, so that the user can go on from there.
  const here = useCityHere((name, state) => {
    const found = cities.find(({ title }) => title === name || title === `${name}, ${state}`);
    if (found) pick(found);
    else search(name);
  });

  // Shared by the grid and Continue. Continue prefers the picked city; failing that, it takes the
  // first whose title equals the typed text exactly, so undefined means that neither was found.
  const choose = async (city: TitledCity | undefined) => {
    if (!city) {
      showToast(getLabel('ADD_CITY_TO_PRCD'));
      return;
    }
    // Picked before the wait, so the field shows the city while takeCity works, and Continue can
    // try the same one again if the answer is false.
    pick(city);
    if (await takeCity(city)) close();
  };

  return (
    <View style={styles.content}>
      <TextInput
        {...focus}
        accessibilityLabel={getLabel('ENTER_CITY_TEXT')}
        placeholder={getLabel('ENTER_CITY_TEXT')}
        placeholderTextColor={theme.InputPlaceholder}
        value={text}
        onChangeText={search}
        style={[
          styles.field,
          { borderColor: borderColor(theme, { isFocused, isFilled: text !== '' }) },
        ]}
      />
      <View style={styles.below}>
        <Touchable onPress={here.look} style={styles.here}>
          {here.isLooking ? (
            <Spinner color={theme.Primary} />
          ) : (
            <Icon name="mapfocus" size={20} color={theme.Primary} />
          )}
          <Text style={styles.hereText}>{getLabel('USE_CURR_LOC')}</Text>
        </Touchable>
        <View style={styles.rule} />
        <ScrollView style={styles.cities} contentContainerStyle={styles.grid}>
          <CityGrid cities={majorCities(cities)} onChoose={choose} />
        </ScrollView>
        <Button
          title={getLabel('CONTINUE')}
          onPress={() => choose(picked ?? cities.find(({ title }) => title === text))}
          containerStyle={styles.button}
        />
        {suggestions.length > 0 && (
          <>
            <Pressable
              aria-hidden
              tabIndex={-1}
              onPress={hideSuggestions}
              style={StyleSheet.absoluteFill}
            />
            <ScrollView keyboardShouldPersistTaps="handled" style={styles.suggestions}>
              {suggestions.map((city) => (
                <Touchable
                  key={city.idx}
                  accessibilityRole="menuitem"
                  onPress={() => {
                    // Picking leaves the list open, so it is hidden separately; the city is not
                    // taken before Continue.
                    pick(city);
                    hideSuggestions();
                  }}
                  style={styles.suggestion}
                >
                  <Text>{city.title}</Text>
                </Touchable>
              ))}
            </ScrollView>
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The suggestions are placed absolutely at the top of the area below the field, so they cover the
 * grid instead of pushing it down.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { flex: 1, padding: Conventions.containerPadding },
    field: {
      ...Typography.m,
      height: 48,
      paddingHorizontal: Conventions.placeholderPaddingLeft,
      borderWidth: 1,
      borderRadius: Conventions.borderRadius,
      color: theme.TextPrimary,
    },
    below: { flex: 1 },
    here: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52 },
    hereText: { ...Typography.m, ...Typography.bold, color: theme.Primary },
    rule: { height: 1, backgroundColor: theme.Primary },
    // The grid counts its columns by the window's width, so it takes all of it.
    cities: { marginHorizontal: -Conventions.containerPadding },
    grid: { paddingTop: 20 },
    button: { marginTop: 8 },
    suggestions: {
      position: 'absolute',
      top: 0,
      left: '6%',
      width: '88%',
      maxHeight: 200,
      borderWidth: 1,
      borderTopWidth: 0,
      borderColor: theme.Primary,
      backgroundColor: theme.Background,
    },
    suggestion: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
  });
