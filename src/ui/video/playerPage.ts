import { settings } from '../../base/settings';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
import { settledAddress } from '../../platform';

/** What of a video is played; times in seconds. */
export interface Clip {
  videoId: string;
  startTime?: number;
  endTime?: number;
}

/** Anything else would be no video, but something to do with the player's page. */
export const isVideoId = (id: unknown): id is string =>
  typeof id === 'string' && /^[\w-]+$/.test(id);

const second = (time: number | undefined) => (time === undefined ? undefined : Math.round(time));

/**
 * Holds the player of the videos' host. It says `state`, `time` and `failed`, and hears `play`,
 * `pause` and `seek`.
 */
const page = ({ videoId, startTime, endTime }: Clip) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<meta name="referrer" content="strict-origin-when-cross-origin">
<style>html, body { height: 100%; margin: 0; overflow: hidden; background: #000 }</style>
<div id="player"></div>
<script>
  const phone = window.ReactNativeWebView;
  const say = (action, data) => {
    const text = JSON.stringify({ action, data });
    if (phone) phone.postMessage(text);
    else parent.postMessage(text, window.origin);
  };
  const STATES = { '-1': 'unstarted', 0: 'ended', 1: 'playing', 2: 'paused' };
  let player;
  const tell = () =>
    say('time', { position: player.getCurrentTime() || 0, duration: player.getDuration() || 0 });
  const does = {
    play: () => player.playVideo(),
    pause: () => player.pauseVideo(),
    seek: (seconds) => player.seekTo(seconds, true),
  };
  const fail = () => say('failed');
  function onYouTubeIframeAPIReady() {
    player = new YT.Player('player', {
      width: '100%',
      height: '100%',
      videoId: '${videoId}',
      playerVars: {
        autoplay: 1, controls: 0, disablekb: 1, fs: 0, playsinline: 1, rel: 0,
        start: ${second(startTime)}, end: ${second(endTime)}, origin: window.origin,
      },
      events: {
        onReady() {
          addEventListener('message', ({ source, data }) => {
            if (source && source !== parent) return;
            const { action, message } = JSON.parse(data);
            if (does[action]) does[action](message);
          });
          setInterval(tell, 250);
          player.playVideo();
        },
        onStateChange({ data }) { if (STATES[data]) { tell(); say('state', STATES[data]) } },
        onError: fail,
      },
    });
  }
</script>
<script src="${settings.videoScript}" onerror="fail()"></script>`;

/** The page that plays a clip: the service's own where the settings name one, else that of the host. */
export function playerPage(clip: Clip): { uri: string; html?: string } {
  const { videoPlayer } = settings;
  // The host plays only on pages that say whose they are.
  if (!videoPlayer) return { uri: GetUrl(AppConfig.siteUrl, '/'), html: page(clip) };
  const times = Object.entries({ start: second(clip.startTime), end: second(clip.endTime) })
    .filter(([, time]) => time !== undefined)
    .map(([name, time]) => `&${name}=${time}`);
  return { uri: `${settledAddress(videoPlayer)}?v=${clip.videoId}${times.join('')}` };
}
