/*
 * Lets the user pick a marker picture and a colour for one vehicle. The current pick lives as one
 * pair in the state of Selector, and the pictures are drawn in the picked colour, so a new colour
 * repaints the whole row. A pick is either saved at once or, in the profile, held back until the
 * button is pressed. Saving writes the pair to the store on the phone first and then announces it
 * on the event bus with UPDATE_MWC.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { ColorsList, markerStylesOf } from '../../markers';
import type { MarkerColor } from '../../markers/types';
import { findLabel, getLabel, type Values } from '../../store';
import { isTwoWheeler, vehConventions } from '../../store/constants';
import { fuelName } from '../../texts/vehicleNames';
import { Button, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Vehicles } from '../Vehicles';
import { chosenColor, chosenIcon, hasMarker, keepLook } from './look';
import { PhotoPin } from './PhotoPin';
import { ShadedMarker } from './ShadedMarker';

/** The style that shows the vehicle's photo. */
const PHOTO = 11;

type Vehicle = Values<'Bikes'>;

interface ChoiceProps {
  name: string;
  isChosen: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** One of the pictures or colours, in a disc with its name below. */
function Choice({ name, isChosen, onPress, children }: ChoiceProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={styles.choice}
    >
      <View style={[styles.disc, isChosen && { borderColor: theme.BorderOctonary }]}>
        {children}
      </View>
      <Text style={[Typography.s, { color: isChosen ? theme.TextPrimary : theme.TextSecondary }]}>
        {name}
      </Text>
    </Touchable>
  );
}

/**
 * Missing parts are filtered out before joining, so a vehicle without a registration shows its
 * fuel alone and no stray bar.
 */
function Header({ vehicle }: { vehicle: Vehicle }) {
  const { theme } = useTheme();
  // Vehicles of the type "other" are titled with a fixed label in place of their model.
  const model = vehicle.typ === vehConventions.other ? getLabel('TARVO_WISP') : vehicle.mo;
  return (
    <View>
      <Text style={[Typography.l, Typography.bold]}>{model}</Text>
      <Text style={[Typography.m, { color: theme.TextSecondary }]}>
        {[vehicle.reg, fuelName(vehicle)].filter(Boolean).join(' | ')}
      </Text>
    </View>
  );
}

interface MarkerSelectorProps {
  /** The selected vehicle unless another one is given. */
  selectedVeh?: Vehicle | null;
  /** In the vehicle's profile a choice waits for the button; elsewhere it is saved at once. */
  profile?: boolean;
  showBorder?: boolean;
  /**
   * Called only after the button in the profile has been pressed, when the look is already stored
   * and announced. A choice that is saved at once does not call it.
   */
  onIconSave?: (icon: number, color: MarkerColor) => void;
}

/** Chooses how a vehicle looks on the maps: one of the pictures for its type, or its photo. */
export function MarkerSelector({
  selectedVeh,
  profile = false,
  showBorder = false,
  onIconSave,
}: MarkerSelectorProps) {
  // Null counts like a prop that was left out: both fall back to the selected vehicle. If there is
  // none either, nothing is drawn.
  const vehicle = selectedVeh ?? Vehicles.instance.selVeh;
  // The key makes React build a new Selector for another vehicle. Without it the look of the
  // previous vehicle would stay in the state and could be saved under the new idx.
  return (
    vehicle && <Selector key={vehicle.idx} {...{ vehicle, profile, showBorder, onIconSave }} />
  );
}

type SelectorProps = Omit<MarkerSelectorProps, 'selectedVeh'> & { vehicle: Vehicle };

/**
 * Split from MarkerSelector so that its hooks can rely on a vehicle being there: hooks must not
 * come after a condition.
 */
