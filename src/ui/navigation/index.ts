export { BackButton } from './BackButton';
export { CommonHeader } from './HeaderTitle';
export { container, declareNavigators, openPage, useNavigation, useParams } from './navigation';
export { definePages, type RouteName, type Routes } from './routes';
export { headerLook, type PageOptions, pageFor, Stack, type StackTable } from './Stack';
export type { Navigators } from './tree';
