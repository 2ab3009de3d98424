/*
 * Lays out the record page: the map with the button over its lower part, and below it the fall
 * alert or the live figures. The outer component picks the vehicle, and the inner one passes what
 * `useRecording` returns for it to the button and the panel, so both show the same ride and state.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noticesFalls } from '../../../host';
import { DashBoardShare } from '../../../realtime';
import { useTables } from '../../../ui/hooks';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import { EmailVerifReminder, Users } from '../../../users';
import { phoneVehicle } from '../../own/phoneVehicle';
import { getCheckInstance } from './CommonChecks';
import { FallAlert } from './FallAlert';
import { LivePanel, OVERLAP } from './LivePanel';
import { PhoneMap } from './PhoneMap';
import { RecordButton } from './RecordButton';
import { useRecording } from './useRecording';

const ABOVE_EDGE = 32;

/** Where the phone is, and the ride that it records. */
export function RideRecord() {
  useTables('User', 'Bikes');
  // Sits above the keyed part, so a change of vehicle does not bring the reminder again.
  useEffect(() => Users.instance.remindEmailVerification(EmailVerifReminder), []);
  // With another vehicle selected all of it is about that one.
  return <VehicleRecord key={phoneVehicle()?.idx} />;
}

function VehicleRecord() {
  const { styles } = useTheme(makeStyles);
  // Read once per mount; a new `idx` changes the key and mounts this anew, so a start in progress
  // never passes to another vehicle.
  const [vehicle] = useState(() => phoneVehicle());
  // Without a vehicle there is no active ride, and button, alert and panel all stay away.
  const { active, state, press } = useRecording(vehicle?.idx);
  // The panel covers the lowest 32 of the map, so the button rises from 32 to 64 during a ride.
  const bottom = ABOVE_EDGE + (active ? OVERLAP : 0);
  return (
    <View style={styles.page}>
      <View style={styles.map}>
        <PhoneMap vehicle={vehicle} fabPadding={ABOVE_EDGE} />
        {vehicle && (
          <View pointerEvents="box-none" style={[styles.button, { bottom }]}>
            <RecordButton
              state={state}
              disabled={state === 'starting' || state === 'stopping'}
              onPress={press}
            />
          </View>
        )}
      </View>
      {noticesFalls && vehicle && !active && <FallAlert />}
      {active && <LivePanel active={active} isStopping={state === 'stopping'} />}
      <DashBoardShare isAO checkLoc={(answer) => getCheckInstance().enableLoc(answer)} />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.Background },
    map: { flex: 1 },
    button: { position: 'absolute', right: 0, left: 0, alignItems: 'center' },
  });
