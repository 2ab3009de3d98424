import { alertDialog, MC } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';

/** There is one truth at a time. */
const KEY = 'emergencyNews';

/** What somebody has to know about an emergency, wherever they are; its text follows. */
const DIALOGS = {
  EMER_FEAT_OFF: 'ON_EMR_FEAT',
  EMER_NOT_CALLED: 'EMER_NOT_CALLED_TEXT',
  EMER_MAY_BE_CALLED: 'EMER_MAY_BE_CALLED_TEXT',
  EMER_HELP_COMES: 'EMER_HELP_COMES_TEXT',
  EMER_ALERT_NO_RES: 'EMER_ALERT_CUS_CONT',
  EMER_ALERT_CANCEL_REQ: 'EMER_CAN_TEXT',
  EMR_ALERT_CANCEL: undefined,
} as const;

/** What goes on anyway is told in passing. */
type Remark = 'EMER_GOES_ON' | 'EMER_NOT_ENDED' | 'EMER_OUTLASTS_LOGOUT';

const isDialog = (news: keyof typeof DIALOGS | Remark): news is keyof typeof DIALOGS =>
  news in DIALOGS;

/** `words` take the place of our own text; `onSee` shows who is coming. */
export function tell(
  news: keyof typeof DIALOGS | Remark,
  words?: string,
  onSee?: () => void,
): void {
  if (!isDialog(news)) {
    MC.close(KEY);
    showToast(getLabel(news), true);
    return;
  }
  const text = words ?? (DIALOGS[news] && getLabel(DIALOGS[news]));
  const see = { title: getLabel('EMER_SEE_HELPERS'), positive: true, onPress: onSee };
  const canSee = news === 'EMER_HELP_COMES' && onSee;
  const buttons = canSee ? [{ title: getLabel('CLOSE') }, see] : undefined;
  alertDialog({
    title: getLabel(news),
    body: text ? { text } : undefined,
    butConfig: { mkey: KEY, buttons },
  });
}
