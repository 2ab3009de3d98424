/*
 * Shows a guide from the site and acts on the JSON messages that its page sends. The page first
 * names a video, whose id waits in a ref, and then asks for it to be played; the player opens as a
 * modal over the page, and the seconds watched are posted back. When the page or the user wants to
 * go on, `goOn` picks the next route from the parameters or from the tracker being fitted.
 */
import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { CL, MC } from '../base/services';
import { text } from '../base/shapes';
import { GetUrl } from '../host/address';
import { AppConfig } from '../host/config';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { currentUser, selectedVehicle } from '../store/selected';
import { wayOf } from '../store/trackers';
import { useNavigation, useParams } from '../ui/navigation';
import { hearPage, type PageMessages, taking } from '../ui/page/messages';
import { PageScreen } from '../ui/page/PageScreen';
import type { PageHandle } from '../ui/page/PageView';
import { sessionHeaders } from '../ui/page/sessionHeaders';
import { isVideoId, YTPlayer, type YTPlayerProps } from '../ui/video';
import { selectedFitting } from './steps/fitting';
import { useGoneTracker } from './steps/useGoneTracker';
import { useSimFirst } from './steps/useStep';

const { IAI_GUIDELINES_VID_WATCHED, VOICE_MONITOR_WATCHED } = REALM_KEY_VALUE_KEYS;

/**
 * The modal is opened and closed by this one key, so the two have to agree.
 */
const VIDEO = 'LANDSCAPE_VID_MODAL';
/**
 * The key comes with the route's parameters. One that is missing or that names no known event is
 * passed over without a sound.
 */
function log(key: string | undefined, params?: Record<string, string>): void {
  const events: Readonly<Record<string, string>> = CL.analyticsEvents.button_click;
  const event = key && events[key];
  if (event) CL.logCustom(event, params);
}

/** The guide's video along the longer side of the screen. */
function SidewaysVideo(video: Omit<YTPlayerProps, 'landscape'>) {
  // A window of 390 by 844 gives a video of 828 by 330, and turning the phone changes nothing,
  // since the longer side is taken as the width.
  const { width, height } = useWindowDimensions();
  return (
    <YTPlayer
      {...video}
      landscape
      videoWidth={Math.max(width, height) - 16}
      videoHeight={Math.min(width, height) - 60}
    />
  );
}

/** A guide to an installation or a feature: a page of the site, which has its video played here. */
export function InAppVideo() {
  const { webViewType, startFBKey, stopFBKey, continueNavigation, voiceMonitor, go_back } =
    useParams<'InAppVideo'>();
  const { goBack, navigate, replace } = useNavigation();
  // Worked out once, so that a later render can't give the page another address and load it anew.
  const [uri] = useState(() =>
    GetUrl(
      AppConfig.siteUrl,
      `/InstallationVideo?uid=${currentUser()?.idx}&type=${webViewType}&source=app`,
    ),
  );
  const page = useRef<PageHandle>(null);
  // A ref is enough, as nothing drawn depends on the id; `play` reads the latest one when it is
  // asked.
  const videoId = useRef<string>(undefined);

  useSimFirst('InAppVideo');
  // Whoever only looks something up goes back to where that was.
  useGoneTracker(!go_back);
  // The modal is no child of this screen, so it has to be closed when the screen goes.
  useEffect(() => () => MC.close(VIDEO), []);

  const tellWatched = (seconds: number) =>
    page.current?.post(JSON.stringify({ action: 'video-closed', data: Math.round(seconds) }));

  const play = () => {
    if (!videoId.current) return;
    log(startFBKey);
    // Each playing has its own position, which starts at 0 and stays there until the player
    // reports one through `cleanUp`.
    let last = 0;
    MC.open({
      key: VIDEO,
      style: { padding: 0 },
      content: (
        <SidewaysVideo
          videoId={videoId.current}
          onClose={tellWatched}
          cleanUp={(position) => {
            last = position;
          }}
          setInactive={() => MC.close(VIDEO)}
        />
      ),
      // A closing asked for from outside the player brings no position, so the last one reported
      // is told instead.
      onRequestClose() {
        log(stopFBKey, { elapledDuration: String(Math.round(last)) });
        tellWatched(last);
      },
    });
    // The guide counts as watched as soon as the video opens, however little of it is seen.
    const vehicle = currentUser()?.selVeh;
    if (vehicle) Realm.setKeyValue(IAI_GUIDELINES_VID_WATCHED(vehicle), true);
  };

  const goOn = () => {
    // Who has only looked something up goes on where that was.
    if (go_back && !continueNavigation) return goBack();
    const vehicle = selectedVehicle();
    // A route named by the opener wins over the first step of the tracker's way; the plain
    // installation serves when neither is known.
    const route = wayOf(selectedFitting())?.first ?? 'DeviceInstallation';
    const next = continueNavigation ?? { route, method: 'navigate' };
    if (voiceMonitor && vehicle) Realm.setKeyValue(VOICE_MONITOR_WATCHED(vehicle.idx), true);
    // With `navigate` the guide stays beneath the next page and can be returned to; with `replace`
    // it is gone.
    const lead = next.method === 'navigate' ? navigate : replace;
    // Whoever has opened the guide has named a page together with its parameters.
    lead(next.route as 'WebWindow', next.params as never);
  };

  const messages: PageMessages = {
    'video-id': taking(text, (content) => {
      // An id that is refused, or text that can't be parsed, leaves the one named before in place.
      const { videoId: id } = JSON.parse(content);
      if (isVideoId(id)) videoId.current = id;
    }),
    'play-installation-video': play,
    'continue-installation': goOn,
    'go-back': () => go_back && goBack(),
  };
  return (
    <PageScreen
      ref={page}
      uri={uri}
      headers={sessionHeaders()}
      listensAtWindow
      isInset
      onBack={goBack}
      onSkip={goOn}
      onMessage={(said) => hearPage(said, messages)}
    />
  );
}
