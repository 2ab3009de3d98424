/*
 * Declares the parameters of the sign-in pages for the type checker and registers their components
 * with the navigation under the same names.
 */
import { definePages } from '../../ui/navigation';
import { LandingPage } from './landing/LandingPage';
import { Login } from './login/Login';
import { CrossedOTP } from './number/CrossedOTP';
import { EditMobNum } from './number/EditMobNum';
import { OTPScreen } from './number/OTPScreen';
import type { Person } from './person';
import { SignUp } from './signup/SignUp';
import { InitCarousel } from './tour/InitCarousel';

declare module '../../ui/navigation/routes' {
  // These types are what `useParams` and `navigate` work with, so a page's parameters change here
  // first.
  interface Routes {
    LandingPage: undefined;
    EditMobNum: undefined;
    CrossedOTP: undefined;
    OTPScreen: Person;
    Login: Person & { firstName?: string; isRestorable?: boolean };
    SignUp: Person & { fullName?: string };
    /**
     * The parameters may be left out as a whole, and so may each level within them.
     */
    InitCarousel: { veh?: { ftyp?: number | null; hwtyp?: number | null } } | undefined;
  }
}

definePages(
  { LandingPage, EditMobNum, CrossedOTP, OTPScreen, Login, SignUp, InitCarousel },
  { OTPScreen: null, Login: null, SignUp: null },
);
