import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useReducer, useState } from 'react';
import { useEvents, type VehicleSelectionSource } from '../base/bus';
import { CL } from '../base/services';
import '../device';
import { showDocReminderPopup } from '../documents';
import '../install';
import { followSelectedForFalls } from '../rides/pages';
import { Emergency } from '../safety';
import '../stats/pages';
import { AppStack, navigators } from '../shell';
import { showOfferPopup, showPurchasePopup, showWarrantyPopup } from '../shop';
import { Realm } from '../store';
import { Ratings, showAutoReviewPopup, showDevReviewPopup } from '../support';
import {
  container,
  declareNavigators,
  openPage,
  resetTo,
  Stack,
  type StackTable,
} from '../ui/navigation';
import { onBackKey } from '../ui/overlay';
import { useTheme } from '../ui/theme';
import { AUTH, Auth, INTERMEDIATE, Intermediate, needsEmergencyContacts, Users } from '../users';
import { changeOver } from '../vehicles';
import { followLink } from './followLink';
import { openAskedPage } from './openAskedPage';
import { greetHost, type Root, RootStage } from './RootStage';
import { ScreenLog } from './screenLog';

const STACKS: Readonly<Record<Root, StackTable>> = {
  auth: { auth: { component: Auth } },
  intermediate: { intermediate: { component: Intermediate } },
  app: { app: { component: AppStack } },
};

const pagesOf = (table: object) =>
  Object.fromEntries(Object.keys(table).map((name) => [name, undefined]));

declareNavigators({
  auth: pagesOf(AUTH),
  intermediate: pagesOf(INTERMEDIATE),
  app: navigators,
});

/** Selections within the set-up steps end in the main screens; others start from them. */
const FROM_SETUP: readonly VehicleSelectionSource[] = ['LoadVehicle', 'VerifAfterLogin'];

function selectVehicle(vehicle: { readonly idx: number } | null | undefined): void {
  const user = Users.instance.userInRealm;
  if (!vehicle || !user || user.selVeh === vehicle.idx) return;
  Realm.write(() => {
    user.selVeh = vehicle.idx;
  });
}

/** Goes back a page; false when there is none, and the phone leaves the application. */
function goBack(): boolean {
  if (!container.isReady() || !container.canGoBack()) return false;
  container.goBack();
  return true;
}

/** Shows the sign-in, the set-up or the main screens, as the user and the vehicle have it. */
export function RootNavigator({ onReady }: { onReady: () => void }) {
  const { theme, isDarkTheme } = useTheme();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const [screenLog] = useState(() => new ScreenLog());
  const [stage] = useState(() => {
    const first = new RootStage();
    first.evaluate();
    return first;
  });
  useEffect(greetHost, []);
  useEffect(followSelectedForFalls, []);
  // Before the dialogs that have waited for the start: the newest is asked first.
  useLayoutEffect(() => onBackKey(goBack), []);
  useEvents({
    EVALUATE_NAVIGATORS: () => {
      stage.evaluate();
      redraw();
    },
    NAVIGATE_INTERMEDIATE_STACK: () => {
      stage.showSetup();
      redraw();
    },
    BIKE_SELECTED: (vehicle, source, onDone, onIntermediate) => {
      selectVehicle(vehicle);
      CL.setDefaultEventParameters();
      const isFromSetup = FROM_SETUP.includes(source);
      stage.evaluate({
        onApp: () => {
          if (isFromSetup) stage.greetUser();
          else stage.changeVehicle();
          onDone?.();
          if (source === 'Drawer') Ratings.instance.checkForAppReview();
        },
        onIntermediate: (!isFromSetup && onIntermediate) || undefined,
      });
      redraw();
    },
    LOGOUT_DONE: () => stage.onSignedOut(),
    NAV_GOTO: openPage,
    // Whoever needs help does not lose the call by a look at the map.
    NAVIGATE_TO_VEH_LOC: (place) =>
      openPage(Emergency.instance?.isOpen ? 'DashboardOnTop' : 'Dashboard', place),
    NAVIGATE_DRAWER: ({ vid, cb }) => {
      const vehicle = Realm.objectForPrimaryKey('Bikes', Number(vid ?? 0));
      // The set-up would take the place of all pages, also while somebody needs help.
      if (!vehicle || (Emergency.instance?.keepsPages && needsEmergencyContacts(vehicle.idx))) {
        return;
      }
      changeOver(vehicle, 'VehicleSwitcher', () => {
        // What else is open is about the vehicle before, and would go on with this one.
        resetTo('Bike', ['EmergencyAlertOrigin', 'EmergencyAlertResponder']);
        cb?.();
      });
    },
    CUSTOM_NOTIF: followLink,
    SHOW_DOC_REMINDER: showDocReminderPopup,
    SHOW_AUTO_APP_REVIEW_POPUP: showAutoReviewPopup,
    SHOW_AUTO_DEV_REVIEW_POPUP: showDevReviewPopup,
    SHOW_WARRANTY_OFFER: showWarrantyPopup,
    SHOW_APP_POPUP: showOfferPopup,
    OPEN_PURCHASE_POPUP: showPurchasePopup,
  });

  useEffect(() => {
    if (stage.root === 'app') openAskedPage();
  }, [stage.root]);

  const logScreen = () => screenLog.onScreen(container.getCurrentRoute());
  return (
    <NavigationContainer
      ref={container}
      onReady={() => {
        logScreen();
        onReady();
      }}
      onStateChange={logScreen}
      documentTitle={{
        formatter: (options) => (options?.title ? `${options.title} – Tarvo` : 'Tarvo'),
      }}
      theme={{
        ...DefaultTheme,
        dark: isDarkTheme,
        colors: { ...DefaultTheme.colors, background: theme.Background },
      }}
    >
      <Stack key={stage.root} table={STACKS[stage.root]} />
    </NavigationContainer>
  );
}
