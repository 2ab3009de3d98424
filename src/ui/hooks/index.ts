export { useCountDown } from './useCountDown';
export { useKeyValue, useRows, useSharedRows, useTables } from './useRows';
export { useCurrentUser, useSelectedVehicle } from './useSelected';
