import { shellNeeds } from '../../shell';
import { statsNeeds } from '../../stats';
import { rideNeeds } from '../needs';
import { phoneVehicle } from '../own/phoneVehicle';
import { openRideLabelFilterModal } from './label/openRideLabelFilterModal';
import { PhoneMap } from './record/PhoneMap';

statsNeeds.plug({ openRideLabelFilterModal });
shellNeeds.plug({ PhoneRideMap: () => <PhoneMap isHome vehicle={phoneVehicle()} /> });
// The shell builds on the managers of rides, which therefore can't ask it themselves.
rideNeeds.plug({ checkForAppReview: () => shellNeeds.get('checkForAppReview')?.() });
