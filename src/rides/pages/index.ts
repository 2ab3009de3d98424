/** The screens of past rides and of shares. They build on the live map, which builds on the managers. */
import { shellNeeds } from '../../shell';
import './day/routes';
import './label/connect';
import './list/routes';
import { rideNeeds } from '../needs';
import './record/routes';
import './shares/routes';

// The shell builds on the managers of rides, which therefore can't ask it themselves.
rideNeeds.plug({ checkForAppReview: () => shellNeeds.get('checkForAppReview')?.() });
