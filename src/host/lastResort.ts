/** What an application needs of the host that cannot be loaded. */
import { EB } from './modules';

export { Firebase } from './modules';

export const startAnew = (): void => EB.sendMessageToNative({ action: 'reload' });
