/** Why an operation on a board has failed, where the phone itself gives no reason. */
export const BOARD_ERRORS = {
  /** The board does not accept the phone's answer to its challenge. */
  refused: 'Auth failed',
  /** It answered something else than was asked. */
  unfit: 'Invalid message',
  silent: 'No answer',
  noAddress: 'This device has no Bluetooth',
  notAllowed: 'Bluetooth is not allowed',
  calibrating: 'Calibration in progress already',
  calibrated: 'Device already calibrated, remove calibration first',
  moving: 'Unable to calibrate because the vehicle is moving',
  noPoint: 'ERROR_LABEL',
} as const;

const FINAL: readonly unknown[] = [
  BOARD_ERRORS.refused,
  BOARD_ERRORS.unfit,
  BOARD_ERRORS.notAllowed,
  BOARD_ERRORS.noAddress,
];

/** Whether another attempt at the link would end the same way. */
export const isFinal = (error: unknown): boolean => FINAL.includes(error);
