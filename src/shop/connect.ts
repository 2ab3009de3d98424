import { vehicleNeeds } from '../vehicles';
import { openSubscriptionRenewal, openWarrantyRenewal } from './pages/openers';

vehicleNeeds.plug({ openSubscriptionRenewal, openWarrantyRenewal });
