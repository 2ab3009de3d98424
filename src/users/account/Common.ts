import { EVENT_TYPES, type EventType, type PayloadOf } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { EE } from '../../base/services';
import type { Row, Values } from '../../store';
import { currentUser, selectedVehicle } from '../../store/selected';

const tell =
  <Type extends EventType>(event: Type) =>
  (...payload: PayloadOf<Type>): void =>
    EE.emitEvent(event, ...payload);

/** The answer of whoever listens to the event, or null when nobody answers. */
const ask =
  <Answer, Type extends EventType>(event: Type) =>
  (...payload: PayloadOf<Type>): Answer | null => {
    let answer: unknown;
    const hear = (value: unknown) => {
      answer = value;
    };
    EE.emitEventWithCallback(event, hear, ...payload);
    return (answer as Answer | undefined) ?? null;
  };

/** What managers want of others that start after them, or that they should not know. */
export class Common extends Manager<Common>() {
  readonly vehicles = {
    /** A copy of the selected vehicle; an empty record while there is none. */
    getSelected: (): Partial<Values<'Bikes'>> => selectedVehicle()?.toJSON() ?? {},
  };

  readonly users = {
    getUserInRealm: currentUser,
    getSubsDetails: tell(EVENT_TYPES.GET_SUBS_DETAILS),
  };

  /** Whether the phone is working out the timeline. */
  readonly timelineHelper = {
    jobState: false,
    getJobState() {
      return this.jobState;
    },
    setJobState(isRunning: boolean) {
      this.jobState = isRunning;
    },
  };

  readonly devices = {
    saveInRealm: tell(EVENT_TYPES.SAVE_DEV_IN_REALM),
    saveSubscriptionData: tell(EVENT_TYPES.SAVE_SUBS_IN_REALM),
    saveWarrantyData: tell(EVENT_TYPES.SAVE_WARRANTY_IN_REALM),
  };

  readonly offlineData = {
    saveOfflineData: ask<Row<'OfflineData'>, 'sod'>(EVENT_TYPES.SAVE_OFFLINE_DATA),
    updateOfflineData: ask<Row<'OfflineData'>, 'uod'>(EVENT_TYPES.UPDATE_OFFLINE_DATA),
    deleteOfflineData: tell(EVENT_TYPES.DELETE_OFFLINE_DATA),
  };

  readonly stats = { fetchIgnOnDst: tell(EVENT_TYPES.FETCH_IGN_ON_DST) };
}
