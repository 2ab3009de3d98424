import { definePages } from '../ui/navigation';
import { DashboardSelection } from './screens/DashboardSelection';

declare module '../ui/navigation/routes' {
  interface Routes {
    /** A vehicle to show first, or somebody's live share to open. */
    Dashboard: { vid?: number; tkn?: string; showPopup?: boolean } | undefined;
    /** The same above all tabs, for whoever must not lose the page below. */
    DashboardOnTop: Routes['Dashboard'];

    // Pages of other rooms to which the live map leads
    SharedWithMe: { tkn?: string; showPopup?: boolean } | undefined;
  }
}

definePages({ Dashboard: DashboardSelection, DashboardOnTop: DashboardSelection });
