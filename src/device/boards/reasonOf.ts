import { getLabel, type LabelKey } from '../../store';
import { BOARD_ERRORS } from './errors';
import type { BoardError } from './types';

const LABELS = new Map<unknown, LabelKey>([
  [BOARD_ERRORS.refused, 'BOARD_REFUSED'],
  [BOARD_ERRORS.unfit, 'BOARD_UNFIT'],
  [BOARD_ERRORS.silent, 'BOARD_SILENT'],
  [BOARD_ERRORS.noAddress, 'BOARD_NO_ADDRESS'],
  [BOARD_ERRORS.notAllowed, 'BOARD_NOT_ALLOWED'],
  [BOARD_ERRORS.calibrating, 'BOARD_CALIBRATING'],
  [BOARD_ERRORS.calibrated, 'BOARD_CALIBRATED'],
  [BOARD_ERRORS.moving, 'BOARD_MOVING'],
]);

/** Why an operation on a board has failed, for the user; what is said of a broken link is nothing for them. */
export const reasonOf = (error: BoardError): string =>
  getLabel(LABELS.get(error) ?? 'SOMETHING_WRONG');
