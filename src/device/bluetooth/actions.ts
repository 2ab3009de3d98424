/** What the phone tells about its Bluetooth in general. */
export const BT_ACTIONS = {
  BT_ALLOWED: 'btAllowed',
  BT_DENIED: 'btDenied',
  BT_OPENED: 'btOpened',
  BT_CLOSED: 'btClosed',
  /** The permission for devices nearby is missing. */
  NEARBY_PERM_DENIED: 'nearbyDenied',
  LOCATION_PERM_DENIED: 'locDenied',
  DISCOVERED_DEVICE: 'btDiscovered',
  BT_LOG: 'btLog',
  BOND_NONE: 'btBondNone',
  BOND_BONDED: 'btBondBonded',
} as const;
