import { alertDialog } from '../../base/services';
import { getLabel } from '../../store';

/** What somebody has to know about the own call for help, wherever they are; its text follows. */
const TEXTS = {
  EMER_FEAT_OFF: 'ON_EMR_FEAT',
  EMER_NOT_CALLED: 'EMER_NOT_CALLED_TEXT',
  EMER_MAY_BE_CALLED: 'EMER_MAY_BE_CALLED_TEXT',
  EMER_ALERT_CANCEL_REQ: 'EMER_CAN_TEXT',
} as const;

export const tell = (title: keyof typeof TEXTS): void =>
  alertDialog({ title: getLabel(title), body: { text: getLabel(TEXTS[title]) } });
