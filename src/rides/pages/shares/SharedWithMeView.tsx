import { useEffect } from 'react';
import { EVENT_TYPES, useEvents } from '../../../base/bus';
import { alertDialog, EE } from '../../../base/services';
import { getLabel, Realm } from '../../../store';
import { type Routes, useParams } from '../../../ui/navigation';
import { endedStatus } from '../../sharing/received';
import { LiveShare } from './LiveShare';
import type { ShownShare } from './ownShares';
import { SharedDay } from './SharedDay';

const PAGE = 'SharedWithMeView';
const ENDED = 0;

/** Whose it is over which vehicle, as far as either is known. */
export function headerOf({ shareUh, sBikeMo, sBikeReg }: ShownShare) {
  const vehicle = `${sBikeMo ? `${sBikeMo} ` : ''}${sBikeReg ?? ''}`;
  return shareUh && vehicle
    ? { splitTitle: { title1: shareUh, title2: vehicle } }
    : { title: shareUh || vehicle };
}

/** A share that has ended is listed no more. */
function markEnded(tkn: string, rid: readonly number[] | undefined): void {
  const location = Realm.objectForPrimaryKey('TlLocationShare', tkn);
  const rides = Realm.objectForPrimaryKey('SharedWithMe', tkn);
  Realm.write(() => {
    if (location) location.status = ENDED;
    if (rides) rides.status = endedStatus(rid);
  });
}

function OpenedView({ content, selectedShare: share, backPress }: Routes['SharedWithMeView']) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: one share for each view
  useEffect(() => {
    // The header may come after the page.
    const timer = setTimeout(() =>
      EE.emitEvent(EVENT_TYPES.SHARED_WITH_ME_ON_TITLE, headerOf(share)),
    );
    return () => {
      clearTimeout(timer);
      backPress?.(PAGE);
    };
  }, []);
  useEvents({
    SHARE_STOPPED({ vid, rid }) {
      const isLive = !rid?.[0];
      if (vid !== share.vid || isLive !== (content === 'live')) return;
      markEnded(share.tkn, rid);
      const name = share.sBikeReg || share.sBikeMo || '';
      alertDialog({
        title: getLabel('NOTE_LABEL'),
        body: { text: getLabel('LIVE_SHARE_STOPPPED_ALERT', name) },
        dismissable: false,
        butConfig: {
          mkey: 'wsShareStop',
          buttons: [{ title: getLabel('OK_BUTTON'), positive: true }],
        },
      });
    },
  });
  return content === 'live' ? <LiveShare sDetails={share} /> : <SharedDay share={share} />;
}

/** What somebody shares: where a vehicle is now, or where it has been. */
export function SharedWithMeView() {
  const params = useParams<'SharedWithMeView'>();
  // A link may lead to the open page with another share.
  return <OpenedView key={params.selectedShare.tkn} {...params} />;
}
