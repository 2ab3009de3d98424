export { BackButton } from './BackButton';
export {
  container,
  declareNavigators,
  openPage,
  resetTo,
  useNavigation,
  useParams,
} from './navigation';
export { definePages, isOpenToLinks, pageOf, type RouteName, type Routes } from './routes';
export { pageFor, Stack, type StackTable } from './Stack';
export type { Navigators } from './tree';
export { useGoBack } from './useGoBack';
export { useIsCovered } from './useIsCovered';
export { useLeaveWhen } from './useLeaveWhen';
export { useReturn } from './useReturn';
