/*
 * Passes failures, events, screens and facts about the user on to Firebase. Events and screens are
 * first offered to Debug, which may show them to staff. The facts about the vehicle and the
 * account are read from the store at the moment of the call, so they have to be set again after a
 * change. The class holds no state but the table of event names.
 */
import { Firebase } from '../host';
import { crashlyticsDisabled, DEBUG_PARAMETERS } from '../store/constants';
import { currentUser } from '../store/selected';
import { isError, isString } from '../texts/validation';
import { analyticsEvents } from './analyticsEvents';
import { crashReport } from './crashReport';
import { Debug } from './Debug';
import { USER_PROPERTIES, userProperties } from './userProperties';
import { NO_VEHICLE, vehicleParameters } from './vehicleParameters';

type Details = Record<string, unknown>;

/** The way to crash reports and analytics. */
export class Fabric {
  /**
   * Lets callers that hold only the service reach the event names, as the wireless step does
   * through CL.
   */
  readonly analyticsEvents = analyticsEvents;

  /** The signed-in user. */
  get userInRealm() {
    return currentUser();
  }

  /** `context` says where it went wrong. */
  logException(context: string, error?: unknown): void {
    // Written first, so the context is in the log even when the error is missing or is no Error.
    this.writeLine(context, error);
    if (!error) return;
    if (!isError(error)) {
      console.warn(
        'firebase.recordException(*) expects an instance of Error. Non Errors will be ignored.',
      );
      return;
    }
    // Reading the stack is left for later, so that whoever reports a failure does not wait.
    Promise.resolve(error)
      .then(crashReport)
      .then((report) => Firebase.recordException(report))
      .catch(() => {});
  }

  logCrashMessage(message: string): void {
    this.writeLine(message);
  }

  private writeLine(context: string, error?: unknown): void {
    if (crashlyticsDisabled) throw `${context}err:${error}`;
    if (!isString(context)) {
      throw new Error('firebase.log(*): The supplied msg must be a string value.');
    }
    Firebase.log(context);
  }

  logCustom(eventName: string, parameters?: Details): void {
    // The spread gives Firebase an object of its own, and an empty one where no parameters came.
    this.logCustomWithoutSession(eventName, { ...parameters });
  }

  logCustomWithoutSession(eventName: string, params?: Details): void {
    // Events may be logged before Debug has an instance; they are then sent without being shown.
    Debug.instance?.processDebugValue(DEBUG_PARAMETERS.ANALYTICS.id, { eventName, params });
    Firebase.logEvent(eventName, params);
  }

  setCurrentScreen(name: string): void {
    // A screen has no event name of its own, so staff see it as 'screen_view' with the screen as
    // its path.
    Debug.instance?.processDebugValue(DEBUG_PARAMETERS.ANALYTICS.id, {
      eventName: 'screen_view',
      params: { path: name },
    });
    Firebase.setCurrentScreen(name, {});
  }

  logLogin(method: string, success: boolean, details: Details): void {
    Firebase.logLogin(method, success, details);
  }

  logSignUp(_method: string, _success: boolean, details: Details): void {
    Firebase.logSignup(details);
  }

  logCheckout(checkout: Details, item: Details): void {
    Firebase.logCheckout(checkout, item);
  }

  /** Tells analytics who uses the application from now on. */
  init(_userName: string, userId: string): void {
    // The properties are cleared only when nobody is signed in. For a signed-in user they stay as
    // they are until setDefaultUserProperties is called.
    if (!this.userInRealm) this.clearDefaultUserProperties();
    this.setUserId(userId);
    this.setDefaultEventParameters();
  }

  setUserId(id: string | number | null): void {
    // Numbers become text, but null is kept, as it stands for nobody.
    Firebase.setUserId(id === null ? null : String(id));
  }

  /** Describes the selected vehicle with every event to come. */
  setDefaultEventParameters(): void {
    // Sent first, so that the plan, warranty and hardware of a former vehicle do not stay on later
    // events when none is selected.
    Firebase.setDefaultParameters(NO_VEHICLE);
    const parameters = vehicleParameters();
    if (parameters) Firebase.setDefaultParameters(parameters);
  }

  setDefaultUserProperties(): void {
    Firebase.setUserProperties(userProperties());
  }

  clearDefaultUserProperties(): void {
    // Goes through the same list that names the properties when they are set; null removes a
    // property.
    for (const name of USER_PROPERTIES) Firebase.setUserProperty(name, null);
  }
}
