import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { list, record, text } from '../../../base/shapes';
import { Realm } from '../../../store';
import { OFFER_POPUP_FREQUENCIES, REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { currentUser } from '../../../store/selected';
import { getDayStartTS } from '../../../texts/dateTime';
import { type Banner, fetchBanners } from './api';
import { showOffer } from './showOffer';

const { ONCE, DAILY } = OFFER_POPUP_FREQUENCIES;

const areBanners = list(record({ nm: text }));

const markOf = ({ nm, frequency }: Banner) => REALM_KEY_VALUE_KEYS.POPUP_SHOWN(nm, frequency);

/** A popup that is meant neither for once nor for each day comes at every start. */
function isDue(banner: Banner): boolean {
  const shown = Realm.getValueFromKeyValue(markOf(banner));
  if (shown === null) return true;
  if (banner.frequency === DAILY) return Number(shown) < getDayStartTS();
  return banner.frequency !== ONCE;
}

function countAsShown(banner: Banner): void {
  if (banner.frequency === ONCE) Realm.setKeyValue(markOf(banner), true);
  if (banner.frequency === DAILY) Realm.setKeyValue(markOf(banner), Date.now());
}

const show = (banner: Banner, pictures: string) =>
  showOffer(
    (hear, onClosed) =>
      EE.emitEventWithCallback(EVENT_TYPES.SHOW_APP_POPUP, hear, banner, pictures, onClosed),
    () => countAsShown(banner),
  );

/** Shows the server's popups that are due, one after the other, until the user takes one. */
export async function fetchAppPopups(): Promise<void> {
  const answer = await fetchBanners(true);
  const { banners, url = '' } = (answer.ok && answer.data) || {};
  if (!areBanners(banners)) return;
  for (const banner of banners) {
    // Signing out closes every popup.
    if (!currentUser()) return;
    if (isDue(banner) && (await show(banner, url))) return;
  }
}
