import {
  anything,
  flag,
  isRecord,
  list,
  map,
  maybe,
  number,
  numberIn,
  record,
  text,
} from '../../base/shapes';
import { ping } from '../../host';
import { type Action, signal, toBus } from './toBus';

const anyRecord = record({});
const records = list(anyRecord);
const syncRecord = record({}, { msync: number, dontFetch: flag });
const vehicleSpan = record({ vid: number, fromTs: number, toTs: number });
const command = toBus('BT_COMMAND', record({ did: number }, { cmd: text, char: text }));
const dealerMessages = toBus(
  'DEALER_CUSTOMER_NEW_MSG',
  record({}, { conversation: anyRecord, message: records, msg_atchmnt_url: text }),
);
const delivery = toBus(
  'DEALER_CUSTOMER_RCV_DELID',
  record({}, { delIdDealer: number, unreadCountDealer: number, unreadCountUser: number }),
);

const terminated = toBus('TERMINATE_EMERGENCY', maybe(number));

const changedDays = toBus(
  'UPDATE_DAILY_RIDE_SERVER',
  record({}, { vid: number, from: number, to: number }),
);

const staticData = record(
  {},
  {
    userDetails: records,
    userSett: records,
    insurance: records,
    eCont: records,
    sharedWithMe: anyRecord,
    bikes: records,
    triggersData: records,
    fuellogs: records,
    mileages: records,
    glSubs: records,
    glWarranties: records,
    sharing: anyRecord,
    msync: syncRecord,
    pairedDevices: records,
    devReview: anyRecord,
    documents: records,
    bills: records,
    staticLinks: anyRecord,
    accInsurance: records,
  },
);

const dynamicData = record(
  {},
  {
    lastSeen: list(ping),
    lastPing: list(ping),
    wirelessLastSeen: list(ping),
    isrMap: anyRecord,
    msyncTS: syncRecord,
    dealerCities: anyRecord,
    syncIssueTs: number,
    syncStatsData: map(number),
  },
);

const endSession = toBus('KICK', maybe(record({}, { uuid: text })));
/** A session that is over ends on the phone, too, however the server puts it. */
export const kick: Action = (data) => endSession(data) || endSession(undefined);

/** What the server says over the main connection, by the name of the action. */
export const serverActions: Readonly<Record<string, Action>> = {
  kick,
  msync: toBus('SYNC_TS', syncRecord),
  sData: toBus('STATIC_DATA', maybe(staticData)),
  dynamicData: toBus('DYNAMIC_DATA', dynamicData),
  reqRlmDta: toBus('ON_REQ_REALM_DATA', record({ key: text })),
  ver_upd: toBus(
    'APP_VERSION',
    record({ version: number }, { stat_code: number, status: text, url: text, message: text }),
  ),
  svr_err: toBus('SHOW_SERVER_ERR', record({ show: flag }, { key: text, text })),
  emv_done: toBus('EML_VERIFIED', anything),
  webtknstatus: toBus('WEB_TKN_STATUS', anything),
  notif: toBus('NEW_NOTIF', anything),
  newnotif: toBus('NEW_NOTIF_ARR', anything),
  getOrders: toBus('GET_TARVO_ORDER', record({}, { status: text, vehId: number })),

  rtEvent: toBus('RT_RIDE_DETAILS', ping),
  bikes: toBus('BIKES_WS', records),
  devices: toBus('DEVICES_WS', anything),
  unmap: toBus('UN_MAP', record({ devId: number })),
  insertNoVehicle: toBus('NO_VEH_INSERT_RES', anyRecord),
  insertPublicVehicle: toBus('PUBLIC_VEH_INSERT_RES', anyRecord),
  fuelTankCapacity: toBus('FUEL_TANK_CAPACITY', anything),
  reFetchStats: toBus('RE_FETCH_STATS_SERVER', list(vehicleSpan)),

  rls: toBus('RELAY_STATE', record({ did: number }, { rls: number, rlp: flag, rlc: number })),
  relay_done: toBus('RELAY_DONE', anything),
  relay_err: toBus('RELAY_ERROR', text),
  ignprAck: toBus('IGNPR_ACK', anything),
  btreq: command,
  btcmd: command,
  reqRS: toBus('REQUEST_RS', record({ did: number })),
  stopRS: toBus('STOP_RS', anything),
  subtoDevCmd: toBus('OTA_COMMAND_SUBSCRIBE', anything),
  unsubtoDevCmd: toBus('OTA_COMMAND_UNSUBSCRIBE', anything),
  sendDevCmd: toBus('OTA_COMMAND_STATUS', record({ status: number })),

  fetchTimelineEvt: toBus('FETCH_TIMELINE_SERVER', anything),
  updateDailyRide: (span) => changedDays(span ?? {}),
  rideNotFound: signal('RIDE_NOT_FOUND'),
  rideProcessed: toBus('RIDE_PROCESSED', record({ stats: anything })),
  rideShareON: toBus('RIDE_SHARE_ON', record({ tkn: text, vid: number })),
  rideShareOFF: toBus('RIDE_SHARE_OFF', record({ vid: number }, { tkns: list(text) })),
  rideShareError: toBus('RIDE_SHARE_ERROR', record({}, { err: text })),
  tlStartSharing: toBus('TIMELINE_SHARING_STARTED_WS', record({ tkn: text, vid: number })),
  tlStopSharing: toBus('TIMELINE_SHARING_STOPPED_WS', record({ tkn: text, vid: number })),
  liveViewCount: toBus('LIVE_VIEW_COUNT', maybe(map(number))),

  emergencyResponders: toBus('EMERGENCY_RESPONDERS', maybe(records)),
  terminateEmergency: (victimId) => terminated(numberIn(victimId) ?? victimId),
  emergencyVictim: toBus(
    'EMERGENCY_VICTIM',
    record({ uid: number }, { nm: text, cmob: text, coord: list(number) }),
  ),

  sendMsgResp: dealerMessages,
  receiveMessage: dealerMessages,
  getMessagesResp: (batch) =>
    dealerMessages(isRecord(batch) ? { ...batch, isFetched: true } : batch),
  updateDeliveryIdResp: delivery,
  receiveDeliveryId: delivery,
};
