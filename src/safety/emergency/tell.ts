import { alertDialog, MC } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { currentUser } from '../../store/selected';
import { forgetUnread, keepUnread } from './record';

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
  // Also after the end of the application, unless it would tell the next user.
  const isKept = news === 'EMER_NOT_CALLED' && !!currentUser();
  if (isKept) keepUnread();
  else forgetUnread();
  if (!isDialog(news)) {
    MC.close(KEY);
    showToast(getLabel(news), true);
    return;
  }
  const text = words ?? (DIALOGS[news] && getLabel(DIALOGS[news]));
  const see = { title: getLabel('EMER_SEE_HELPERS'), positive: true, onPress: onSee };
  const canSee = news === 'EMER_HELP_COMES' && onSee;
  const close = { title: getLabel('CLOSE'), positive: !canSee, onPress: forgetUnread };
  const buttons = canSee ? [close, see] : [close];
  alertDialog({
    title: getLabel(news),
    body: text ? { text } : undefined,
    dismissable: !isKept,
    onBackPress: forgetUnread,
    butConfig: { mkey: KEY, buttons },
  });
}
