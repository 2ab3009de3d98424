import { record, type Shape } from '../../base/shapes';
import type { Values } from '../../store';
import { definePages } from '../../ui/navigation';
import { AddOrEditFuelLog } from './form/AddOrEditFuelLog';
import { FuelLog } from './log/FuelLog';

/** A fill-up to change, with its place in the list. */
type OpenedFill = Values<'FuelLogs'> & { action: 'edit'; index: number };

declare module '../../ui/navigation/routes' {
  interface Routes {
    /** The fuel log of a vehicle, by default of the selected one. */
    FuelLog: { selVeh?: Values<'Bikes'> } | undefined;
    /** `latestOdo`: what the odometer says now, in km. */
    AddOrEditFuelLog: OpenedFill | { action: 'add'; vid?: number; latestOdo?: number };
  }
}

const adding: Shape<'add'> = (value) => value === 'add';

definePages({ FuelLog, AddOrEditFuelLog }, { AddOrEditFuelLog: record({ action: adding }) });
