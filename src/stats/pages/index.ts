/** The screens of the statistics. They stand above rooms that use the managers of `stats/index.ts`. */
import { shellNeeds } from '../../shell';
import { RangeHeader } from './filter/RangeHeader';
import './routes';

shellNeeds.plug({ RangeHeader });