function Selector({ vehicle, profile, showBorder, onIconSave }: SelectorProps) {
  const { styles } = useTheme(makeStyles);
  // Read from the store once, when the component mounts. From then on the state leads, and it may
  // be ahead of the store while a choice in the profile is unsaved.
  const [look, setLook] = useState(() => ({
    icon: chosenIcon(vehicle),
    color: chosenColor(vehicle),
  }));
  const [isChanged, setChanged] = useState(false);

  // Takes the look as an argument because choose calls it right after setLook, when the look of
  // this render is still the old one.
  const save = ({ icon, color }: typeof look) => {
    setChanged(false);
    // Stored before the event goes out, so that a listener that reads the look again on UPDATE_MWC
    // finds the new one.
    keepLook(vehicle.idx, icon, color);
    const { idx } = vehicle;
    EE.emitEvent(EVENT_TYPES.UPDATE_MWC, { icon, color, idx, iconColor: color.idx, vehicle });
  };
  // Changes one half of the pair and keeps the other: with icon 2 and colour 1, a tap on colour 4
  // gives icon 2 and colour 4. A tap on what is already chosen ends early, without a write or an
  // event. Colours are compared by idx, since one read from the store need not be the same object
  // as its entry in ColorsList.
  const choose = (change: Partial<typeof look>) => {
    const next = { ...look, ...change };
    if (next.icon === look.icon && next.color.idx === look.color.idx) return;
    setLook(next);
    if (profile) setChanged(true);
    else save(next);
  };

  const { icon, color } = look;
  // A two-wheeler gets the thin shadow only if its type has markers of its own; otherwise the wide
  // one is used.
  const isNarrow = hasMarker(vehicle.typ) && isTwoWheeler(vehicle.typ);
  return (
    <View style={[styles.card, showBorder && styles.bordered]}>
      {profile ? null : <Header vehicle={vehicle} />}
      <Text accessibilityRole="header" style={[Typography.l, Typography.bold]}>
        {getLabel('VEH_ON_MAP')}
      </Text>
      <Text style={styles.caption}>{getLabel('SEL_VEH_ICON')}</Text>
      <ScrollView
        horizontal
        accessibilityRole="radiogroup"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.choices}
      >
        {markerStylesOf(vehicle.typ).map(
          ({ idx, name, comp }) =>
            comp && (
              <Choice
                key={idx}
                name={findLabel(`MARKER_${idx}`) ?? name}
                isChosen={idx === icon}
                onPress={() => choose({ icon: idx })}
              >
                <ShadedMarker
                  marker={comp}
                  color={color}
                  shade={isNarrow ? [28, 16] : [23, 24]}
                  style={styles.marker}
                />
              </Choice>
            ),
        )}
        <Choice
          name={getLabel('MY_VEHICLE')}
          isChosen={icon === PHOTO}
          onPress={() => choose({ icon: PHOTO })}
        >
          <PhotoPin vehicle={vehicle} color={color.primary} />
        </Choice>
      </ScrollView>
      <Text style={styles.caption}>{getLabel('SEL_VEH_COLOR')}</Text>
      <View accessibilityRole="radiogroup" style={styles.choices}>
        {ColorsList.map((paint) => (
          <Choice
            key={paint.idx}
            name={findLabel(`PAINT_${paint.idx}`) ?? paint.nm}
            isChosen={paint.idx === color.idx}
            onPress={() => choose({ color: paint })}
          >
            <View
              style={[styles.paint, { backgroundColor: paint.primary, borderWidth: paint.border }]}
            />
          </Choice>
        ))}
      </View>
      {profile && isChanged && (
        <Button
          title={getLabel('SAVE_CHANGES')}
          onPress={() => {
            // This also clears isChanged, so the button disappears until the next change.
            save(look);
            onIconSave?.(icon, color);
          }}
        />
      )}
    </View>
  );
}

/**
 * The disc has its border at all times, transparent until chosen, so that picking one does not
 * shift its content.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { gap: 12, padding: 16, borderRadius: 12, backgroundColor: theme.CardPrimary },
    bordered: { margin: 16, borderWidth: 0.5, borderColor: theme.BorderPrimary },
    caption: { ...Typography.m, color: theme.TextSecondary },
    choice: { alignItems: 'center', minWidth: 56, gap: 4 },
    // Below a name there is room for what reaches out of its line.
    choices: { flexDirection: 'row', gap: 8, paddingBottom: 4 },
    disc: {
      width: 56,
      height: 56,
      borderRadius: 28,
      borderWidth: 1.5,
      borderColor: theme.Transparent,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.Background,
    },
    // The vehicle stands in the lower part of its picture.
    marker: { top: -4 },
    paint: { width: 32, height: 32, borderRadius: 16, borderColor: '#AAAAAA' },
  });
