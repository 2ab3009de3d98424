/*
 * Shows analytics events and the arrival of a push token to staff, on the console or as a toast.
 * Fabric hands each event to processDebugValue, which checks the user, builds the message and
 * passes it to the methods that are switched on. The switches live in debugMethodPreference, which
 * init fills from Realm and updateDebugParameters changes and stores.
 */
import { Manager } from '../base/Manager';
import { CL } from '../base/services';
import { settings } from '../base/settings';
import { showToast } from '../host';
import { Realm } from '../store';
import { DEBUG_METHODS, DEBUG_PARAMETERS, REALM_KEY_VALUE_KEYS } from '../store/constants';

/** The values that staff can watch, by parameter id. */
interface DebugValues {
  analyticsEvent: { eventName: unknown; params?: Record<string, unknown> };
  fcmToken: { tkn: string };
}
type ParameterId = keyof DebugValues;
/** Which methods show which parameter; a missing flag counts as off. */
type MethodPreference = Partial<Record<string, Partial<Record<string, boolean>>>>;

/** What the analytics service accepts as the name of an event. */
const VALID_EVENT_NAME = /^[a-z][a-z0-9_]{0,39}$/i;

/**
 * The mapped type demands one formatter for each parameter id, so a new id does not compile
 * without its message.
 */
const messages: { [Id in ParameterId]: (value: DebugValues[Id]) => string } = {
  analyticsEvent({ eventName, params = {} }) {
    if (typeof eventName !== 'string') return 'Invalid Event!';
    // The number in the message is the length of the name: 'tap' gives "Event: 3: 'tap'", and a
    // name of 41 characters is marked invalid.
    const validity = VALID_EVENT_NAME.test(eventName) ? '' : 'Invalid ';
    const details = Object.keys(params).length ? ` parameters: ${JSON.stringify(params)}` : '';
    return `${validity}Event: ${eventName.length}: '${eventName}'${details}`;
  },
  // Tells only whether a token is there, because the message ends up where others may read it.
  fcmToken: ({ tkn }) => `FCM token: ${tkn ? 'received' : 'none'}`,
};

const show: Record<string, (message: string) => void> = {
  [DEBUG_METHODS.CONSOLE_LOG.id]: (message) => console.log(message),
  [DEBUG_METHODS.TOAST.id]: (message) => showToast(message),
};

/** Shows the makers' own staff what the application reports without showing it. */
export class Debug extends Manager<Debug>() {
  debugMethodPreference: MethodPreference = {};
  readonly debugParamStruc = {
    validParameterIds: Object.values(DEBUG_PARAMETERS).map(({ id }) => id),
  };

  override init(): void {
    super.init();
    const stored = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.DEBUG_PARAMETER_VALUES);
    // Rebuilt from the valid ids, so stored ids that are no longer valid drop out and each valid
    // one has an object, which updateDebugParameters relies on.
    this.debugMethodPreference = Object.fromEntries(
      this.debugParamStruc.validParameterIds.map((id) => [id, stored?.[id] ?? {}]),
    );
  }

  /**
   * Asked anew for each value, so a change of user counts at once. The address must be verified,
   * and the @ keeps out domains that merely end alike.
   */
  isDebugModeApplicable(): boolean {
    const user = CL.userInRealm;
    if (!user?.emv) return false;
    return settings.staffDomains.some((domain) => user.eml?.endsWith(`@${domain}`));
  }

  processDebugValue<Id extends ParameterId>(parameterId: Id, value: DebugValues[Id]): void {
    if (!this.isDebugModeApplicable()) return;
    const message = messages[parameterId](value);
    const methods = this.debugMethodPreference[parameterId] ?? {};
    for (const [method, isOn] of Object.entries(methods)) if (isOn) show[method]?.(message);
  }

  updateDebugParameters(parameterId: string, methodId: string, isOn: boolean): void {
    const preference = this.debugMethodPreference[parameterId];
    if (!preference) return;
    // Set before the event below is logged, so switching on the console for events already shows
    // that very event.
    preference[methodId] = isOn;
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.DEBUG_PARAMETER_VALUES, this.debugMethodPreference);
    CL.logCustom(CL.analyticsEvents.button_click.changeDebugValue);
  }
}
