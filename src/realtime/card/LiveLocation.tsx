/*
 * Draws the card for the selected vehicle: a small map with a strip for the day once a position is
 * known, otherwise a notice that says what may be missing. The first state is read from Realm and
 * RDH.lastSeenMap; after that, bus events change the battery level and the seen flag. That flag
 * alone picks between map and notice. An offer to activate the SIM can stand above either of them.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useEvents } from '../../base/bus';
import { CL, RDH } from '../../base/services';
import { Stats } from '../../stats';
import { getLabel, type LabelKey, Realm } from '../../store';
import { trackerOf } from '../../store/trackers';
import { useSelectedVehicle } from '../../ui/hooks';
import { Text, Touchable, touchableBackground, useShrinking } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { Location } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { ActivateSIMCard, lacksSim } from '../../vehicles';
import { MapWithIcons2 } from '../live/MapWithIcons2';
import type { OwnVehicle } from '../mapVehicle';
import { DayStrip } from './DayStrip';

const deviceOf = (vid: number) => Realm.objects('Device').filtered('vid == $0', vid).at(0);
/**
 * Both are needed, a Device row and an entry in lastSeenMap. The result has to be a real boolean,
 * because LiveCard compares it with its state by !==, and a bare undefined would count as
 * different from false.
 */
const hasPlace = (vid: number) => !!deviceOf(vid) && !!RDH.lastSeenMap[vid];

/**
 * The SIM is asked about first, so a vehicle that lacks it gets that reason even if its tracker is
 * a charged one.
 */
function reasonFor(vehicle: OwnVehicle): LabelKey {
  if (lacksSim(vehicle)) return 'NIMBO_LOCATION_ERROR';
  return trackerOf(vehicle).isCharged ? 'WISP_LOCATION_ERROR' : 'BRASK_LOCATION_ERROR';
}

function NoLocation({ vehicle }: { vehicle: OwnVehicle }) {
  const { styles, themeName } = useTheme(makeStyles);
  // Half the window at a ratio of 1.65: a window 396 wide gives a picture of 198 by 120.
  const width = useWindowDimensions().width * 0.5;
  return (
    <View style={[styles.card, styles.nowhere]}>
      <Location theme={themeName} width={width} height={width / 1.65} />
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('LOCATION_NOT_FOUND')}
      </Text>
      <Text style={styles.reason}>{getLabel(reasonFor(vehicle))}</Text>
    </View>
  );
}

/** A browser’s keyboard leaves out the markers on the small map, too. */
const leaveOut = (map: View | null): void => {
  // React calls a ref with null when the view goes away, hence the check. In a browser, inert
  // takes all that lies inside out of the tab order, which aria-hidden and pointerEvents do not.
  if (map) Object.assign(map, { inert: true });
};

/** The map with the day. What it shows is read by itself: it is not the name of the button over it. */
function LiveWindow({ vehicle, battery }: { vehicle: OwnVehicle; battery?: number }) {
  const { styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const { shrinking, pressing } = useShrinking({ activeScale: 0.98 });
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.liveWindow_Home);
    navigate('Dashboard');
  };
  // The button comes after the frame so that it lies on top and takes the taps. Its press handlers
  // drive the scale of the whole card, not just its own.
  return (
    <Animated.View style={[styles.card, shrinking]}>
      <View style={styles.frame}>
        <View ref={leaveOut} aria-hidden pointerEvents="none" style={styles.map}>
          <MapWithIcons2 isPicture vehicle={vehicle} focusDelay={1500} />
        </View>
        <DayStrip vid={vehicle.idx} battery={battery} />
      </View>
      <Touchable
        {...pressing}
        accessibilityLabel={getLabel('OPEN_LIVE_MAP')}
        ripple={touchableBackground()}
        onPress={open}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

function LiveCard({ vehicle }: { vehicle: OwnVehicle }) {
  const { idx } = vehicle;
  const [battery, setBattery] = useState(() => deviceOf(idx)?.voltLvl ?? 0);
  const [isSeen, setSeen] = useState(() => hasPlace(idx));
  // Messages about other vehicles fall out at the first comparison. The seen flag can turn both
  // ways, so a place that is lost brings the notice back.
  useEvents({
    // React notes even a change to the same until the next drawing, and messages come all day long.
    COMPUTED_REALTIME_DATA: ({ vid }) =>
      vid === idx && hasPlace(idx) !== isSeen && setSeen(!isSeen),
    UPDATED_BATTERY_STATUS: ({ vid, voltLvl }) => vid === idx && setBattery(voltLvl),
  });
  useEffect(() => Stats.instance.setSelVeh(), []);

  // Once offered, the activation stays until the user has another vehicle in view.
  const [offersSim] = useState(() => !isSeen && lacksSim(vehicle));
  return (
    <>
      {offersSim && <ActivateSIMCard vehicle={vehicle} />}
      {isSeen ? (
        <LiveWindow
          vehicle={vehicle}
          battery={trackerOf(vehicle).isCharged ? battery : undefined}
        />
      ) : (
        <NoLocation vehicle={vehicle} />
      )}
    </>
  );
}

/** The selected vehicle on a small live map, with its day; a tap opens the large one. */
export function LiveLocation() {
  const vehicle = useSelectedVehicle();
  // The card gets a plain copy, so a later change in the store does not alter the record it is
  // drawing.
  return vehicle ? <LiveCard vehicle={vehicle.toJSON()} /> : null;
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      height: 300,
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: theme.CardSelected,
    },
    frame: {
      flex: 1,
      borderWidth: 4,
      borderRadius: 12,
      overflow: 'hidden',
      borderColor: theme.WindowGradient2,
    },
    map: { flex: 1 },
    nowhere: { alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
    title: { ...Typography.l, ...Typography.bold },
    reason: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
  });
