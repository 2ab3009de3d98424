import { getLabel } from '../../store';
import { waitingFiles } from './attachments';
import { waitingMessages } from './conversations';
import { DealerCustomer } from './DealerCustomer';

/** What the user has written to dealers, while there is still a session. */
export const waitingForDealers = {
  settle: () => DealerCustomer.instance.settle(),
  warning() {
    const { length } = waitingMessages();
    return length ? { text: getLabel('LOGOUT_LOSES_MESSAGES', length), count: length } : undefined;
  },
};

/** The user has left, and nothing of the chat stays. */
export function forgetChats(): void {
  DealerCustomer.instance?.deinit();
  waitingFiles.forget().catch((error) => console.error('Files of the chat are left', error));
}
