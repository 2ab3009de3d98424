/** The front door of what helps users beside their vehicles. */
import './booking/routes';
import './chat/connect';
import './help/connect';
import './help/routes';
import './notifications/connect';
import './notifications/routes';
import './reviews/connect';
import './tutorials/routes';

export { type AddressWishes, openAddressPicker } from './address/MapUserLocation';
export type { PageAddress, PickedAddress } from './address/rules';
export { DealerCustomer } from './chat/DealerCustomer';
export {
  openServiceReminder,
  type ReminderDetails,
  ServiceReminderModal,
} from './chat/ServiceReminderModal';
export { Notifications } from './notifications/Notifications';
export { showAutoReviewPopup, showDevReviewPopup } from './reviews/openers';
export { Ratings } from './reviews/Ratings';
