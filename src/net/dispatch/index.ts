export { DynamicData, dynamicReceivers } from './DynamicData';
export { OfflineData, type Replay, replayers } from './OfflineData';
export { renewLists } from './renewLists';
export { StaticData } from './StaticData';
export { staticReceivers } from './staticMembers';
