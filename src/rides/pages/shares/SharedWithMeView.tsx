import { useEffect } from 'react';
import { EVENT_TYPES } from '../../../base/bus';
import { alertDialog, EE } from '../../../base/services';
import { getLabel } from '../../../store';
import { useTables } from '../../../ui/hooks';
import { type Routes, useParams } from '../../../ui/navigation';
import { knownShare } from '../../sharing/lookUp';
import { SHARE_STATUS } from '../../sharing/rows';
import { LiveShare } from './LiveShare';
import type { ShownShare } from './ownShares';
import { SharedDay } from './SharedDay';

const PAGE = 'SharedWithMeView';

/** Whose it is over which vehicle, as far as either is known. */
export function headerOf({ shareUh, sBikeMo, sBikeReg }: ShownShare) {
  const vehicle = `${sBikeMo ? `${sBikeMo} ` : ''}${sBikeReg ?? ''}`;
  return shareUh && vehicle
    ? { splitTitle: { title1: shareUh, title2: vehicle } }
    : { title: shareUh || vehicle };
}

const tellEnd = ({ sBikeReg, sBikeMo }: ShownShare) =>
  alertDialog({
    title: getLabel('NOTE_LABEL'),
    body: { text: getLabel('LIVE_SHARE_STOPPPED_ALERT', sBikeReg || sBikeMo || '') },
    dismissable: false,
    canWait: true,
    butConfig: {
      mkey: 'wsShareStop',
      buttons: [{ title: getLabel('OK_BUTTON'), positive: true }],
    },
  });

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
  useTables('TlLocationShare', 'SharedWithMe');
  const { status = SHARE_STATUS.ACTIVE } = knownShare(share.tkn)?.share ?? {};
  const hasEnded = status !== SHARE_STATUS.ACTIVE;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it ends
  useEffect(() => {
    if (hasEnded) tellEnd(share);
  }, [hasEnded]);
  return content === 'live' ? <LiveShare sDetails={share} /> : <SharedDay share={share} />;
}

/** What somebody shares: where a vehicle is now, or where it has been. */
export function SharedWithMeView() {
  const params = useParams<'SharedWithMeView'>();
  // A link may lead to the open page with another share.
  return <OpenedView key={params.selectedShare.tkn} {...params} />;
}
