/** The pages of the wizard. */
export const NB_SCREENS = {
  initScreen: 1,
  engineOnStep: 2,
  connectBtStep: 3,
  turnOnTetherStep: 4,
  availableDevicesStep: 5,
  connectedStep: 6,
  unpairScreen: 7,
} as const;
export type Screen = (typeof NB_SCREENS)[keyof typeof NB_SCREENS];

/** Which step a page is; the others are none. */
export const NB_SCREEN_STEPS: Partial<Record<Screen, number>> = {
  [NB_SCREENS.engineOnStep]: 1,
  [NB_SCREENS.connectBtStep]: 2,
  [NB_SCREENS.turnOnTetherStep]: 3,
  [NB_SCREENS.availableDevicesStep]: 4,
  [NB_SCREENS.unpairScreen]: 3,
};

/** How many steps there are to a pairing, and to its end. */
export const NB_TOTAL_STEPS = { setup: 4, unpair: 3 } as const;
