import type { Feature } from '../kit/feature';
import { text } from '../kit/fields';
import { operation } from '../kit/operation';
import { NO_SESSION, SESSION_COOKIE } from '../sessions';

export const users: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: '/crm/users/isloggedin',
      answer: () => true,
    }),
    operation({
      method: 'POST',
      path: '/crm/users/logout',
      body: { uuid: text },
      answer({ world, account, request, reply }) {
        world.sessions.end(request.cookies[SESSION_COOKIE] ?? '');
        for (const { cookie, socket } of account.phones) {
          if (!world.sessions.accountOf(cookie)) socket.close(NO_SESSION);
        }
        reply.clearCookie(SESSION_COOKIE, { path: '/' });
        return 'You are signed out.';
      },
    }),
  ],
};
