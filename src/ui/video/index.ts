export { isVideoId } from './playerPage';
export { openFullScreenVideo, YTPlayer, type YTPlayerProps } from './YTPlayer';
