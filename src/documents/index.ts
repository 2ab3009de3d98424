/** The front door of the user's papers, bills and insurance. */
import './connect';
import './insurance/routes';
import './routes';

export { Documents } from './Documents';
export { showDocReminderPopup } from './form/reminderPopup';
export { Insurance } from './insurance/Insurance';
export { INSURANCE_PAGES } from './insurance/InsuranceStack';
export { useInsurance } from './insurance/useInsurance';
