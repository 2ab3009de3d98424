/*
 * Asks for the pages of the tour when it is mounted and shows a spinner until they come. The pages
 * then lie side by side in a horizontal pager, and the buttons of each `Slide` move it through
 * `show`. Going on from the last page, a failed request and an empty tour all end in `finish`,
 * which clears the flag and leaves.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { Spinner } from '../../../ui/kit';
import { useParams } from '../../../ui/navigation';
import { useTheme } from '../../../ui/theme';
import { useGoOn } from '../../useGoOn';
import type { Tour } from '../records';
import { Services } from '../Services';
import { Slide } from './Slide';

/** Shows a new user once what the application can do; without pages it is over at once. */
export function InitCarousel() {
  const { theme } = useTheme();
  const goOn = useGoOn('InitCarousel');
  const { veh } = useParams<'InitCarousel'>();
  const { width } = useWindowDimensions();
  const [tour, setTour] = useState<Tour>();
  const pager = useRef<ScrollView>(null);

  // The flag is cleared before `goOn`, so that whatever decides on the next step no longer finds
  // the tour due. This holds after a failed request too: the tour is not kept for another time.
  const finish = () => {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SHOW_ONBOARDING_FLAG, false);
    goOn();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once
  useEffect(() => {
    // An answer that comes after the page is gone must neither set state nor call `finish`, which
    // would navigate away from wherever the user is by then.
    let isOpen = true;
    Services.instance.getCarouselScreens(veh).then(({ ok, data }) => {
      if (!isOpen) return;
      if (ok && data?.carousels?.length) setTour(data);
      else finish();
    });
    return () => {
      isOpen = false;
    };
  }, []);

  if (!tour) {
    return (
      <View style={[styles.waiting, { backgroundColor: theme.Background }]}>
        <Spinner color={theme.Primary} />
      </View>
    );
  }
  // Pages count from 0 and are as wide as the window: at a width of 400, page 2 of three lies at
  // 800, and asking for page 3 finishes. Swiping does not pass through here, so only the button
  // can end the tour.
  const show = (page: number) => {
    if (page < tour.carousels.length) pager.current?.scrollTo({ x: page * width, animated: true });
    else finish();
  };
  return (
    <ScrollView ref={pager} horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
      {tour.carousels.map((page, index) => (
        <Slide
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place in the tour
          key={index}
          page={page}
          prefix={tour.prefix}
          onBack={index > 0 ? () => show(index - 1) : undefined}
          onNext={() => show(index + 1)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
