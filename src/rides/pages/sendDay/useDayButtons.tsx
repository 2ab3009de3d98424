/*
 * Gives an opened day, or part of one, its header buttons: one asks for a video of the rides, the
 * other opens the share sheet. The hook copies what is open into a ref after each render, and both
 * buttons read that ref at the press, so the header is set anew only when a button comes or goes
 * or the theme changes. A second ref carries the praise and the picture from one opening of the
 * sheet to the next.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import type { PlayedRide, StretchFigures } from '../../../host/map';
import { getLabel, type Values } from '../../../store';
import { IS_RIDE_EXPORT_AVAILABLE } from '../../../store/constants';
import { trackerIn } from '../../../store/trackers';
import { closeDialog } from '../../../ui/dialogs';
import { Icon } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { useTheme } from '../../../ui/theme';
import { askForVideo, EXPORT_DIALOG } from '../../video/askForVideo';
import { averageSpeed, isTracked } from '../day/rides';
import { bringDays, type Praise, praiseOf } from './praise';
import { openShareSheet, SHARE_SHEET } from './ShareSheet';

interface OpenDay {
  vehicle: Values<'Bikes'> | undefined;
  /** Its name in the header. */
  title: string;
  sdt: number;
  rides: readonly PlayedRide[];
  /** It is a part of a day. */
  isPart?: boolean;
  /** What is shared: the whole of what was opened. */
  whole: StretchFigures | undefined;
  /** What the picture tells of: the stretch that is chosen now. */
  figures: StretchFigures | undefined;
  /** The servers do not know the ride. */
  isOffline?: boolean;
}

function askForVideoOf({ vehicle, title, rides, whole }: OpenDay): void {
  if (!vehicle || !whole) return;
  const { idx: vid, typ: vehicleType } = vehicle;
  // The first ride sets the start; without rides the start of the whole stands in for it.
  const sdt = rides[0]?.sdt ?? whole.sdt;
  CL.logCustom(CL.analyticsEvents.button_click.export_vid_daily_rd);
  askForVideo({
    vid,
    sdt,
    vehicleType,
    name: title,
    vehCap: isTracked(vehicle) ? 'hw' : 'ao',
    rides: rides.map(({ idx, src, sdt: from, edt }) => {
      // Here sdt is the outer value, the same for each ride, as the ride's own start was renamed
      // to from. Rides that start at 100 and 500 both get sdt 100, with fromTs 100 and 500. A ride
      // without an end takes the end of the whole.
      return { idx, src, vid, sdt, fromTs: from, toTs: edt ?? whole.edt };
    }),
  });
}

/** Puts the buttons into the header by which a day, or a part of it, becomes a video or is shared. */
export function useDayButtons(open: OpenDay): void {
  const { setOptions } = useNavigation();
  const { theme } = useTheme();
  // A ref, as a change here needs no new render. It lasts as long as the component does.
  const kept = useRef<{ praise?: Praise; picture?: string }>({});
  const latest = useRef(open);
  // Without a dependency list this runs after each render, so a press finds the latest figures
  // even if the header was set long before.
  useEffect(() => {
    latest.current = open;
  });

  const share = () => {
    const { vehicle, title, sdt, rides, isPart, whole, figures } = latest.current;
    if (!vehicle || !whole || !figures) return;
    const { dst, tps, dur, runningTime } = figures;
    const told = {
      distance: dst,
      topSpeed: tps,
      avgSpeed: averageSpeed(vehicle, figures),
      duration: trackerIn(vehicle.idx).knowsIgnition ? dur : runningTime,
    };
    // The days must be there before praiseOf compares distances; if some are missing, isYearHere
    // is false and that comparison is left out. The earlier praise goes in again, so a second
    // sharing keeps its line unless top speed replaces it.
    const findPraise = async () => {
      const isYearHere = await bringDays(vehicle.idx);
      kept.current.praise = praiseOf(told, sdt, kept.current.praise, isYearHere);
      return kept.current.praise;
    };
    // The day covers the whole, while the figures tell of the chosen stretch. Rides without an idx
    // drop out of the list. The praise is handed over as a promise, so the sheet need not wait for
    // it, and a part of a day gets none.
    openShareSheet({
      day: {
        vehicle,
        from: whole.sdt,
        to: whole.edt,
        rides: rides.flatMap(({ idx }) => idx ?? []),
      },
      sdt,
      dayTitle: title,
      figures: told,
      praise: isPart ? undefined : findPraise(),
      keptPicture: kept.current.picture,
      onPicture: (picture) => {
        kept.current.picture = picture;
      },
    });
  };
  const isThere = !!open.vehicle && !!open.whole;
  // A ride the servers don't know can still become a video, but can't be shared.
  const canShare = isThere && !open.isOffline;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the buttons read what is open at the press
  useEffect(() => {
    if (!isThere) return;
    const button = { size: 20, color: theme.TextSecondary };
    setOptions({
      headerRight: () => (
        <View style={styles.buttons}>
          {IS_RIDE_EXPORT_AVAILABLE && (
            <Icon
              {...button}
              name="ride-download"
              accessibilityLabel={getLabel('EXPORT_RIDE')}
              onPress={() => askForVideoOf(latest.current)}
            />
          )}
          {canShare && (
            <Icon
              {...button}
              name="startshare"
              accessibilityLabel={getLabel('SHARE_TEXT')}
              onPress={share}
            />
          )}
        </View>
      ),
    });
  }, [isThere, canShare, theme]);
  // The empty list keeps this cleanup for the unmount; with dependencies it would also close the
  // dialogs whenever one of them changed.
  useEffect(
    () => () => {
      closeDialog(SHARE_SHEET);
      closeDialog(EXPORT_DIALOG);
    },
    [],
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 24, paddingHorizontal: 16 },
});
