import { dynamicReceivers } from '../net';
import { leavingChores } from '../users';
import { Stats } from './Stats';

dynamicReceivers.plug({ syncStatsData: (changes) => Stats.instance.saveSyncData(changes) });

leavingChores.plug({ statistics: () => Stats.instance?.deinit() });
