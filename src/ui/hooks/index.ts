export { useCountDown } from './useCountDown';
export { type Fetching, useFetched } from './useFetched';
export { useResize } from './useResize';
export { useKeyValue, useRows, useSharedRows, useTables } from './useRows';
export { useCurrentUser, useSelectedVehicle } from './useSelected';
export { useToday } from './useToday';
