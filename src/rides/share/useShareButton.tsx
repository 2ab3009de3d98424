import { useEffect, useRef } from 'react';
import type { StretchFigures } from '../../host/map';
import { getLabel, type Values } from '../../store';
import { checkTarvoWisp } from '../../store/trackers';
import { closeDialog } from '../../ui/dialogs';
import { Icon } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';
import { averageSpeed } from '../day/rides';
import { Rides } from '../Rides';
import { type Praise, praiseOf } from './praise';
import { openShareSheet, SHARE_SHEET } from './ShareSheet';

interface OpenDay {
  vehicle: Values<'Bikes'> | undefined;
  /** Its name in the header. */
  title: string;
  sdt: number;
  rides: readonly { idx?: number }[];
  /** It is a part of a day. */
  isPart?: boolean;
  /** What is shared: the whole of what was opened. */
  whole: StretchFigures | undefined;
  /** What the picture tells of: the stretch that is chosen now. */
  figures: StretchFigures | undefined;
  isOffered: boolean;
}

/** Puts the button into the header by which a day, or a part of it, is shared. */
export function useShareButton(open: OpenDay): void {
  const { setOptions } = useNavigation();
  const { theme } = useTheme();
  const kept = useRef<{ praise?: Praise; picture?: string }>({});
  const latest = useRef(open);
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
      duration: checkTarvoWisp(vehicle.idx) ? runningTime : dur,
    };
    if (!isPart) kept.current.praise = praiseOf(told, sdt, kept.current.praise);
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
      praise: kept.current.praise ?? {},
      partPicture: isPart ? Rides.instance.payloadMap[sdt]?.snap : undefined,
      keptPicture: kept.current.picture,
      onPicture: (picture) => {
        kept.current.picture = picture;
      },
    });
  };
  const canShare = open.isOffered && !!open.vehicle && !!open.whole;
  // biome-ignore lint/correctness/useExhaustiveDependencies: `share` reads what is open at the press
  useEffect(() => {
    if (!canShare) return;
    setOptions({
      headerRight: () => (
        <Icon
          name="startshare"
          size={20}
          color={theme.TextSecondary}
          accessibilityLabel={getLabel('SHARE_TEXT')}
          onPress={share}
          style={{ paddingHorizontal: 16 }}
        />
      ),
    });
  }, [canShare, theme]);
  useEffect(() => () => closeDialog(SHARE_SHEET), []);
}
