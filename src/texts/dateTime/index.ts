export * from '../../base/time/boundaries';
export * from '../../base/time/clock';
export { manipulateDate } from '../../base/time/moveDate';
export * from './dates';
export * from './durations';
export * from './relativeTime';
