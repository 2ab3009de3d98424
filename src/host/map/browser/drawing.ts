import type { Map as GLMap } from 'maplibre-gl';

/** Milliseconds, in the middle between the next frame and the one after it. */
const EVERY_OTHER = 24;

export interface Drawing {
  /** Some of the map is on the screen: its page isn't covered, and it isn't scrolled away. */
  readonly isSeen: boolean;
  /** Tells whether another page lies over the map: a browser doesn't know of all that do. */
  cover(isCovered: boolean): void;
  stop(): void;
}

/**
 * Has a map drawn only as long as it can be seen, and every other frame while it moves so slowly that
 * nobody could tell. What changes meanwhile is there with its next frame.
 */
export function drawWhenSeen(map: GLMap, frame: HTMLElement, isSlow: () => boolean): Drawing {
  const draw = map.triggerRepaint.bind(map);
  const [resize, redraw] = [map.resize.bind(map), map.redraw.bind(map)];
  let [isOnScreen, isCovered] = [true, false];
  const isSeen = () => isOnScreen && !isCovered;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const drawLater = () => {
    timer ??= setTimeout(() => {
      timer = undefined;
      draw();
    }, EVERY_OTHER);
  };
  map.triggerRepaint = () => {
    // A flight goes on to its end: the camera would else stay on its way. A leap is over by then.
    if (!isSeen()) queueMicrotask(() => map.isMoving() && draw());
    else if (isSlow()) drawLater();
    else draw();
  };
  // On a covered page the frame has no size, and the map keeps the one that it will have again.
  const hasSize = () => frame.clientWidth > 0;
  map.resize = (...given) => (hasSize() ? resize(...given) : map);
  map.redraw = () => (hasSize() ? redraw() : map);

  const observer = new IntersectionObserver((entries) => {
    isOnScreen = entries.at(-1)!.isIntersecting;
    if (isSeen()) draw();
  });
  observer.observe(frame);
  return {
    get isSeen() {
      return isSeen();
    },
    cover(isNow) {
      const isBack = isCovered && !isNow;
      isCovered = isNow;
      // At once: nobody sees where everything was before.
      if (isBack) map.redraw();
    },
    stop() {
      observer.disconnect();
      clearTimeout(timer);
    },
  };
}
