import { vehicleNeeds } from '../vehicles';
import { openSubscriptionRenewal, openWarrantyRenewal } from './web/openers';

vehicleNeeds.plug({ openSubscriptionRenewal, openWarrantyRenewal });
