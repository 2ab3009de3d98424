/*
 * Plugs the label filter sheet into what the statistics need.
 */
import { statsNeeds } from '../../../stats';
import { openRideLabelFilterModal } from './openRideLabelFilterModal';

statsNeeds.plug({ openRideLabelFilterModal });
