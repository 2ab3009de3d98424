/*
 * Stacks banners, a map card, an explore card and a closing picture in one scrolling list, which
 * stands still while the map is being touched.
 */
import { useScrollToTop } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Values } from '../../store';
import { MadeWithLove } from '../../ui/pictures';
import { FreeBanners } from './free/FreeBanners';
import { FreeExplore } from './free/FreeExplore';
import { FreeLocation } from './free/FreeLocation';

/** The home page of a vehicle whose rides the phone records. */
export function FreeHome({ vehicle, top }: { vehicle?: Values<'Bikes'>; top: number }) {
  const list = useRef<ScrollView>(null);
  // A tap on the tab that is already open scrolls the list back to its start.
  useScrollToTop(list);
  // FreeLocation sets this through onMapTouch. Without it a drag on the map could scroll the page,
  // and it has to return to false for the list to move again.
  const [isHeld, setHeld] = useState(false);
  // The picture is half as high as wide: a window of 360 gives 260 by 130.
  const width = useWindowDimensions().width - 100;
  return (
    <ScrollView
      ref={list}
      bounces={false}
      overScrollMode="never"
      scrollEnabled={!isHeld}
      contentContainerStyle={[styles.list, { paddingTop: top }]}
    >
      {vehicle && <FreeBanners vehicle={vehicle} />}
      <View style={styles.cards}>
        <FreeLocation onMapTouch={setHeld} />
        <FreeExplore vehicle={vehicle} />
      </View>
      <MadeWithLove width={width} height={width / 2} style={styles.picture} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { gap: 24, paddingBottom: 32 },
  cards: { gap: 24, paddingHorizontal: 16 },
  picture: { alignSelf: 'center', marginVertical: 46 },
});
