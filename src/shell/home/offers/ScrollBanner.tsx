import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { EVENT_TYPES, useEvents } from '../../../base/bus';
import { CL, EE, WS_ONLINE } from '../../../base/services';
import { didWork } from '../../../net';
import { getLabel, Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { counted } from '../../../texts/counted';
import { GradientText, Shine, Text, TouchableScale } from '../../../ui/kit';
import { Pager, type PagerHandle } from '../../../ui/pager';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Users } from '../../../users';
import { useOpen } from '../../useOpen';
import {
  areOffers,
  getBannerWidth,
  nextBanner,
  type Offer,
  type Offers,
  withNewsFirst,
} from './rules';

const { CACHED_BANNERS } = REALM_KEY_VALUE_KEYS;
const GAP = 16;
/** The width of a banner against its height. */
const SHAPE = 2.5;
const DOTS = ['#771550', '#90ABB2', '#5D859B'];

function knownOffers(): Offers {
  const known = Realm.getValueFromKeyValue(CACHED_BANNERS);
  return areOffers(known) ? (known as unknown as Offers) : { banners: [] };
}

/** The offers as they were known last, and anew on each connection. */
function useOffers() {
  const [offers, setOffers] = useState(knownOffers);
  const [hasNews, setNews] = useState(false);
  const isOpen = useOpen();
  const fetch = async () => {
    const answer = await Users.instance.getBannerData();
    if (!isOpen.current || !didWork(answer) || !areOffers(answer.data)) return;
    const fetched = answer.data as unknown as Offers;
    const sorted = withNewsFirst(fetched.banners, knownOffers().banners);
    const now = { ...fetched, banners: sorted.offers };
    Realm.setKeyValue(CACHED_BANNERS, now);
    setOffers(now);
    if (sorted.hasNews) setNews(true);
  };
  useEvents({ WS_ONLINE_STATE: (isOnline) => isOnline && void fetch() });
  // biome-ignore lint/correctness/useExhaustiveDependencies: later ones come with a connection
  useEffect(() => {
    if (WS_ONLINE) fetch();
  }, []);
  return { ...offers, hasNews, takeNews: () => setNews(false) };
}

const open = ({ typ, path, props, nm = '' }: Offer) => {
  CL.logCustom(`${CL.analyticsEvents.button_click.onBannerPress_Home}_${nm}`);
  EE.emitEvent(EVENT_TYPES.CUSTOM_NOTIF, {
    type: typ,
    path,
    props,
    nm,
    redirectingFrm: 'Banner_',
  });
};

