export { container, declareNavigators, openPage, useNavigation, useParams } from './navigation';
export { definePages, type RouteName, type Routes } from './routes';
export { type PageOptions, Stack, type StackTable } from './Stack';
export type { Navigators } from './tree';
