import { Platform } from 'react-native';
import { EVENT_TYPES } from '../base/bus';
import { EE } from '../base/services';
import { setBeforeRestart } from '../host/restart/restart';
import { Realm, type StoreError, type StoreFault } from '../store';
import { getLabel, init as initLabels } from '../store/labels';
import { openSharedFile, openStore } from '../store/open';

/** Only browsers have private windows. */
const isOnPhone = Platform.OS !== 'web';

export const explainFault = (fault: StoreFault): string =>
  isOnPhone && fault === 'unavailable'
    ? getLabel('PHONE_UNAVAILABLE')
    : getLabel(`STORE_${fault.toUpperCase() as Uppercase<StoreFault>}`);

const BAR = 'store';

/** For the bus and the bar that shows the failure, in ms. */
const PATIENCE = 1000;

/** What the user does from now on may be lost, so they are told until they have read it. */
function tellFailure(failure: StoreError): void {
  if (!EE) {
    setTimeout(() => tellFailure(failure), PATIENCE);
    return;
  }
  const { fault } = failure;
  EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, {
    show: true,
    key: BAR,
    backgroundColorKey: 'ErrorPrimary',
    title: { text: explainFault(fault), colorKey: 'ConstantWhite' },
    button: {
      text: getLabel('OK_BUTTON'),
      titleColorKey: 'ConstantWhite',
      onPress: () => EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, { show: false, key: BAR }),
    },
  });
}

/** Opens the data, hands it to all who read it, and chooses the language. */
export async function startStore(): Promise<void> {
  const [database, shared] = await Promise.all([openStore(tellFailure), openSharedFile()]);
  Realm.startInstance(database);
  setBeforeRestart(async () => {
    await Promise.all([database.saved(), shared.saved()]);
  });
  initLabels();
}

export const isSignedIn = (): boolean => !!Realm.objects('User').at(0)?.isCurr;
