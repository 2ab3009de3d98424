import { list, record, text } from '../../base/shapes';
import { definePages } from '../../ui/navigation';
import type { Tutorial } from '../../vehicles';
import { VideoList } from './VideoList';
import { VideoTutorial } from './VideoTutorial';

declare module '../../ui/navigation/routes' {
  interface Routes {
    /** The tutorials by what they are about. */
    VideoTutorial: undefined;
    /** The videos of one category. */
    VideoList: { videos: readonly Tutorial[] };
  }
}

definePages(
  { VideoTutorial, VideoList },
  { VideoList: record({ videos: list(record({ ytvid: text, title: text })) }) },
);
