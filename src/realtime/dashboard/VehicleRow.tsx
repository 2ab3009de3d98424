/*
 * Draws the line that tells how a vehicle is right now, from what the caller got out of
 * useWatched; nothing here subscribes to messages. The row turns the latest message and what the
 * vehicle is doing into a state text, which serves both as the marker's accessibility label and as
 * the toast after a tap. The line below the name keeps its own small state: it shows either the
 * time of the last message or the street, and each tap switches between them.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { useToday } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { isOwn, type MapVehicle, nameOf, registrationOf } from '../mapVehicle';
import { getElapsedTime } from './figures';
import { LiveStats } from './LiveStats';
import { MarkerPicture } from './MarkerPicture';
import { seenOf, stateOf } from './state';
import type { useWatched } from './useWatched';

/**
 * The type is derived from the hook's result, so a field added there reaches the row and the place
 * line, which gets the whole object spread into its props.
 */
interface VehicleRowProps {
  vehicle: MapVehicle;
  watched: ReturnType<typeof useWatched>;
}

/** When the vehicle was last heard; a tap shows where it is instead. */
function Place({ latest, doing, street }: VehicleRowProps['watched']) {
  const { theme, styles } = useTheme(makeStyles);
  const [showsStreet, setShowsStreet] = useState(false);
  // The initializer runs once, so the same animated value lasts through every redraw. A new one
  // for each drawing would cut off a running animation.
  const [scale] = useState(() => new Animated.Value(1));
  // The value is not used. The text below can contain the word for today, which is worked out only
  // while drawing, so it depends on the current day.
  useToday();
  // The text changes at once while the line is pressed flat, then it unfolds to full height in 200
  // ms. Only a transform is animated, which the native driver can do.
  const toggle = () => {
    setShowsStreet(!showsStreet);
    scale.setValue(0);
    Animated.timing(scale, { toValue: 1, duration: 200, useNativeDriver: true }).start();
  };
  // The street is an empty string until an address has come, hence the fallback with || instead of
  // ??. Without any message the elapsed time is empty too.
  const text = showsStreet ? street || getLabel('STREET_UNKNOWN') : getElapsedTime(latest, doing);
  return (
    <Touchable hitSlop={{ bottom: 16 }} onPress={toggle} style={styles.placeButton}>
      <Animated.View style={[styles.place, { transform: [{ scaleY: scale }] }]}>
        {showsStreet && <Icon name="curr-loc" size={10} color={theme.TextSecondary} />}
        <Text numberOfLines={1} style={styles.placeText}>
          {text}
        </Text>
      </Animated.View>
    </Touchable>
  );
}

/** The vehicle as it is now: its marker, its name, its place and one live figure. */
export function VehicleRow({ vehicle, watched }: VehicleRowProps) {
  const { styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const { latest, doing } = watched;
  // There is no state for a vehicle that is out of reach. Then the time of the last message takes
  // its place, so the label and the toast still have something to say.
  const known = stateOf(seenOf(vehicle, latest, doing));
  const state = known ? getLabel(known) : getElapsedTime(latest, doing);
  // Only the user's own vehicles have a profile to edit. The Touchable is disabled by the same
  // test, and the check here holds even if that changes.
  const openProfile = () => {
    if (!isOwn(vehicle)) return;
    CL.logCustom(CL.analyticsEvents.button_click.dashboard_slider_veh_profile);
    navigate('EditVehicle', { selVeh: vehicle.idx });
  };
  return (
    <View style={styles.row}>
      <Touchable accessibilityLabel={state} onPress={() => showToast(state)}>
        <MarkerPicture vehicle={vehicle} latest={latest} />
      </Touchable>
      <View style={styles.texts}>
        <View style={styles.upper}>
          <Touchable disabled={!isOwn(vehicle)} onPress={openProfile} style={styles.names}>
            <Text numberOfLines={1} style={styles.name}>
              {nameOf(vehicle)}
            </Text>
            <Text numberOfLines={1} style={styles.registration}>
              {registrationOf(vehicle)}
            </Text>
          </Touchable>
          <LiveStats stats={watched.figures} />
        </View>
        <Place {...watched} />
      </View>
    </View>
  );
}

/**
 * The names take the room that the live figure leaves, and the place text may shrink, so long
 * names or streets are cut to one line instead of pushing their neighbours out. The origin on the
 * left fixes only the horizontal side; the line unfolds from its middle.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
    texts: { flex: 1, gap: 2 },
    upper: { flexDirection: 'row', gap: 12 },
    names: { flex: 1 },
    name: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    registration: { ...Typography.m, color: theme.Primary },
    placeButton: { alignSelf: 'flex-start', maxWidth: '100%' },
    place: { flexDirection: 'row', alignItems: 'center', gap: 4, transformOrigin: 'left' },
    placeText: { ...Typography.s, flexShrink: 1, color: theme.TextSecondary },
  });
