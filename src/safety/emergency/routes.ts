import { record } from '../../base/shapes';
import { definePages } from '../../ui/navigation';
import { EmergencyAlertOrigin } from './origin/EmergencyAlertOrigin';
import type { Victim } from './people';
import { EmergencyAlertResponder } from './responder/EmergencyAlertResponder';
import { EmergencyAlertSetting } from './settings/EmergencyAlertSetting';

declare module '../../ui/navigation/routes' {
  interface Routes {
    /** With `skipInit` it goes on with a call that the user has left. */
    EmergencyAlertOrigin: { skipInit?: boolean } | undefined;
    /** A notification brings more with it. */
    EmergencyAlertResponder: { victim: Victim; isRequestAccepted?: boolean; skipInit?: boolean };
  }
}

definePages(
  { EmergencyAlertOrigin, EmergencyAlertResponder, EmergencyAlertSetting },
  { EmergencyAlertResponder: record({ victim: record({}) }) },
);
