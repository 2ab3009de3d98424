/** The front door of everything about the user: signing in, first steps, account and profile. */
export * from './account';
export * from './profile';
export * from './setup';
export * from './signin';
export { useGoOn } from './useGoOn';
