export * from './boundaries';
export * from './clock';
export * from './dates';
export * from './durations';
export { manipulateDate } from './moveDate';
export * from './relativeTime';
