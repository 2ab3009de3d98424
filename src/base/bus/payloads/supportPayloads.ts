import type { ServerRecord } from './records';

type Notification = ServerRecord & { vid?: number; t?: number };

interface DealerMessages {
  conversation?: ServerRecord;
  message?: ServerRecord[];
  /** Where received files are kept. */
  msg_atchmnt_url?: string;
  /** Answers the question for all that is new. */
  isFetched?: boolean;
}

interface DeliveryRecord {
  delIdDealer?: number;
  unreadCountDealer?: number;
  unreadCountUser?: number;
}

/** Notifications, dealer chat, reviews, offers, orders and documents. */
export interface SupportPayloads {
  NEW_NOTIF: [notification: unknown];
  NEW_NOTIF_ARR: [notifications: unknown];
  NEW_NOTIF_SHOW: [notification: Notification];
  /** JSON of a list of notifications. */
  NEW_UNREAD_NOTIFS: [notifications: string];
  UPDATED_NOTIF: [];
  RR_NOTIF_TAP: [notification: Notification];
  MC_NOTIF_TAP: [];
  RECYCLER_NOTIF_COUNT: [rows: { count: number }];
  NOTIF_FILTER_TAP: [];
  CLEAR_PRESS_NOTIF_FILTER: [];
  UPDATE_NOTIF_FILTER_ICON: [];
  /** `ts` in epoch seconds, `t` the kind. */
  DRIVING_EVENTS_TODAY: [
    events: readonly { vid: number; ts: number; lat: number; lng: number; t: number }[],
  ];
  WEB_TKN_STATUS: [status: unknown];
  WEB_TKN_UPDATED: [];

  DEALER_CONNECT: [];
  MAP_DEALER: [];
  DEALER_CUSTOMER_NEW_MSG: [batch: DealerMessages];
  DEALER_CUSTOMER_NEW_MSG_UI: [news: { msgs?: ServerRecord[]; isFetchedFrmGetMsgs: boolean }];
  DEALER_CUSTOMER_RCV_DELID: [delivery: DeliveryRecord];
  DEALER_CUSTOMER_UPDT_DEL_ID: [];
  DEALER_CUSTOMER_REFRESH_UI: [];
  UPDATE_DLR_MSG_CNT: [];
  NEW_SERVICE_REMINDER: [details: unknown];

  PENDING_ISSUE_RESOLVED: [issue: number];
  /** What the user has asked support was fetched, or changed here. */
  USER_ISSUES_CHANGED: [];
  SHOW_AUTO_APP_REVIEW_POPUP: [];
  SHOW_AUTO_DEV_REVIEW_POPUP: [];

  DEMO_RESOURCES_FETCHED: [];
  OPEN_PURCHASE_POPUP: [];
  GET_TARVO_ORDER: [order: ServerRecord & { status?: string; vehId?: number }];
  // The next offer waits until this one has closed, or for another start when the user has taken it.
  SHOW_APP_POPUP: [
    popup: ServerRecord,
    imagesAddress: string,
    onClosed: (isTaken?: boolean) => void,
  ];
  SHOW_WARRANTY_OFFER: [
    offer: ServerRecord & { did: number },
    onClosed: (isTaken?: boolean) => void,
  ];
  FETCH_WARRANTY_OFFER: [
    staticData: unknown,
    vehicle: { readonly did: number | null },
    cb: (offer: ServerRecord | null) => void,
  ];

  SHOW_DOC_REMINDER: [reminder: ServerRecord & { idx: number; type: number }];
  DOCUMENTS_UPDATED: [];
  DOCUMENTS_POPULATED: [];
  DELETED_DOCUMENT: [document: { idx: number }];
  DELETED_BILL: [bill: { idx: number }];
}
