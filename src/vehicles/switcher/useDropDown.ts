import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { verticalDrag } from '../../ui/kit';
import { useBackKey } from '../../ui/overlay';

/** The part of the open panel, at its lower edge, that can always be dragged. */
const GRIP = 34;
/** A finger has to move so far before it drags. */
const SLACK = 8;

interface DropDownOptions {
  closed: number;
  open: number;
  /** The open panel holds a list that takes drags for itself. */
  scrolls: boolean;
  /** Hears of each change with what has caused it. */
  onChange: (isOpen: boolean, cause: string) => void;
}

/** A panel that hangs from the upper edge of the screen and is dragged or sent between two heights. */
export function useDropDown({ closed, open, scrolls, onChange }: DropDownOptions) {
  const [height] = useState(() => new Animated.Value(closed));
  const [isOpen, setOpen] = useState(false);
  /** From the beginning of its way down until it is up again. */
  const [isOut, setOut] = useState(false);

  const send = (opens: boolean, cause: string) => {
    const toValue = opens ? open : closed;
    setOut(true);
    Animated.spring(height, { toValue, bounciness: 0, useNativeDriver: true }).start(
      ({ finished }) => finished && setOut(opens),
    );
    if (opens === isOpen) return;
    setOpen(opens);
    onChange(opens, cause);
  };
  const within = (dy: number) => Math.min(open, Math.max(closed, (isOpen ? open : closed) + dy));
  const drag = {
    canStart: (dx: number, dy: number, y: number) =>
      Math.abs(dy) > SLACK &&
      Math.abs(dy) > Math.abs(dx) &&
      !(isOpen && scrolls && y < open - GRIP),
    start: () => setOut(true),
    move: (dy: number) => height.setValue(within(dy)),
    end: (dy: number, speed: number) =>
      send(within(dy + speed * 100) > (closed + open) / 2, 'drag'),
    cancel: () => send(isOpen, 'drag'),
    settle: (up: number, down: number) => {
      height.setValue(isOpen ? down : up);
      setOut(isOpen);
    },
    close: () => {
      send(false, 'back');
      return true;
    },
  };

  // Gestures and the back key always follow the latest drawing.
  const latest = useRef(drag);
  latest.current = drag;
  const [panHandlers] = useState(() => verticalDrag(() => latest.current));
  const close = useCallback(() => latest.current.close(), []);
  // The screen may turn, and vehicles may come and go.
  useEffect(() => latest.current.settle(closed, open), [closed, open]);
  useBackKey(drag.close, isOpen);

  /** A value that goes straight from `from` to `to` while the panel opens, and stays there. */
  const along = (from: number, to: number, [start, end] = [closed, open]) =>
    height.interpolate({
      inputRange: [start, Math.max(start + 1, end)],
      outputRange: [from, to],
      extrapolate: 'clamp',
    });
  return { isOpen, isOut, send, close, along, panHandlers };
}
