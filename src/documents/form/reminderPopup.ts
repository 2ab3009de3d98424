/*
 * Turns a reminder event into a dialog and passes the user's answer to `Documents`. Showing,
 * snoozing and dismissing are each logged under the kind of record. The dialog can't be dismissed
 * past its buttons, so it ends with an acknowledgement, with a time only when it was put off.
 */
import type { EventPayloads } from '../../base/bus';
import { CL } from '../../base/services';
import { getDayStartTS } from '../../base/time/boundaries';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { showDialog } from '../../ui/dialogs';
import { Documents } from '../Documents';
import { getLogName } from './layouts';

type Reminder = EventPayloads['SHOW_DOC_REMINDER'][0];

/** A midnight some calendar days from now, also where a day has 23 hours. */
function midnightIn(days: number): number {
  // `setDate` rolls over the end of a month and returns the timestamp: 30 March plus 3 is 2 April
  // at midnight.
  const date = new Date(getDayStartTS());
  return date.setDate(date.getDate() + days);
}

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Shows what the servers remind of; a newer reminder of the same paper takes its place. */
export function showDocReminderPopup(reminder: Reminder): void {
  const [title, text] = [textOf(reminder.title), textOf(reminder.body)];
  // A reminder without any text is neither shown, logged nor acknowledged.
  if (!title && !text) return;
  const log = (what: string) => {
    const event = CL.analyticsEvents.button_click.document_folder_reminder;
    CL.logCustom(`${event}_${what}_${getLogName(reminder)}`);
  };
  const answer = async (what: string, snoozeTs?: number) => {
    log(what);
    didWork(await Documents.instance.acknowledgeReminder(reminder, snoozeTs));
  };
  log('show');
  showDialog({
    title,
    body: { text },
    dismissable: false,
    canWait: true,
    butConfig: {
      mkey: `docReminder_${reminder.idx}`,
      buttons: [
        ...(reminder.snooze === true
          ? [
              {
                title: getLabel('REMIND_LATER'),
                // The midnight is worked out at the press, so a dialog left open overnight counts
                // from the new day.
                onPress: () => answer('snooze', midnightIn(Documents.NEXT_REMINDER_DAYS)),
              },
            ]
          : []),
        { title: getLabel('DISMISS_TEXT'), positive: true, onPress: () => answer('dismiss') },
      ],
    },
  });
}
