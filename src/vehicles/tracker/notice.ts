import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { DEVICE_INFOBAR_TYPES } from '../../store/constants';
import { Typography } from '../../ui/theme';

const { KEY: key, PRIORITY } = DEVICE_INFOBAR_TYPES;

interface Notice {
  text: string;
  /** What can be done about it, if anything. */
  button?: { text: string; onPress: () => void };
}

/** Shows a notice about the trackers below every screen; without one, hides that of this kind. */
export function showDeviceNotice(kind: keyof typeof PRIORITY, notice?: Notice): void {
  const priority = PRIORITY[kind];
  if (!notice) {
    EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, { show: false, key, priority });
    return;
  }
  EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, {
    show: true,
    key,
    priority,
    backgroundColorKey: 'Warning',
    title: { text: notice.text, colorKey: 'TextTertiary' },
    button: notice.button && {
      ...notice.button,
      titleColorKey: 'TextTertiary',
      titleStyle: [Typography.bold, Typography.underline, { fontSize: 15 }],
    },
  });
}
