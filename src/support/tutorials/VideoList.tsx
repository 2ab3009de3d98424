/*
 * Draws the videos handed over by the route as a scrolling column of cards, each with a player, a
 * title and, where there is one, a description. The list holds the index of the playing video, and
 * the players report to it when they start or stop.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { Text } from '../../ui/kit';
import { useParams } from '../../ui/navigation';
import { card, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { YTPlayer } from '../../ui/video';

const EDGE = 16;
/**
 * Stands for no video, as no index in a list is negative.
 */
const NONE = -1;

/** The videos of one category, of which one plays at a time. */
export function VideoList() {
  const { styles } = useTheme(makeStyles);
  const { videos } = useParams<'VideoList'>();
  const { width } = useWindowDimensions();
  // One index for the whole list keeps two videos from being active together: setting it to 2
  // makes the player at 0 inactive in the same render.
  const [active, setActive] = useState(NONE);
  // Takes off the page's padding on both sides. A window 360 wide gives 328, and at 16:9 a height
  // of 184.5.
  const videoWidth = width - 2 * EDGE;
  return (
    <ScrollView bounces={false} overScrollMode="never" contentContainerStyle={styles.page}>
      {videos.map(({ ytvid, title, desc }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a video is its place in the list
        <View key={i} style={styles.video}>
          <YTPlayer
            videoId={ytvid}
            title={title}
            isActive={i === active}
            setActive={() => setActive(i)}
            setInactive={() => setActive(NONE)}
            videoWidth={videoWidth}
            videoHeight={(videoWidth * 9) / 16}
            analyticsPrefix={CL.analyticsEvents.button_click.tutorialVideos}
          />
          <View style={styles.texts}>
            <Text style={styles.title}>{title}</Text>
            {desc ? (
              <Text numberOfLines={3} style={styles.desc}>
                {desc}
              </Text>
            ) : null}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * In video, the zeros follow the spread of card and so override it, which lets the player reach
 * the card's edges.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: EDGE, padding: EDGE },
    video: { ...card(theme), gap: 0, padding: 0, overflow: 'hidden' },
    texts: { gap: 4, padding: 16 },
    title: { ...Typography.l, ...Typography.bold },
    desc: { ...Typography.m, color: theme.TextSecondary },
  });
