export {
  type Answer,
  answerOf,
  ask,
  deletionOf,
  didWork,
  type End,
  failureText,
  isDecided,
  wordsOf,
} from './answers';
export { getLoaderInstance } from './NetLoader';
export { type Outcome, type Query, type RequestOptions, request } from './request';
export {
  DeleteRequest,
  GetRequest,
  HOSTS,
  PatchRequest,
  PostRequest,
  PutRequest,
} from './tunnel';
