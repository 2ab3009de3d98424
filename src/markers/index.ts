export * from './catalogue';
export { ColorsList } from './colors';
