/*
 * Shows the dealers' web pages and answers what they ask of the phone. A message from the page is
 * looked up in `messages`; its handler reads the store, asks for a permission, opens the address
 * picker or sets the head, and answers go back through `post`. The page is told of theme changes
 * and of the user's return without being loaded again. Back presses are offered to the page before
 * the screen is left.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { AppState, Keyboard, View } from 'react-native';
import { CL } from '../../base/services';
import { record, text } from '../../base/shapes';
import { showToast } from '../../host';
import { checkRecordAudioPermission, customPermissionAndroid } from '../../platform';
import { getLabel, Realm } from '../../store';
import { currentUser } from '../../store/selected';
import { useNavigation, useParams } from '../../ui/navigation';
import { useBackKey } from '../../ui/overlay';
import { dealerPage } from '../../ui/page/dealerPage';
import { hearPage, type PageMessages, taking } from '../../ui/page/messages';
import { PageScreen } from '../../ui/page/PageScreen';
import type { PageHandle } from '../../ui/page/PageView';
import { sessionHeaders } from '../../ui/page/sessionHeaders';
import { WebviewHeader } from '../../ui/page/WebviewHeader';
import { useTheme } from '../../ui/theme';
import { type AddressWishes, openAddressPicker } from '../address/MapUserLocation';
import { ChatButton } from '../chat/ChatButton';
import { answerFor, type Header, header, isAddress } from './messages';

const CHAT = 300;

/**
 * Counted outside the component, so no two visits share a key, even after the screen was closed.
 * New `params` give a new key, and that makes React mount the page afresh.
 */
let visits = 0;
const nextVisit = () => {
  visits += 1;
  return visits;
};

/** Hears each time that the user comes back to the application. */
function useComeBack(onBack: () => void): void {
  const latest = useRef(onBack);
  // Renewed at each render, so the one subscription calls the latest callback without subscribing
  // again.
  latest.current = onBack;
  useEffect(() => {
    let before = AppState.currentState;
    const subscription = AppState.addEventListener('change', (state) => {
      // From 'active' to 'background' and back calls once, on the last step; going from 'inactive'
      // to 'background' doesn't call.
      if (before !== 'active' && state === 'active') latest.current();
      before = state;
    });
    return () => subscription.remove();
  }, []);
}

/** The phone's answer in the site's words: "true" when it was allowed before. */
async function askForMicrophone(): Promise<string> {
  // A permission given just now comes back as "granted" and not as "true", so the site can tell
  // the two apart.
  if (await checkRecordAudioPermission()) return 'true';
  const answer = await customPermissionAndroid('android.permission.RECORD_AUDIO');
  if (answer !== 'granted') showToast(getLabel('MIC_PERM_DENIED'), true);
  return answer;
}

/** The dealers' part of the site, where a service is booked. */
export function DealerConnect() {
  const params = useParams<'DealerConnect'>();
  const { goBack } = useNavigation();
  const { themeName } = useTheme();
  const page = useRef<PageHandle>(null);
  const [head, setHead] = useState<Header>({});
  // A half-filled page stays as it is when the theme changes; whoever opens it anew begins anew.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const visit = useMemo(
    () => ({
      key: nextVisit(),
      uri: dealerPage(params.serviceBooking ? '/new-booking' : '', { themeName }),
    }),
    [params],
  );
  // For answers that someone waits for: if the page is gone, the user is told. The calls that
  // nobody asked for check `page.current` themselves and stay quiet.
  const post = (action: string, data?: unknown) => {
    if (page.current) page.current.post(JSON.stringify({ action, data }));
    else showToast(getLabel('SOMETHING_WRONG'), true);
  };
  useComeBack(() => page.current && post('appInBackground'));
  useEffect(() => {
    // The site reads the theme from `message`, not from `data`, so this can't go through `post`.
    page.current?.post(JSON.stringify({ action: 'toggleTheme', message: themeName }));
  }, [themeName]);

  const stepBack = (): boolean => {
    CL.logCustom(CL.analyticsEvents.button_click.webViewHeaderBackPress_DealerConnect);
    // True when the page went back within itself; false, also without a page, leaves the step to
    // the caller.
    return page.current?.stepBack() ?? false;
  };
  useBackKey(stepBack);

  const pickAddress = (wishes: AddressWishes = {}) =>
    openAddressPicker({
      ...wishes,
      // The flags behind the address pass through unchanged and choose the action: none gives
      // 'saveAddress', `isEdited` 'editAddress', and `hasPlace` 'getCoordinates', whatever
      // `isEdited` is.
      getAddrDetails(...picked) {
        const { action, data } = answerFor(...picked);
        post(action, data);
      },
    });
  const messages: PageMessages = {
    getGeolocation: () =>
      post('geolocation', Realm.objectForPrimaryKey('LastSeen', currentUser()?.selVeh)?.toJSON()),
    getCurrentLocation: () => pickAddress(),
    getSuggestedAddress: taking(record({}, { address: text }), ({ address }) => {
      Keyboard.dismiss();
      pickAddress({ getLocationBy: address });
    }),
    getEditedAddress: taking(isAddress, (data) => pickAddress({ editAddress: true, data })),
    addCoordinates: taking(isAddress, (data) =>
      pickAddress({ editAddress: true, getCoordinates: true, data }),
    ),
    setHeader: taking(header, setHead),
    // Answers also after a refusal, with the phone's word for it.
    getMicrophone: async () => post('gotMicrophone', await askForMicrophone()),
  };
  const { left, title, right } = head;
  return (
    <View style={{ flex: 1 }}>
      <WebviewHeader
        left={left}
        title={title}
        handleBackPress={() => {
          // Leaves the screen once the page has no step of its own to go back.
          if (!stepBack()) goBack();
        }}
      >
        {right?.code === CHAT && <ChatButton dealerName={right.dealerName} />}
      </WebviewHeader>
      <PageScreen
        key={visit.key}
        ref={page}
        uri={visit.uri}
        headers={sessionHeaders()}
        listensAtWindow
        onMessage={(said) => hearPage(said, messages)}
      />
    </View>
  );
}
