/*
 * Opens an alert over the app when a parked vehicle is disturbed, with a countdown to the call.
 * The user may go to the vehicle's location, which closes the alert at once, or ask for the call
 * to be cancelled, which closes it only after a successful answer. Without either, it closes by
 * itself a second after the count reaches zero. All alerts share one key, so closing by that key
 * affects whichever breach is shown at the time.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE, MC } from '../../base/services';
import { showToast } from '../../host';
import { TimelineHelper } from '../../rides';
import { getLabel, Realm } from '../../store';
import { useCountDown } from '../../ui/hooks';
import { Button, Text } from '../../ui/kit';
import { LogoSVG } from '../../ui/pictures';
import { Palette, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { ParkingBreach } from '../../vehicles';

const KEY = 'safeParkingAlert';
const SECOND = 1000;

/**
 * Knows only the key and not the breach, so a late caller must first make sure that its own alert
 * is still there.
 */
const close = () => MC.close(KEY);

/** Somebody touches a parked vehicle: the user sees how long it takes until we call, and can stop that. */
function SafeParkingAlert({ vid, ignition, ts, t, timerTs }: ParkingBreach) {
  const { styles } = useTheme(makeStyles);
  const { top } = useSafeAreaInsets();
  // The count is given a whole number, since the breach may carry a fraction.
  const { left } = useCountDown(Math.round(timerTs));
  // True from the request until its answer, and disables the button meanwhile, so one press sends
  // one request.
  const [isAsking, setAsking] = useState(false);
  /** The alert of another breach may have taken this one's place before an answer comes. */
  const isOpen = useRef(false);
  // Set in the effect and not just as a starting value, because React's strict mode may run the
  // cleanup and then the effect again on the same component.
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  // Runs again whenever the count changes, but does something only at zero.
  useEffect(() => {
    if (left) return undefined;
    // Zero stays visible for one second. The cleanup clears the timer if the alert goes sooner, so
    // it cannot close one that has come in its place.
    const timer = setTimeout(close, SECOND);
    return () => clearTimeout(timer);
  }, [left]);
  const { sp_view_loc_app, sp_cancel_call_app } = CL.analyticsEvents.button_click;
  const viewLocation = () => {
    CL.logCustom(sp_view_loc_app);
    // The event carries only the vehicle; finding and showing the place is left to whoever
    // listens.
    EE.emitEvent(EVENT_TYPES.NAVIGATE_TO_VEH_LOC, { vid });
    close();
  };
  const cancelCall = () => {
    CL.logCustom(sp_cancel_call_app);
    setAsking(true);
    TimelineHelper.instance.cancelCall({ vid, ts, t }, (error) => {
      // Comes before the check, so after a failure the button works again and the user can retry
      // while the count goes on.
      setAsking(false);
      // A failure is reported even if this alert has gone, since the call will still come. A
      // success closes only while this alert is mounted; otherwise the shared key would close the
      // alert of another breach.
      if (error) showToast(getLabel('CALL_NOT_CANCELLED'));
      else if (isOpen.current) close();
    });
  };
  return (
    <View style={[styles.card, { marginTop: top + 16 }]}>
      <View style={styles.row}>
        <Text accessibilityRole="header" style={styles.strong}>
          {getLabel('NOTIF_TYPE_204')}
        </Text>
        <LogoSVG color={Palette.PureWhite} width={84} height={24} />
      </View>
      <View style={styles.row}>
        <Text style={styles.strong}>{getLabel(ignition ? 'ENGINE_ON' : 'TOWING_ALERT')}</Text>
        <Text style={styles.text}>{Realm.objectForPrimaryKey('Bikes', vid)?.mo}</Text>
      </View>
      <Text style={styles.text}>{getLabel('CALL_WILL_BE_INIT', left)}</Text>
      <View style={styles.buttons}>
        <Button
          title={getLabel('VIEW_LOC')}
          onPress={viewLocation}
          titleStyle={styles.outlinedTitle}
          style={[styles.button, styles.outlined]}
        />
        <Button
          title={getLabel('DONT_CALL')}
          disabled={isAsking}
          onPress={cancelCall}
          titleStyle={styles.filledTitle}
          style={[styles.button, styles.filled]}
        />
      </View>
    </View>
  );
}

/**
 * The breach's timestamp as React key makes a new breach mount afresh, with its own count and no
 * request pending. With the same React key, the state of the old alert would carry over.
 */
export const openSafeParkingAlert = (breach: ParkingBreach): void =>
  MC.open({
    key: KEY,
    content: <SafeParkingAlert key={breach.ts} {...breach} />,
    style: { padding: 0, justifyContent: 'flex-start' },
  });

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      gap: 12,
      marginHorizontal: 16,
      padding: 16,
      borderRadius: 16,
      backgroundColor: theme.ConstantCrimson,
    },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
    strong: { ...Typography.l, ...Typography.bold, flexShrink: 1, color: Palette.PureWhite },
    text: { ...Typography.m, color: Palette.PureWhite },
    buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12 },
    button: { paddingHorizontal: 16, borderRadius: 8, borderColor: Palette.PureWhite },
    outlined: { backgroundColor: theme.Transparent },
    filled: { backgroundColor: Palette.PureWhite },
    outlinedTitle: { color: Palette.PureWhite },
    filledTitle: { color: theme.Success },
  });
