import { phoneData } from '../../../host';
import { getLabel } from '../../../store';
import { CHANNELS } from './channels';

phoneData.plug({
  noticeChannels: () =>
    CHANNELS.map(([title, id, ...types]) => ({ id, name: getLabel(title), types })),
});
