import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useEvents } from '../../base/bus';
import { WS_ONLINE } from '../../base/services';
import { platform } from '../../host';
import { requestNotificationPermission } from '../../platform';
import { Realm } from '../../store';
import { currentUser, selectedVehicle } from '../../store/selected';
import { useNavigation } from '../../ui/navigation';
import { installationRoute, openSelectCity, Users } from '../../users';
import { Devices } from '../../vehicles';
import { shellNeeds } from '../needs';
import { bdayWish } from './greetings';

const RESUME_AFTER = 1000;
const WISH_AFTER = 5000;

/** Tells of data plans that end soon or have ended. */
function showPlanNotice(): void {
  if (selectedVehicle() && Realm.objects('Device').length) Devices.instance.showDevSubscription();
}

/** Asks how an issue went whose appointment has passed. */
function askAboutIssue(): void {
  const pending = Users.instance.checkPendingIssueCondition();
  if (pending) shellNeeds.get('openPendingIssueAlert')?.(pending);
}

/** Asks how support has dealt with an issue, once after the start. */
function offerRating(): void {
  const issue = Users.instance.takeUnratedIssue();
  if (issue) shellNeeds.get('feedBackModal')?.(issue);
}

/** What awaits the user on the home page, each time that it comes anew. */
export function useFirstSteps(): void {
  const { replace, isFocused } = useNavigation();
  const resumeInstallation = () => {
    const vehicle = selectedVehicle()?.toJSON();
    const route = vehicle && installationRoute(vehicle);
    if (!route) return;
    Devices.instance.getInstallationResources(vehicle);
    replace(route, { vehicle });
  };
  useEvents({
    WS_ONLINE_STATE: (isOnline) => {
      if (isOnline) Users.instance.fetchDemoResources();
    },
    USER_ISSUES_CHANGED: () => isFocused() && offerRating(),
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is done once
  useEffect(() => {
    shellNeeds.get('checkForAppReview')?.();
    if (WS_ONLINE) Users.instance.fetchDemoResources();
    askAboutIssue();
    showPlanNotice();
    if (isFocused()) {
      if (currentUser()?.cid === null) openSelectCity();
      if (platform.isAndroid) requestNotificationPermission();
    }
    const timer = setTimeout(bdayWish, WISH_AFTER);
    return () => clearTimeout(timer);
  }, []);

  const resume = useRef(resumeInstallation);
  // Whoever has gone on from here may be about to begin one.
  useFocusEffect(
    useCallback(() => {
      offerRating();
      const timer = setTimeout(() => resume.current(), RESUME_AFTER);
      return () => clearTimeout(timer);
    }, []),
  );
}
