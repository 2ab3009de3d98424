import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelectedVehicle } from '../../../ui/hooks';
import { Fetched } from '../../../ui/kit';
import { useOrder } from '../../checkout/useOrder';
import { OrderTimeline } from '../../pitch/OrderTimeline';
import type { Order } from '../../pitch/rules';
import { useProductPictures } from '../../pitch/useProductPictures';
import { FeatureComparison } from '../comparison/FeatureComparison';
import { showTooltip } from '../comparison/FeatureTooltip';
import { Reviews } from './Reviews';
import { VideoContent } from './VideoContent';

/** So far below the upper edge the comparison comes to rest. */
const ABOVE = 100;
/** So much of it has to be seen before. */
const SEEN = 600;

function Showcase() {
  const { height } = useWindowDimensions();
  const page = useRef<ScrollView>(null);
  const [position, setPosition] = useState<number>();
  const [isSnapped, setSnapped] = useState(false);
  const rest = position === undefined ? undefined : Math.max(0, position - ABOVE);

  /** The first time that somebody comes past the comparison, it calls them back to it. */
  const onScroll = (offset: number) => {
    if (isSnapped || position === undefined || offset + height <= position + SEEN) return;
    setSnapped(true);
    page.current?.scrollTo({ y: rest, animated: true });
    showTooltip();
  };
  return (
    <ScrollView
      ref={page}
      snapToOffsets={isSnapped || rest === undefined ? undefined : [rest]}
      snapToStart={false}
      snapToEnd={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
      contentContainerStyle={styles.page}
    >
      <VideoContent />
      <View
        onLayout={({ nativeEvent: { layout } }) => layout.height && setPosition(layout.y)}
        style={styles.comparison}
      >
        <FeatureComparison />
      </View>
      <Reviews />
    </ScrollView>
  );
}

function Ordered({ order }: { order: Order }) {
  const pictures = useProductPictures();
  return (
    <Fetched of={pictures}>
      {(productImages) => <OrderTimeline orderDetail={order} productImages={productImages} />}
    </Fetched>
  );
}

/** Presents the trackers to people who use only their phone; who has ordered one sees where that is. */
export function DemoFeatures() {
  const order = useOrder(useSelectedVehicle()?.idx);
  return order ? <Ordered order={order} /> : <Showcase />;
}

const styles = StyleSheet.create({
  page: { gap: 32, paddingVertical: 16 },
  comparison: { marginHorizontal: 16 },
});
