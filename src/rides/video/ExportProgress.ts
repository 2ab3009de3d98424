import { EVENT_TYPES, type InfoBar, type RideReference } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { getSDTfromTS } from '../../base/time/dates';
import { getLabel } from '../../store';
import { openPage } from '../../ui/navigation';
import { Typography } from '../../ui/theme';

/** Says above the screens how far the video of a ride is, and leads back to that ride. */
export class ExportProgress {
  constructor(private readonly ride: RideReference) {}

  /** In percent. */
  show(progress: number): void {
    this.tell(true, progress);
  }

  hide(): void {
    this.tell(false, 0);
  }

  private tell(isShown: boolean, progress: number): void {
    const bar: InfoBar = {
      show: isShown,
      key: 'export',
      title: { text: `${getLabel('EXPORT_PROGRESS')} ${Math.trunc(progress)}%` },
      button: {
        text: getLabel('VIEW_RIDE'),
        titleStyle: Typography.bold,
        onPress: this.openRide,
      },
    };
    EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, bar);
  }

  private readonly openRide = (): void => {
    CL.logCustom(CL.analyticsEvents.button_click.export_vid_view_ride_infobar);
    const { rid, sdt, vid } = this.ride;
    // Days are known by their first second.
    const day = { rid, sdt: getSDTfromTS(sdt), vid };
    // The list of days knows which one is open; it is there once the user has looked at it.
    if (EE.isHeard(EVENT_TYPES.NAVIGATE_DAILY_RIDE)) {
      EE.emitEvent(EVENT_TYPES.NAVIGATE_DAILY_RIDE, day);
    } else openPage('RideLog', day);
  };
}
