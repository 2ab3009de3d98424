import { Stack } from '../ui/navigation';
import { APP_PAGES } from './pages';

/** All that a signed-in user can open: the tabs, and every page above them. */
export const AppStack = () => <Stack table={APP_PAGES} />;
