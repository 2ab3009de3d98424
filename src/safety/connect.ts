import { shellNeeds } from '../shell';
import { vehicleNeeds } from '../vehicles';
import { Emergency } from './emergency';
import { openSafeParkingAlert } from './parking/SafeParkingAlert';
import { SPActivationStatus } from './parking/SPActivationStatus';

shellNeeds.plug({ SPActivationStatus });
vehicleNeeds.plug({
  openSafeParkingAlert,
  isInEmergency: () => !!Emergency.instance?.keepsPages,
});
