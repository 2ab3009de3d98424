export { DynamicData, dynamicReceivers } from './DynamicData';
export { OfflineData, type Replay, replayers, waitingRequests } from './OfflineData';
export { StaticData } from './StaticData';
export { staticReceivers } from './staticMembers';
