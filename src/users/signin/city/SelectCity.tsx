import { useEffect, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { MC } from '../../../base/services';
import { showToast } from '../../../host';
import { getLabel } from '../../../store/labels';
import { Button, Icon, ModalHeader, Text, TextInput, Touchable } from '../../../ui/kit';
import { borderColor, useFocus } from '../../../ui/kit/fieldState';
import { Conventions, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { failureText } from '../../account';
import type { City } from '../records';
import { citiesWith, majorCities } from '../rules';
import { Services } from '../Services';
import { CityGrid } from './CityGrid';
import { saveCity } from './chosenCity';
import { useCityHere } from './useCityHere';

const KEY = 'selectCity';
const close = () => MC.close(KEY);

/** Takes the chosen city; unless it answers false, the chooser closes. */
type TakeCity = (city: City) => Promise<boolean>;

/** Opens a chooser over the whole screen; by itself it keeps the city for the signed-in user. */
export function openSelectCity(takeCity: TakeCity = saveCity): void {
  Keyboard.dismiss();
  MC.open({ key: KEY, style: { padding: 0 }, content: <SelectCity takeCity={takeCity} /> });
}

/** All cities: to search, by the phone's position, and the most important ones at a glance. */
function SelectCity({ takeCity }: { takeCity: TakeCity }) {
  const { theme, styles } = useTheme(makeStyles);
  const [cities, setCities] = useState<readonly City[]>([]);
  const [text, setText] = useState('');
  const [suggestions, setSuggestions] = useState<readonly City[]>([]);
  const { isFocused, ...focus } = useFocus();
  const findCityHere = useCityHere(setText);

  useEffect(() => {
    let isOpen = true;
    Services.instance.getAllCities().then((outcome) => {
      if (!isOpen) return;
      if (outcome.ok && outcome.data) setCities(outcome.data);
      else {
        showToast(failureText(outcome));
        close();
      }
    });
    return () => {
      isOpen = false;
    };
  }, []);

  const search = (typed: string) => {
    setText(typed);
    const found = typed ? citiesWith(cities, typed) : [];
    // What matches nothing may be a slip, so the suggestions before it stay.
    if (found.length || !typed) setSuggestions(found);
  };
  const hideSuggestions = () => setSuggestions([]);

  const choose = async (city: City | undefined) => {
    if (!city) {
      showToast(getLabel('ADD_CITY_TO_PRCD'));
      return;
    }
    setText(city.nm);
    if (await takeCity(city)) close();
  };

  return (
    <View style={styles.page}>
      <ModalHeader title={getLabel('SELECT_CITY')} onBackPress={close} />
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
          <Touchable onPress={findCityHere} style={styles.here}>
            <Icon name="mapfocus" size={20} color={theme.Primary} />
            <Text style={styles.hereText}>{getLabel('USE_CURR_LOC')}</Text>
          </Touchable>
          <View style={styles.rule} />
          <ScrollView style={styles.cities} contentContainerStyle={styles.grid}>
            <CityGrid cities={majorCities(cities)} onChoose={choose} />
          </ScrollView>
          <Button
            title={getLabel('CONTINUE')}
            onPress={() => choose(cities.find(({ nm }) => nm === text))}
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
                {suggestions.map(({ idx, nm }) => (
                  <Touchable
                    key={idx}
                    accessibilityRole="menuitem"
                    onPress={() => {
                      setText(nm);
                      hideSuggestions();
                    }}
                    style={styles.suggestion}
                  >
                    <Text>{nm}</Text>
                  </Touchable>
                ))}
              </ScrollView>
            </>
          )}
        </View>
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.Background },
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
