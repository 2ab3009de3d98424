import { Stack, type StackTable } from '../../ui/navigation';

export const AUTH: StackTable = {
  LandingPage: {},
  EditMobNum: {},
  CrossedOTP: {},
  Login: {},
  OTPScreen: {},
  SignUp: {},
  InitCarousel: {},
};

/** The pages of who is not signed in. */
export const Auth = () => <Stack table={AUTH} />;
