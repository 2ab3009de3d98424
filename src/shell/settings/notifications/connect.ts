/*
 * Hands the host a function that lists the alert channels with their labels and the codes
 * belonging to each.
 */
import { phoneData } from '../../../host';
import { getLabel } from '../../../store';
import { ALERT_CHANNELS, notifKinds } from '../../../store/constants';

phoneData.plug({
  noticeChannels: () =>
    ALERT_CHANNELS.map(([name, id]) => ({
      id,
      name: getLabel(name),
      types: notifKinds.filter(({ alerts }) => alerts === name).map(({ code }) => code),
    })),
});
