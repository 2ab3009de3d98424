import { useEffect, useRef, useState } from 'react';
import { EVENT_TYPES, useEvents } from '../../../base/bus';
import { EE } from '../../../base/services';
import { getLabel, Realm } from '../../../store';
import { vehConventions } from '../../../store/constants';
import { Fetched, Spinner } from '../../../ui/kit';
import { useTheme } from '../../../ui/theme';
import { TimelineHelper } from '../../TimelineHelper';
import { DayView } from '../day/DayView';
import { type ShownShare, spanOfRides } from './ownShares';

/** What is played back: the shared span, or the rides that the phone has heard of. */
function playedOf({ vid, tsFr, tsTo, rid }: ShownShare) {
  if (!rid?.length) return [{ vid, sdt: tsFr ?? 0, edt: tsTo ?? undefined }];
  return rid
    .flatMap((id) => Realm.objectForPrimaryKey('Rides', id ?? undefined)?.toJSON() ?? [])
    .filter(({ rdy }) => rdy)
    .map(({ sdt, edt, ec }) => ({ vid, sdt: sdt ?? 0, edt: edt ?? undefined, ec: ec ?? undefined }))
    .sort((a, b) => a.sdt - b.sdt);
}

type State = 'asked' | 'there' | 'missing';

/** A day or some rides of a vehicle that somebody shares. */
export function SharedDay({ share }: { share: ShownShare }) {
  const { theme } = useTheme();
  const [state, setState] = useState<State>('asked');
  const isSecond = useRef(false);
  const { vid, tkn, vtyp, sBikeMo, sBikeReg } = share;
  const [{ from, to }] = useState(() =>
    share.rid?.length ? spanOfRides(share.rid) : { from: share.tsFr ?? 0, to: share.tsTo ?? 0 },
  );

  const ask = () =>
    TimelineHelper.instance.fetchSharingLocationData(
      { vid, tkn, tsFr: from, tsTo: to },
      (isReady) => {
        if (isReady) setState('there');
      },
    );
  const begin = () => {
    isSecond.current = false;
    setState('asked');
    ask();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => {
    const tellMounted = (mounted: boolean) =>
      EE.emitEvent(EVENT_TYPES.DAILY_RIDE_MOUNT_STATE, { mounted, sdt: from, share: true });
    tellMounted(true);
    begin();
    return () => tellMounted(false);
  }, []);
  useEvents({
    // It comes when the phone is through with something, well or not: whether this is there shows when it is asked for again.
    TL_SHARING_LOC_PROCESSED() {
      if (state !== 'asked') return;
      if (isSecond.current) setState('missing');
      else {
        isSecond.current = true;
        ask();
      }
    },
    WS_SHARING_READY: () => state === 'missing' && begin(),
  });

  return (
    <Fetched
      of={{
        isAsking: state === 'asked',
        data: state === 'there' || undefined,
        failure: getLabel('UNABLE_TO_CONNECT'),
        again: begin,
      }}
      waiting={<Spinner size="large" color={theme.Primary} />}
    >
      {() => (
        <DayView
          named={{ typ: vtyp ?? vehConventions.bike, mo: sBikeMo ?? null, reg: sBikeReg ?? null }}
          hasTracker={!share.rid?.length}
          vid={vid}
          sdt={from}
          rides={playedOf(share)}
        />
      )}
    </Fetched>
  );
}
