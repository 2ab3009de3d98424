/** The steps of installing a wired tracker, as its screens number them. */
export const IAI_STEPS = {
  CONN_WIRES: 1,
  MOUNT_DEV: 2,
  BT_CONNECT: 3,
  ENG_CALIB: 4,
  ANG_CALIB: 5,
} as const;

/** The same steps as the phone and the server store them. */
export const IAI_OLD_STEPS = {
  CONN_WIRES: 2,
  MOUNT_DEV: 3,
  BT_CONNECT: 4,
  ENG_CALIB: 5,
  ANG_CALIB: 6,
} as const;

/** The stored steps of a SIM or wireless tracker; from the last one on it is installed. */
export const IAI_NIMBO_WISP_STEPS = { ACTIVATION: 1, MECHANIC: 2 } as const;
export const LAST_NIMBO_WISP_IAI_STEP = IAI_NIMBO_WISP_STEPS.MECHANIC;

/** The `type` of a page with a guide video. */
export const WEB_VIEW_TYPE = {
  IN_APP_INSTALLATION: 1,
  VOICE_MONITORING: 2,
  WIRELESS_INSTALLATION: 3,
  NIMBO_2WHEELER_INSTALLATION: 4,
  NIMBO_OTHER_INSTALLATION: 5,
  SELF_MECH_DIFF: 6,
  BRASK_FOUR_WIRE_INSTALLATION: 7,
} as const;
