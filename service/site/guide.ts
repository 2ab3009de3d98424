import { digits } from '../kit/fields';
import { openOperation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { CLIPS, guideOf } from './clips';
import { button, layout, scripted, written } from './layout';

const guidePage = (videoId: string, title: string) =>
  layout({
    title,
    body: `
      <p>Watch this first: it shows in half a minute what comes next.</p>
      <img src="/videos/${written(videoId)}/hqdefault.jpg" alt="">
      <div class="ways">
        ${button('Watch the video', { action: 'play-installation-video' }, 'main')}
        ${button('Continue', { action: 'continue-installation' })}
        ${button('Back', { action: 'go-back' })}
      </div>
      <p id="watched" role="status"></p>`,
    script: `
      say({ action: 'video-id', data: ${scripted(JSON.stringify({ videoId }))} });
      addEventListener('message', ({ data }) => {
        const { action, data: seconds } = JSON.parse(data);
        if (action === 'video-closed') find('watched').textContent = 'You have watched ' + seconds + ' seconds.';
      });`,
  });

/** The guides to installations and features, each around its video. */
export const guide = openOperation({
  method: 'GET',
  path: '/InstallationVideo',
  query: { type: digits },
  answer({ query, reply }) {
    const videoId = guideOf(query.type) ?? refuse('There is no such guide.', 404);
    const page = guidePage(videoId, CLIPS.get(videoId)?.title ?? '');
    return reply.type('text/html; charset=utf-8').send(page);
  },
});
