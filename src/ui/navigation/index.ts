export { BackButton } from './BackButton';
export { container, declareNavigators, openPage, useNavigation, useParams } from './navigation';
export { definePages, pageOf, type RouteName, type Routes } from './routes';
export { type PageOptions, pageFor, Stack, type StackTable } from './Stack';
export type { Navigators } from './tree';
export { useGoBack } from './useGoBack';
export { useReturn } from './useReturn';
