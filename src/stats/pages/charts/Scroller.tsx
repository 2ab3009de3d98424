import { type ReactNode, type RefObject, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { Icon } from '../../../ui/kit';
import { useTheme } from '../../../ui/theme';
import { type Arrows, arrowsAt } from './layout';

/** Less than this beyond the edge is no reason for an arrow. */
const SLACK = 50;

const SIDES = [
  { side: 'left', way: -1, label: 'GRAPH_BACK' },
  { side: 'right', way: 1, label: 'GRAPH_ON' },
] as const;

interface ScrollerProps {
  /** How wide the content is, and how much of it is seen at once. */
  width: number;
  page: number;
  onPage: (width: number) => void;
  /** Kept at how far the content is scrolled. */
  offset: RefObject<number>;
  children: ReactNode;
}

/** Scrolls a wide chart sideways, by hand or a page at a time. */
export function Scroller({ width, page, onPage, offset, children }: ScrollerProps) {
  const { theme } = useTheme();
  const area = useRef<ScrollView>(null);
  const [arrows, setArrows] = useState<Arrows>({ left: false, right: false });
  const show = (next: Arrows) =>
    setArrows((last) => (last.left === next.left && last.right === next.right ? last : next));
  return (
    <>
      <ScrollView
        ref={area}
        horizontal
        showsHorizontalScrollIndicator={false}
        overScrollMode="never"
        bounces={false}
        scrollEventThrottle={64}
        onLayout={({ nativeEvent: { layout } }) => {
          onPage(layout.width);
          show(arrowsAt(offset.current, layout.width + SLACK, width));
        }}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          offset.current = contentOffset.x;
          show(arrowsAt(contentOffset.x, page, width));
        }}
      >
        {children}
      </ScrollView>
      {SIDES.map(
        ({ side, way, label }) =>
          arrows[side] && (
            <View key={side} style={[styles.arrow, { [side]: 30 }]}>
              <Icon
                name={`${side}-circle`}
                size={14}
                color={theme.TextSecondary}
                accessibilityLabel={getLabel(label)}
                onPress={() => {
                  CL.logCustom(CL.analyticsEvents.button_click[`stat_graph_scroll_${side}`]);
                  area.current?.scrollTo({ x: offset.current + way * page });
                }}
              />
            </View>
          ),
      )}
    </>
  );
}

const styles = StyleSheet.create({ arrow: { position: 'absolute', bottom: 48 } });
