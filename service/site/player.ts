import { digits, optional, text } from '../kit/fields';
import { openOperation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { CLIPS, scene } from './clips';

const clipOf = (id: string) => CLIPS.get(id) ?? refuse('There is no such video.', 404);

/**
 * Plays a clip for the application: it says how it goes on, four times a second, and hears `play`,
 * `pause` and `seek`.
 */
const playerPage = (id: string, start = 0, end?: number) => {
  const clip = CLIPS.get(id);
  return `<!doctype html>
<meta charset="utf-8">
<title>Video</title>
<style>html, body { height: 100%; margin: 0; background: #000 } svg { display: block; width: 100%; height: 100% }</style>
${clip ? scene(clip) : ''}
<script>{
  const say = (action, data) => {
    const text = JSON.stringify({ action, data });
    if (window.ReactNativeWebView) ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, '*');
  };
  const duration = ${clip?.seconds ?? 0};
  const end = Math.min(duration, ${end ?? 'duration'});
  let position = Math.min(end, ${start});
  let since;
  const isPlaying = () => since !== undefined;
  const now = () => isPlaying() ? Math.min(end, position + (performance.now() - since) / 1000) : position;
  const draw = () => {
    const at = now();
    document.getElementById('vehicle').setAttribute('transform', 'translate(' + (60 + 360 * at / duration) + ')');
    document.getElementById('sun').setAttribute('cy', 130 + 70 * at / duration);
  };
  const tell = () => { draw(); say('time', { position: now(), duration }) };
  const turn = (state) => { tell(); say('state', state) };
  const rest = () => { position = now(); since = undefined };
  const does = {
    play() { if (!isPlaying()) since = performance.now(); turn('playing') },
    pause() { rest(); turn('paused') },
    seek(seconds) {
      position = Math.max(0, Math.min(end, seconds));
      if (isPlaying()) since = performance.now();
      tell();
    },
  };
  const hear = ({ data }) => {
    const { action, message } = JSON.parse(data);
    does[action]?.(message);
  };
  if (duration) {
    addEventListener('message', hear);
    setInterval(() => {
      if (!isPlaying()) return;
      tell();
      if (now() < end) return;
      rest();
      turn('ended');
    }, 250);
    const move = () => { if (isPlaying()) draw(); requestAnimationFrame(move) };
    move();
    turn('unstarted');
    does.play();
  } else say('failed');
}</script>`;
};

export const player = [
  openOperation({
    method: 'GET',
    path: '/videos/player',
    query: { v: text, start: optional(digits), end: optional(digits) },
    answer: ({ query: { v, start, end }, reply }) =>
      reply.type('text/html; charset=utf-8').send(playerPage(v, start, end)),
  }),
  openOperation({
    method: 'GET',
    path: '/videos/:id/hqdefault.jpg',
    answer: ({ request, reply }) =>
      reply.type('image/svg+xml').send(scene(clipOf((request.params as { id: string }).id))),
  }),
];
