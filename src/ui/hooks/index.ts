export { useKeyValue, useRows, useTables } from './useRows';
