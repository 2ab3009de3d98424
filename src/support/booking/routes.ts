import { definePages } from '../../ui/navigation';
import { DealerConnect } from './DealerConnect';

declare module '../../ui/navigation/routes' {
  interface Routes {
    /** The dealers' part of the web site; `serviceBooking` begins with a new booking. */
    DealerConnect: { serviceBooking?: unknown } | undefined;
  }
}

definePages({ DealerConnect });
