import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { digits, text } from '../kit/fields';
import { openOperation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { SIGNATURE, scriptPath, signatureOf } from '../scripts';
import type { World } from '../world';

const PLATFORMS = ['android', 'ios'] as const;

/** The newest script and the application version that it belongs to. */
const offer = ({ script }: World) =>
  script ? { jsver: script.jsver, appver: script.appver } : { jsver: 306, appver: 371 };

export const scripts: Feature = {
  operations: [
    openOperation({
      method: 'GET',
      path: '/gl/app/app/chkjsup',
      query: { os: text, app: digits, js: digits, prodId: digits },
      answer: ({ world }) => offer(world),
    }),
    openOperation({
      method: 'GET',
      path: '/mobileapp/:file',
      answer({ world: { script }, request, reply }) {
        const platform = PLATFORMS.find((os) => script && request.url === scriptPath(os, script));
        if (!script || !platform) return refuse('There is no such script.', 404);
        return reply
          .type('text/javascript; charset=utf-8')
          .header(SIGNATURE, script.signature ?? signatureOf(platform, script))
          .send(script.text);
      },
    }),
  ],
  actions: {
    chkjsup: action({
      receive: ({ world, phone }) => phone.tell('chkjsup', offer(world)),
    }),
  },
};
