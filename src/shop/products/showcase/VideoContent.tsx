/*
 * Puts the main video above a strip of square cards, one for each feature. Both come from a single
 * readVideos call through useResource, so they change together after a fetch. The main one plays
 * inside its box in DemoVideo, whereas a feature card opens its video in full screen and keeps no
 * state of its own.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { Palette, Typography } from '../../../ui/theme';
import { openFullScreenVideo } from '../../../ui/video';
import { useResource } from '../useResource';
import { DemoVideo } from './DemoVideo';
import { type FeatureVideo, readVideos } from './resources';

function FeatureCard({ video }: { video: FeatureVideo }) {
  // Without the default, a video that has no title would be announced and captioned as undefined.
  const { idx, videoId, thumbnailUrl, title = '' } = video;
  // Logs under the same event as DemoVideo does, so the idx at the end is what tells the videos
  // apart there.
  const play = () => {
    CL.logCustom(`${CL.analyticsEvents.button_click.video_HomeDemo}${idx}`);
    openFullScreenVideo(videoId);
  };
  return (
    <Touchable
      accessibilityLabel={`${getLabel('PLAY')}: ${title}`}
      activeOpacity={0.8}
      onPress={play}
      style={styles.card}
    >
      <View style={styles.frame}>
        <Image source={{ uri: thumbnailUrl }} style={StyleSheet.absoluteFill} />
        <View style={styles.disc}>
          <Icon name="play" size={16} color={Palette.PureWhite} />
        </View>
      </View>
      <Text style={styles.title}>{title}</Text>
    </Touchable>
  );
}

/** The service in videos: one of everything, and one of each feature. */
export function VideoContent() {
  // main is an object even before anything is known, so DemoVideo can be drawn at once. features
  // arrive filtered and sorted; with none of them the heading is left out.
  const { main, features } = useResource(readVideos);
  return (
    <View style={styles.block}>
      <View style={styles.main}>
        <DemoVideo videoContent={main} />
      </View>
      {features.length > 0 && (
        <Text accessibilityRole="header" style={styles.heading}>
          {getLabel('TARVO_FEATURES')}
        </Text>
      )}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {features.map((video) => (
          <FeatureCard key={video.videoId} video={video} />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * Width of a card and height of its frame, which makes the frame a square.
 */
const SIZE = 160;

/**
 * The picture fills its frame absolutely and so adds no height; the frame must state its own. The
 * disc comes after the picture and therefore lies on top, a circle since 22 is half of 44.
 */
const styles = StyleSheet.create({
  block: { gap: 16 },
  main: { paddingHorizontal: 16 },
  heading: { ...Typography.l, ...Typography.bold, paddingHorizontal: 16 },
  strip: { gap: 12, paddingHorizontal: 16 },
  card: { width: SIZE, gap: 8 },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    height: SIZE,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Palette.DarkGrey,
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: '#000000B3',
  },
  title: { ...Typography.s, textAlign: 'center' },
});
