/*
 * Draws a bordered box with two centred titles over a player or a still picture. The record comes
 * from readVideos through VideoContent and may be an empty object, so each field used here can be
 * undefined. isVideoId alone decides on the player; without a fitting id the picture takes its
 * place, and without a picture the titles stand alone. Whether the video plays is one flag held
 * here, which the player changes through callbacks.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { DynamicLabel, Icon } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { isVideoId, YTPlayer } from '../../../ui/video';
import type { Videos } from './resources';

/** What is said until the servers have counted them. */
const CUSTOMERS = 55_000;

/** Introduces the service: in numbers, and in a video. */
export function DemoVideo({ videoContent }: { videoContent: NonNullable<Videos['main']> }) {
  const { theme, styles } = useTheme(makeStyles);
  const [isPlaying, setPlaying] = useState(false);
  // A customerCount of 0 is treated like a missing one: both titles read 55000+, while 70000 gives
  // 70000+.
  const { idx, videoId, image, customerCount } = videoContent;
  // Going to full screen stops the inline player too, since both callbacks end here.
  const stop = () => setPlaying(false);
  // The idx is joined to the event's name, so idx 3 logs a name that ends in 3.
  const play = () => {
    CL.logCustom(`${CL.analyticsEvents.button_click.video_HomeDemo}${idx}`);
    setPlaying(true);
  };
  const accent = { style: styles.accent };
  return (
    <View style={styles.box}>
      <View style={styles.texts}>
        <DynamicLabel
          name="DEMO_VID_TITLE"
          dynamicArr={[`${customerCount || CUSTOMERS}+`]}
          style={styles.title}
          dynamicContentProps={accent}
        />
        <View style={styles.line}>
          <DynamicLabel
            name="DEMO_VID_TITLE_1"
            dynamicArr={['Smart']}
            style={styles.title}
            dynamicContentProps={accent}
          />
          <Icon name="bikeiconheader" size={20} color={theme.TextPrimary} style={styles.bike} />
        </View>
      </View>
      {isVideoId(videoId) ? (
        <YTPlayer
          videoId={videoId}
          thumbnail={image}
          isActive={isPlaying}
          setActive={play}
          setInactive={stop}
          showFullscreenBtn
          onFullScreen={stop}
        />
      ) : (
        image && <Image source={{ uri: image }} style={styles.picture} />
      )}
    </View>
  );
}

/**
 * The picture's height follows from its width: 320 wide makes 180 high. Hidden overflow cuts the
 * player and the picture to the round corners.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    box: {
      borderWidth: 1,
      borderRadius: 15,
      borderColor: theme.BorderPrimary,
      backgroundColor: theme.CardTertiary,
      overflow: 'hidden',
    },
    texts: { alignItems: 'center', gap: 4, padding: 16 },
    line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
    title: { ...Typography.l, textAlign: 'center' },
    accent: { ...Typography.bold, color: theme.Primary },
    bike: { opacity: 0.5 },
    picture: { width: '100%', aspectRatio: 16 / 9 },
  });
