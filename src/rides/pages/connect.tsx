import { shellNeeds } from '../../shell';
import { statsNeeds } from '../../stats';
import { stayingChores } from '../../users';
import { rideNeeds } from '../needs';
import { phoneVehicle } from '../own/phoneVehicle';
import { openRideLabelFilterModal } from './label/openRideLabelFilterModal';
import { PhoneMap } from './record/PhoneMap';
import { watchOn } from './record/watchForFalls';

statsNeeds.plug({ openRideLabelFilterModal });
shellNeeds.plug({ PhoneRideMap: () => <PhoneMap isHome vehicle={phoneVehicle()} /> });
stayingChores.plug({ fallDetection: watchOn });
// The shell builds on the managers of rides, which therefore can't ask it themselves.
rideNeeds.plug({ checkForAppReview: () => shellNeeds.get('checkForAppReview')?.() });
