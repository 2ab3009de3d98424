export { DynamicData, receiveDynamicData } from './DynamicData';
export { OfflineData, type Replay, replayRequests } from './OfflineData';
export { StaticData } from './StaticData';
export { receiveStaticData } from './staticMembers';
