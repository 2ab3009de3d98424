/*
 * Gives `NimboRecharge` to the statistics and the rides, through their `plug`.
 */
import { rideNeeds } from '../rides';
import { statsNeeds } from '../stats';
import { NimboRecharge } from './sim/NimboRecharge';

statsNeeds.plug({ NimboRecharge });
rideNeeds.plug({ NimboRecharge });