/** What is on offer: a pill that counts it, and unfolds the pictures. */
export function ScrollBanner() {
  const { theme, styles } = useTheme(makeStyles);
  const { width: windowWidth } = useWindowDimensions();
  const { url, banners, hasNews, takeNews } = useOffers();
  const [isOpen, setOpen] = useState(false);
  /** Also while it folds up. */
  const [isDrawn, setDrawn] = useState(false);
  const [fold] = useState(() => new Animated.Value(0));
  /** All but the first come from the side. */
  const [side] = useState(() => new Animated.Value(0));
  const strip = useRef<PagerHandle>(null);
  const { bannerOffersExpand, bannerOffersCollapse, onBannerSwipe_Home } =
    CL.analyticsEvents.button_click;
  const count = banners.length;
  if (!count) return <View style={styles.nothing} />;

  const width = getBannerWidth(windowWidth, count === 1);
  const height = width / SHAPE;
  const toggle = () => {
    takeNews();
    CL.logCustom(isOpen ? bannerOffersCollapse : bannerOffersExpand);
    /** The strip first goes back to its beginning. */
    const wait = isOpen && strip.current?.scrollTo(0) ? 200 : 0;
    const toValue = isOpen ? 0 : 1;
    setOpen(!isOpen);
    setDrawn(true);
    Animated.parallel([
      Animated.timing(side, {
        toValue,
        delay: isOpen ? wait : 200,
        duration: isOpen ? 150 : 300,
        useNativeDriver: true,
      }),
      Animated.timing(fold, {
        toValue,
        delay: isOpen ? wait + 120 : 0,
        duration: 250,
        easing: Easing.in(Easing.sin),
        useNativeDriver: false,
      }),
    ]).start(({ finished }) => finished && setDrawn(!isOpen));
  };
  const fromSide = {
    opacity: side,
    transform: [{ translateX: side.interpolate({ inputRange: [0, 1], outputRange: [36, 0] }) }],
  };
  const offered = counted(count, 'offer');
  return (
    <View style={styles.offers}>
      <TouchableScale
        activeScale={0.99}
        disableBg
        accessibilityRole="button"
        accessibilityLabel={hasNews ? getLabel('NEW_OFFER') : offered}
        aria-expanded={isOpen}
        hitSlop={8}
        onPress={toggle}
        style={styles.pill}
      >
        <LinearGradient
          colors={[theme.VelmarBackground1, theme.VelmarBackground2]}
          locations={[0.3, 1]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[styles.inner, hasNews && styles.news]}
        >
          <View style={styles.dots}>
            {DOTS.map((color, index) => (
              <View
                key={color}
                style={[
                  styles.dot,
                  { backgroundColor: banners[index]?.color ?? color, left: 8 * index },
                  { zIndex: DOTS.length - index },
                ]}
              />
            ))}
          </View>
          {hasNews ? (
            <GradientText colors={[theme.VelmarLabel1, theme.VelmarLabel2]} style={styles.text}>
              {getLabel('NEW_OFFER')}
            </GradientText>
          ) : (
            <Text numberOfLines={1} style={styles.text}>
              {offered}
            </Text>
          )}
          {hasNews && (
            <Shine
              from={-10}
              to={120}
              duration={2000}
              pause={1500}
              tilt="-20deg"
              style={styles.shine}
            />
          )}
        </LinearGradient>
      </TouchableScale>
      <Animated.View
        style={[
          styles.fold,
          {
            opacity: fold,
            height: fold.interpolate({ inputRange: [0, 1], outputRange: [0, height + GAP] }),
          },
        ]}
      >
        {isDrawn && (
          <Pager
            ref={strip}
            step={width + GAP}
            inset={GAP}
            first={Math.max(count - 3, 0)}
            isTurning={isOpen}
            nextOf={nextBanner}
            onSwipe={() => CL.logCustom(onBannerSwipe_Home)}
            style={styles.strip}
            pages={banners.map((banner, place) => (
              <Animated.View key={banner.img} style={place > 0 && fromSide}>
                <TouchableScale
                  activeScale={0.98}
                  rippleBackground={theme.RipplePrimary}
                  accessibilityRole="button"
                  accessibilityLabel={banner.nm || offered}
                  onPress={() => open(banner)}
                  style={[styles.banner, { width, height }]}
                >
                  <Image source={{ uri: `${url}/${banner.img}` }} style={{ width, height }} />
                </TouchableScale>
              </Animated.View>
            ))}
          />
        )}
      </Animated.View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    nothing: { height: 12 },
    offers: { marginTop: 2, marginBottom: -6 },
    pill: {
      minWidth: 105,
      alignSelf: 'center',
      borderRadius: 20,
      borderWidth: 0.6,
      borderColor: theme.BorderPrimary,
      overflow: 'hidden',
    },
    inner: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 4,
      paddingVertical: 8,
      paddingHorizontal: 12,
    },
    news: { paddingHorizontal: 8 },
    dots: { width: 30, height: 14 },
    dot: {
      position: 'absolute',
      width: 14,
      height: 14,
      borderRadius: 7,
      borderWidth: 0.25,
      borderColor: 'black',
    },
    text: {
      ...Typography.bold,
      fontSize: 10,
      minWidth: 50,
      textAlign: 'center',
      textTransform: 'capitalize',
      color: theme.TextPrimary,
    },
    shine: { top: -4, width: 10, height: 40, backgroundColor: '#66666650' },
    fold: { marginHorizontal: -GAP, overflow: 'hidden' },
    strip: { marginTop: GAP },
    banner: { marginRight: GAP, borderRadius: 15, overflow: 'hidden' },
  });
