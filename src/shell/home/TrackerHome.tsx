import { useScrollToTop } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { CL } from '../../base/services';
import { useInsurance } from '../../documents';
import { LiveLocation } from '../../realtime';
import { getLabel, type Values } from '../../store';
import { openPage } from '../../ui/navigation';
import { shellNeeds } from '../needs';
import { useLater } from '../useLater';
import { InstallDeviceCard } from './cards/InstallDeviceCard';
import { RecentRides } from './cards/RecentRides';
import { RechargeCard } from './cards/RechargeCard';
import { Reminder } from './cards/Reminder';
import { Scroller } from './cards/Scroller';
import { Explore } from './explore/Explore';
import { HomeVideos } from './HomeVideos';
import { ScrollBanner } from './offers/ScrollBanner';

/** The way back to the top is shown so long after the last move, in ms. */
const REST = 2000;

function ParkingStatus() {
  const Status = shellNeeds.get('SPActivationStatus');
  if (!Status) return null;
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.sp_header_Home);
    openPage('SafeParking');
  };
  return <Status onPress={open} />;
}

/** The accident insurance is there, but begins only once the user has said for whom it is. */
function InsuranceReminder() {
  if (useInsurance().stage !== 'bought') return null;
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.ins_home_addDetails);
    openPage('Insurance', { screen: 'InsuranceForm', params: { replace: true } });
  };
  return <Reminder label={getLabel('ADD_DETAILS_GENERATE_INSURANCE')} onPress={open} />;
}

/** Whether the way back to the top is to be seen: past the beginning of the videos, while it moves. */
function useScroller() {
  const { height } = useWindowDimensions();
  const [isShown, setShown] = useState(false);
  /** Nowhere as long as there are none. */
  const videosAt = useRef(Number.POSITIVE_INFINITY);
  const isReturning = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const rest = () => {
    isReturning.current = false;
    setShown(false);
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(rest, REST);
    const isBelow = nativeEvent.contentOffset.y + height / 2 > videosAt.current;
    setShown(isBelow && !isReturning.current);
  };
  const onVideos = ({ nativeEvent }: LayoutChangeEvent) => {
    videosAt.current = nativeEvent.layout.y;
  };
  const hide = () => {
    isReturning.current = true;
    setShown(false);
  };
  return { isShown, hide, onScroll, onVideos };
}

/** The home page of a vehicle with a tracker: where it is, what needs attention, what can be done. */
export function TrackerHome({ vehicle, top }: { vehicle: Values<'Bikes'>; top: number }) {
  const list = useRef<ScrollView>(null);
  useScrollToTop(list);
  const { isShown, hide, onScroll, onVideos } = useScroller();
  /** With what is further down. */
  const isWhole = useLater();
  const toTop = () => {
    hide();
    list.current?.scrollTo({ y: 0, animated: true });
  };
  return (
    <>
      <ScrollView
        ref={list}
        overScrollMode="never"
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={[styles.list, { paddingTop: top }]}
      >
        <View style={styles.cards}>
          <ParkingStatus />
          <ScrollBanner />
          <InstallDeviceCard vehicle={vehicle} />
          <RechargeCard vehicle={vehicle} />
          <LiveLocation />
          <InsuranceReminder />
        </View>
        <Explore vehicle={vehicle} />
        {isWhole && (
          <>
            <RecentRides vid={vehicle.idx} />
            <HomeVideos onLayout={onVideos} />
          </>
        )}
      </ScrollView>
      <Scroller isShown={isShown} onPress={toTop} />
    </>
  );
}

const styles = StyleSheet.create({
  // The way back to the top has room below the last control.
  list: { gap: 16, paddingBottom: 72 },
  cards: { gap: 16, paddingHorizontal: 16 },
});
