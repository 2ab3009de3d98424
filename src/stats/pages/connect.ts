/*
 * Importing this module hands `RangeHeader` to the shell through `shellNeeds`.
 */
import { shellNeeds } from '../../shell';
import { RangeHeader } from './filter/RangeHeader';

shellNeeds.plug({ RangeHeader });
