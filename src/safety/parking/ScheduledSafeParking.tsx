/*
 * Shows the scheduled parkings of the selected vehicle and lets the user switch, edit, delete or
 * add them. The rows are read again on each render, and nothing here alters them: switching and
 * deleting go to the servers through `AlertsBL`, and the page waits for the table to follow.
 * `isSwitching` holds back a second switch in the meantime. Editing and adding put the form in the
 * place of this page. Once the last parking has gone, the page leaves by itself.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useEvents } from '../../base/bus';
import { CL } from '../../base/services';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { CUSTOM_ALERT_TYPES } from '../../store/constants';
import { showWorkDialog } from '../../ui/dialogs';
import { useSelectedVehicle, useTables } from '../../ui/hooks';
import { FAB } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { AlertsBL } from '../triggers/customAlert';
import { isInstant, type SafeParkingRow, safeParkingsOf } from '../triggers/rows';
import { SafeParkingCard } from './SafeParkingCard';
import { ScheduleContent } from './ScheduleContent';
import { SPActivationStatus } from './SPActivationStatus';

const ENTRY = 1000;
const BUTTON_WAITS = 300;

/** Where the list and the button are that come in after a schedule was saved. */
function useEntry(isAnimated: boolean) {
  // The window's size counts only on the first render, as the lazy `useState` makes each value
  // once. The list starts one height above its place and the button one width to the right, and
  // both come to rest at 0. Without animation they start at 0 already, so the same run from 0 to 0
  // shows nothing.
  const { width, height } = useWindowDimensions();
  const [list] = useState(() => new Animated.Value(isAnimated ? -height : 0));
  const [button] = useState(() => new Animated.Value(isAnimated ? width : 0));
  useEffect(() => {
    // The list is in place after 1000 ms; the button sets off 300 ms later and arrives at 1300 ms.
    const rest = { toValue: 0, duration: ENTRY, useNativeDriver: true };
    Animated.parallel([
      Animated.timing(list, rest),
      Animated.timing(button, { ...rest, delay: BUTTON_WAITS }),
    ]).start();
  }, [list, button]);
  return { list, button };
}

/** When the selected vehicle is guarded each day. */
export function ScheduledSafeParking() {
  const { replace, goBack } = useNavigation();
  const { animate = false } = useParams<'ScheduledSafeParking'>();
  const entry = useEntry(animate);
  const vehicle = useSelectedVehicle();
  useTables('Triggers');
  // The hooks below have to run even while no vehicle is selected, so 0 serves as the id until the
  // early return further down.
  const vid = vehicle?.idx ?? 0;
  const parkings = safeParkingsOf(vid);
  // Holds the `idx` of a single row, so opening one card closes the other; undefined means that
  // all are closed.
  const [openCard, setOpenCard] = useState<number>();
  /** One schedule is switched at a time, until the servers have told of it. */
  const [isSwitching, setSwitching] = useState(false);
  useEvents({ STATIC_DATA_FETCHED: () => setSwitching(false) });
  const isEmpty = !parkings.length;
  /** What has just been saved may come later than the page. */
  const isAwaited = useRef(animate);
  // biome-ignore lint/correctness/useExhaustiveDependencies: there is nothing to see any more
  useEffect(() => {
    // After a save the list may be empty at first, and that is put up with until a row has been
    // seen. From then on, or from the start if nothing was saved, an empty list leads back. For
    // example: no rows, stay; one row comes, the ref turns false; it is deleted, go back.
    if (!isEmpty) isAwaited.current = false;
    else if (!isAwaited.current) goBack();
  }, [isEmpty]);
  // This return has to stay below the hooks, since React needs the same ones in each render.
  if (!vehicle) return null;
  const events = CL.analyticsEvents.button_click;

  const turn = async ({ idx }: SafeParkingRow, isEnabled: boolean) => {
    if (isSwitching) return;
    CL.logCustom(isEnabled ? events.sp_enable_scheduled : events.sp_disable_scheduled);
    setSwitching(true);
    const answer = await AlertsBL.updateSafeParking({ idx, vehIdArr: [vid], isEnabled });
    // Only a failure unlocks the switches here. After a success they stay locked until
    // `STATIC_DATA_FETCHED`, so that nobody switches a row that still shows its old state.
    if (!didWork(answer)) setSwitching(false);
  };
  const edit = (parking: SafeParkingRow) => {
    CL.logCustom(events.sp_edit_scheduled);
    replace('AddSafeParking', { safeParkObj: parking });
  };
  const confirmDeletion = ({ idx, nm }: SafeParkingRow) => {
    setOpenCard(undefined);
    showWorkDialog({
      mkey: 'EXIT_INT_MOD',
      text: getLabel('DEL_SP_CNF', nm),
      yes: getLabel('DELETE_HEADER'),
      async work() {
        CL.logCustom(events.sp_delete_scheduled);
        const typ = CUSTOM_ALERT_TYPES.SAFE_PARK;
        return didWork(await AlertsBL.deleteTrigger({ idx, vehIdArr: [vid], typ }));
      },
    });
  };

  return (
    <View style={styles.page}>
      <Animated.View style={[styles.page, { transform: [{ translateY: entry.list }] }]}>
        <ScrollView contentContainerStyle={styles.list}>
          <SPActivationStatus showAlertNm />
          {parkings
            .filter((parking) => !isInstant(parking))
            .map((parking) => {
              const isOpen = openCard === parking.idx;
              return (
                <SafeParkingCard
                  key={parking.idx}
                  name={parking.nm}
                  isOpen={isOpen}
                  onEditPress={() => edit(parking)}
                  onDeletePress={() => confirmDeletion(parking)}
                  cardContent={
                    <ScheduleContent
                      vehicle={vehicle}
                      parking={parking}
                      isOpen={isOpen}
                      onPress={() => setOpenCard(isOpen ? undefined : parking.idx)}
                      onSwitch={(isEnabled) => turn(parking, isEnabled)}
                    />
                  }
                />
              );
            })}
        </ScrollView>
      </Animated.View>
      <Animated.View
        pointerEvents="box-none"
        style={[StyleSheet.absoluteFill, { transform: [{ translateX: entry.button }] }]}
      >
        <FAB
          onClick={() => {
            CL.logCustom(events.sp_addScheduled_fab);
            replace('AddSafeParking');
          }}
        />
      </Animated.View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts off the list and the button while they are still moved out of the
 * page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  list: { gap: 12, padding: 16, paddingBottom: 128 },
});
