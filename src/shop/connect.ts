import { vehicleNeeds } from '../vehicles';
import { openSubscriptionRenewal } from './pages/openers';

vehicleNeeds.plug({ openSubscriptionRenewal });
