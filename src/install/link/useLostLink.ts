import { useEffect } from 'react';
import { useEvents } from '../../base/bus';
import { getLabel } from '../../store';
import { closeDialog, showDialog } from '../../ui/dialogs';
import { useNavigation } from '../../ui/navigation';

const DIALOG = 'BT_DISCONNECT_MODAL';

const TEXTS = {
  lost: ['BT_DISCONNECTED', 'BT_LOST_DESC'],
  /** The link is there, but nothing comes of it. */
  stuck: ['SMS_SMTHN_WRNG', 'LETS_RETRY'],
} as const;

interface Calibration {
  /** The page that calibrates, and to which the user comes back. */
  from: 'EngineCalib' | 'AngleCalib';
  /** Nothing is left for which a link is needed. */
  isDone: boolean;
  /** Before the user connects anew. */
  onLeave?: () => void;
}

/**
 * Leads from a calibration whose link is lost to where it is made anew. The page hears of the end of
 * the link by itself, and can say so, too. What succeeds after all closes the question.
 */
export function useLostLink({ from, isDone, onLeave }: Calibration) {
  const { push, isFocused } = useNavigation();
  const tell = (what: keyof typeof TEXTS = 'lost') => {
    if (isDone || !isFocused()) return;
    const [title, text] = TEXTS[what];
    showDialog({
      title: getLabel(title),
      headerStyle: { textAlign: 'center' },
      body: { text: getLabel(text) },
      dismissable: false,
      backPressNoDismiss: true,
      butConfig: {
        mkey: DIALOG,
        buttons: [
          {
            title: getLabel('CONN_BT'),
            positive: true,
            onPress() {
              onLeave?.();
              push('BluetoothConnection', { from });
            },
          },
        ],
      },
    });
  };
  useEvents({ BT_CONNECTION_LOST: () => tell() });
  useEffect(() => {
    if (isDone) closeDialog(DIALOG);
  }, [isDone]);
  useEffect(() => () => closeDialog(DIALOG), []);
  return tell;
}
