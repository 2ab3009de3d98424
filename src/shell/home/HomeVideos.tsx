/*
 * Shows recommended videos as cards under a heading and lets one of them play at a time. The hook
 * keeps the list and asks for pages, while the component decides when to ask: on mount if the
 * connection is up, when it comes up, and on a press of the button. A page starts at the number of
 * videos already held, so requests must run one after the other. When the setting disables the
 * videos, nothing is fetched or drawn.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useEvents } from '../../base/bus';
import { CL, WS_ONLINE } from '../../base/services';
import { list, record, text } from '../../base/shapes';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { HOME_VIDEOS, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { useKeyValue } from '../../ui/hooks';
import { Icon, Spinner, Text, Touchable, touchableBackground } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { YTPlayer } from '../../ui/video';
import { Vehicles } from '../../vehicles';
import { useOpen } from '../useOpen';

const isVideoList = list(record({ title: text, ytvid: text }));
type Video = { title: string; ytvid: string };

/** The videos so far, and how to fetch more: one page at a time, so that none comes twice. */
function useVideos(isWanted: boolean) {
  const [videos, setVideos] = useState<readonly Video[]>([]);
  const [isLoading, setLoading] = useState(false);
  const [isComplete, setComplete] = useState(false);
  // A ref, because it changes at once: a second call before the next render would still see the
  // old `isLoading` and ask for the same page again.
  const isAsking = useRef(false);
  const isOpen = useOpen();
  const load = async () => {
    if (!isWanted || isComplete || isAsking.current) return;
    isAsking.current = true;
    setLoading(true);
    // The count serves as the offset: 0 for the first page, and 10 for the next one if ten have
    // come.
    const answer = await Vehicles.instance.getHomeVehVideos(videos.length);
    isAsking.current = false;
    if (!isOpen.current) return;
    setLoading(false);
    // A failed answer changes neither the list nor `isComplete`, so the button comes back and the
    // same offset is asked for again.
    if (!didWork(answer)) return;
    const page = answer.data?.vids;
    // Data of another shape counts as an empty page, which also ends the loading below.
    const more = isVideoList(page) ? page : [];
    // `videos` is from the render in which the request began. That is still the current list,
    // since `isAsking` let no other request add to it.
    setVideos([...videos, ...more]);
    setComplete(more.length === 0);
  };
  // There may be new ones by the time when they are wanted again.
  useEffect(() => {
    if (isWanted) setComplete(false);
  }, [isWanted]);
  // The button gives way to the spinner during a request and goes after an empty page. With no
  // videos yet, it also serves to fetch the first ones.
  return { videos, load, isLoading, mayLoad: !isComplete && !isLoading };
}

/** Videos to choose from, of which one plays at a time. */
export function HomeVideos({ onLayout }: Pick<ViewProps, 'onLayout'>) {
  const { theme, styles } = useTheme(makeStyles);
  const [setting] = useKeyValue(REALM_KEY_VALUE_KEYS.SHOW_HOME_VIDEO);
  const isWanted = setting !== HOME_VIDEOS.DISABLE;
  const { videos, load, isLoading, mayLoad } = useVideos(isWanted);
  // The `ytvid` of the playing video. As there is one value for all cards, choosing another makes
  // the former inactive.
  const [current, setCurrent] = useState<string>();
  const stop = useCallback(() => setCurrent(undefined), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first page comes once
  useEffect(() => {
    // Without a connection the event below does the asking. Should both come together, `isAsking`
    // turns the second away.
    if (WS_ONLINE) load();
  }, []);
  useEvents({
    WS_ONLINE_STATE: (isOnline) => {
      if (isOnline) load();
    },
  });
  // `stop` is returned, not called: it is the cleanup, which runs when the screen loses focus, so
  // no video plays on behind another page.
  useFocusEffect(useCallback(() => stop, [stop]));

  if (!isWanted) return null;
  return (
    <View onLayout={onLayout} style={styles.videos}>
      {videos.length > 0 && (
        <Text accessibilityRole="header" style={styles.header}>
          {getLabel('VID_RECOMMENDATIONS')}
        </Text>
      )}
      {videos.map(({ title, ytvid }) => (
        <View key={ytvid} style={styles.card}>
          <YTPlayer
            title={title}
            videoId={ytvid}
            isActive={ytvid === current}
            setActive={() => setCurrent(ytvid)}
            setInactive={stop}
            analyticsPrefix={CL.analyticsEvents.button_click.homeVideos}
          />
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        </View>
      ))}
      {mayLoad && (
        <Touchable
          ripple={touchableBackground(theme.Secondary)}
          onPress={() => {
            CL.logCustom(CL.analyticsEvents.button_click.homeVideos_loadMore);
            load();
          }}
          style={styles.more}
        >
          <Icon name="refresh" size={16} color={theme.Primary} />
          <Text style={styles.moreText}>{getLabel('LOAD_MORE')}</Text>
        </Touchable>
      )}
      {isLoading && <Spinner color={theme.Primary} size="large" />}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    videos: { gap: 12, marginTop: 12, paddingHorizontal: 16 },
    header: { ...Typography.l, ...Typography.bold },
    card: { borderRadius: 12, overflow: 'hidden', backgroundColor: theme.CardPrimary },
    title: { ...Typography.s, ...Typography.medium, padding: 12, color: theme.TextPrimary },
    more: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 44,
    },
    moreText: { ...Typography.m, ...Typography.bold, color: theme.Primary },
  });
