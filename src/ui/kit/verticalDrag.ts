import {
  type GestureResponderEvent,
  type GestureResponderHandlers,
  PanResponder,
} from 'react-native';
import { heldMouse } from './heldMouse';

/** A throw is what the finger does in its last so many ms: one that rests before it lifts throws nothing. */
const MOMENT = 100;

interface DragHandlers {
  canStart(dx: number, dy: number, y: number): boolean;
  start(): void;
  move(dy: number): void;
  /** `speed` is in points a ms, downwards. */
  end(dy: number, speed: number): void;
  /** Something else has taken the finger over. */
  cancel(): void;
}

/** Follows a finger up and down; `latest` gives the handlers of the latest drawing. */
export function verticalDrag(latest: () => DragHandlers): GestureResponderHandlers {
  /** The way to where the finger was taken over: from there on it is counted anew. */
  let before = 0;
  /** Times and places; moves come unevenly when the phone is busy, so no two of them tell the speed. */
  let path: [at: number, way: number][] = [];
  const follow = ({ nativeEvent }: GestureResponderEvent, dy: number) => {
    const at = nativeEvent.timestamp;
    const way = before + dy;
    path = [...path.filter(([time]) => time >= at - MOMENT), [at, way]];
    return way;
  };
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder(_, { dx, dy, y0 }) {
      before = dy;
      return latest().canStart(dx, dy, y0);
    },
    onPanResponderGrant(event) {
      path = [];
      latest().start();
      latest().move(follow(event, 0));
    },
    onPanResponderMove: (event, { dy }) => latest().move(follow(event, dy)),
    onPanResponderRelease(event, { dy }) {
      const way = follow(event, dy);
      const [[at, start]] = path as [[number, number]];
      const time = event.nativeEvent.timestamp - at;
      latest().end(way, time > 0 ? (way - start) / time : 0);
    },
    onPanResponderTerminate: () => latest().cancel(),
  });
  return { ...panHandlers, ...heldMouse };
}
