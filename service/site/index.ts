import type { Feature } from '../kit/feature';
import { openOperation } from '../kit/operation';
import { booking } from './booking';
import { dealerPages } from './dealers';
import { guide } from './guide';
import { player } from './player';
import { renewals } from './renewals';
import { PLAIN_PAGES } from './windows';

/** The pages of the web site that the application shows in windows of its own. */
export const site: Feature = {
  operations: [
    ...[...PLAIN_PAGES].map(([path, page]) =>
      openOperation({
        method: 'GET',
        path,
        answer: ({ reply }) => reply.type('text/html; charset=utf-8').send(page),
      }),
    ),
    ...renewals,
    ...booking,
    ...player,
    ...dealerPages,
    guide,
  ],
};
