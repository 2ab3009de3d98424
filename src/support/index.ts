/** The front door of what helps users beside their vehicles. */
import './booking/routes';
import './chat/connect';
import './help/connect';
import './help/routes';
import './notifications/connect';
import './notifications/routes';
import './reviews/connect';
import './tutorials/routes';

export { DealerCustomer } from './chat/DealerCustomer';
export { openServiceReminder, ServiceReminderModal } from './chat/ServiceReminderModal';
export { Notifications } from './notifications/Notifications';
export { showAutoReviewPopup, showDevReviewPopup } from './reviews/openers';
export { Ratings } from './reviews/Ratings';
