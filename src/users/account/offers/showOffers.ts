import { currentUser } from '../../../store/selected';
import { fetchAppPopups } from './popups';
import { showWarrantyOffer } from './warranty';

/** One offer at a time, and none for whoever comes after the user. */
export async function showOffers(): Promise<void> {
  const user = currentUser()?.idx;
  const isTaken = await showWarrantyOffer();
  if (!isTaken && currentUser()?.idx === user) await fetchAppPopups();
}
