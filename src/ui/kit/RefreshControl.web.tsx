import { cloneElement, type ReactElement, useMemo, useRef } from 'react';
import { type RefreshControlProps, View, type ViewProps } from 'react-native';
import { verticalDrag } from './verticalDrag';

/** How far a list has to be pulled down. */
const PULL = 64;
/** From here on the finger pulls, and presses nothing. */
const SLOP = 12;

/** The browser would load the whole page anew. */
const OWN_PULL = { overscrollBehaviorY: 'contain' } as object;

/** The list, which the toolkit puts into its control. */
type Scrolling = ReactElement<Pick<ViewProps, 'style'>>;

/** The toolkit's own one does nothing in browsers. */
export function RefreshControl({
  refreshing,
  onRefresh,
  style,
  children,
}: RefreshControlProps & { children?: Scrolling }) {
  const whole = useRef<View>(null);
  const latest = useRef(() => {});
  latest.current = () => !refreshing && onRefresh?.();
  const handlers = useMemo(() => {
    const isAtTop = () => !(whole.current as unknown as Element).firstElementChild?.scrollTop;
    return verticalDrag(() => ({
      canStart: (dx, dy) => dy > SLOP && dy > Math.abs(dx) && isAtTop(),
      start() {},
      move() {},
      end: (way) => way >= PULL && latest.current(),
      cancel() {},
    }));
  }, []);
  return (
    <View ref={whole} style={style} {...handlers}>
      {children && cloneElement(children, { style: [children.props.style, OWN_PULL] })}
    </View>
  );
}
