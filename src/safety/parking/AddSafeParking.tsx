/*
 * Lets the user fill in a parking schedule, saves it, and shows that it is on before moving to the
 * list of schedules. The stage drives it all: form, saving, on, over. A press on the round button
 * saves; a good answer starts the activation count, whose callback sets "on", and a failed one
 * returns to the form. From "on", timers lead to "over" and then to the next page.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { didWork } from '../../net';
import { useSelectedVehicle } from '../../ui/hooks';
import { useNavigation, useParams } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';
import { AlertsBL } from '../triggers/customAlert';
import { ActivationCircle, Glow, useButtonSize } from './ActivationCircle';
import { Fade } from './Fade';
import { Parked } from './Parked';
import { ScheduleForm } from './ScheduleForm';
import { changeOf, isComplete, recordOf, scheduleOf } from './schedule';
import { windowText } from './times';
import { useParkingActivation } from './useParkingActivation';

/** For so many ms the user sees that the schedule is on, before the list comes. */
const SEEN = 2500;
/**
 * Used for both the fade and the timer, so that the page is replaced when the fade has ended.
 */
const FADING = 600;

/** Sets up when the selected vehicle is guarded each day, or changes that. */
export function AddSafeParking() {
  const { theme } = useTheme();
  const { replace } = useNavigation();
  const isFocused = useIsFocused();
  const { height } = useWindowDimensions();
  const button = useButtonSize();
  const { safeParkObj } = useParams<'AddSafeParking'>();
  const vehicle = useSelectedVehicle();
  // Read only on the first render; after that the form's own edits count.
  const [schedule, setSchedule] = useState(() => scheduleOf(safeParkObj));
  const [stage, setStage] = useState<'form' | 'saving' | 'on' | 'over'>('form');
  // begin is called by save, and the rest is what the button and the glow show.
  const { begin, ...count } = useParkingActivation(() => setStage('on'));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each stage has its time
  useEffect(() => {
    // Another page on top is not the one to replace.
    if ((stage !== 'on' && stage !== 'over') || !isFocused) return undefined;
    // Runs twice: after 2500 ms it starts the fade, and 600 ms later it opens the list, 3100 ms in
    // all.
    const goOn = () => {
      if (stage === 'on') setStage('over');
      else replace('ScheduledSafeParking', { animate: true });
    };
    const timer = setTimeout(goOn, stage === 'on' ? SEEN : FADING);
    // Losing focus also clears the timer; on return the current stage gets its full time again.
    return () => clearTimeout(timer);
  }, [stage, isFocused]);
  // Must come after all the hooks.
  if (!vehicle) return null;

  const save = async () => {
    // The stage check stops a second press from saving twice while the answer is awaited.
    if (!isComplete(schedule) || stage !== 'form') return;
    const { sp_update_scheduled, sp_activate_scheduled } = CL.analyticsEvents.button_click;
    CL.logCustom(safeParkObj ? sp_update_scheduled : sp_activate_scheduled);
    setStage('saving');
    // A schedule passed to the page is changed under its own idx; otherwise a new one is inserted.
    const answer = await (safeParkObj
      ? AlertsBL.updateSafeParking(changeOf(schedule, vehicle.idx, safeParkObj.idx))
      : AlertsBL.insertTrigger(recordOf(schedule, vehicle.idx)));
    if (didWork(answer)) begin();
    else setStage('form');
  };

  const isOn = stage === 'on' || stage === 'over';
  // The form ends where this strip begins. In a window of 400 by 800 the button is 192, so the
  // strip is 192 + 48 = 240 high.
  const stand = button + height * 0.06;
  return (
    <View style={styles.page}>
      <Fade isShown={!isOn} style={[StyleSheet.absoluteFill, { bottom: stand }]}>
        <ScrollView automaticallyAdjustKeyboardInsets contentContainerStyle={styles.form}>
          <ScheduleForm
            vehicle={vehicle}
            schedule={schedule}
            onChange={setSchedule}
            isOff={stage !== 'form'}
          />
        </ScrollView>
      </Fade>
      <Fade isShown={stage !== 'over'} duration={FADING} style={[styles.stand, { height: stand }]}>
        <Fade
          isShown={count.left === 3 || count.left === 1}
          style={[styles.glow, { width: button * 1.2, height: button * 1.2, top: -button * 0.1 }]}
        >
          <Glow />
        </Fade>
        <ActivationCircle
          text={count.text}
          isCounting={count.isCounting}
          isOff={!isComplete(schedule)}
          isGrown={isOn}
          rise={height / 3}
          colors={[theme.ParkButtonGradient2, theme.ParkButtonGradient1]}
          onPress={save}
        >
          <Parked vehicle={vehicle} lines={[windowText(schedule), schedule.title]} />
        </ActivationCircle>
      </Fade>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  form: { gap: 16, padding: 16 },
  stand: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  glow: { position: 'absolute' },
});
