/** The link to a tracker: relay, Bluetooth, and commands that the server relays. */
export interface DevicePayloads {
  RELAY_STATE: [relay: { did: number; rls?: number; rlp?: boolean; rlc?: number }];
  RELAY_DONE: [result: unknown];
  RELAY_ERROR: [message: string];
  IGNPR_ACK: [result: unknown];
  /** `char` names the channel of the connection that the command is for, when it isn't the usual one. */
  BT_COMMAND: [command: { did: number; cmd?: string; char?: string }];
  BT_RELAY_STATUS: [isLocked: boolean];
  BT_MESSAGE: [message: { action: string; data?: unknown }];
  BT_STATUS: [isOn: boolean];
  BT_PERM_STATUS: [isGranted: boolean];
  BT_DEVICE_BONDING: [device: { address: string; allowed: boolean }];
  BT_CONNECTION_LOST: [];

  REQUEST_RS: [device: { did: number }];
  STOP_RS: [reason: unknown];
  DENY_RS: [];

  OTA_COMMAND_SUBSCRIBE: [result: unknown];
  OTA_COMMAND_UNSUBSCRIBE: [result: unknown];
  OTA_COMMAND_STATUS: [answer: { status: number }];
  OTA_COMMAND_RESPONSE: [output: string];
}
