/*
 * Offers a link that opens one part of the installation video over the full size of the window.
 * `VideoLink` finds the video and hands its id and the two times to `Part`; opening and closing
 * meet in the one key, `VIDEO`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MC } from '../../base/services';
import { settings } from '../../base/settings';
import { getLabel } from '../../store';
import { Icon, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { YTPlayer } from '../../ui/video';
import { useResources } from '../mechanic/useResources';

/**
 * `MC.open` and `MC.close` have to use the same key, or the arrow and the player couldn't close
 * what the link has opened.
 */
const VIDEO = 'FULL_VIDEO';

interface PartProps {
  /** The part of the installation's video that is played, in seconds. */
  from: number;
  /**
   * Counted from the start of the video, not from `from`: 30 and 138 play 108 seconds.
   */
  to: number;
}

const close = () => MC.close(VIDEO);

/**
 * The player gets what the inset and the head leave: a window 800 high with an inset of 40 gives
 * 800 - 40 - 52 = 708. The 52 is the height of `head` in the styles, so both have to change
 * together.
 */
function Part({ videoId, from, to }: PartProps & { videoId: string }) {
  const { theme, styles } = useTheme(makeStyles);
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[StyleSheet.absoluteFill, { paddingTop: top, backgroundColor: theme.Background }]}>
      <View style={styles.head}>
        <Icon
          name="arrleft"
          size={20}
          color={theme.TextPrimary}
          accessibilityLabel={getLabel('BACK_TEXT')}
          onPress={close}
        />
      </View>
      <YTPlayer
        videoId={videoId}
        startTime={from}
        endTime={to}
        videoWidth={width}
        videoHeight={height - top - 52}
        setInactive={close}
      />
    </View>
  );
}

/** Shows how a step is done; without a video there is nothing to press. */
export function VideoLink(part: PartProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { video } = useResources();
  // The setting goes first; the video from the resources is used only when the setting is empty.
  const videoId = settings.installationVideo || video;
  if (!videoId) return null;
  const open = () =>
    MC.open({ key: VIDEO, style: { padding: 0 }, content: <Part videoId={videoId} {...part} /> });
  return (
    <Touchable onPress={open} style={styles.link}>
      <Icon name="play" size={16} color={theme.Primary} />
      <Text style={styles.text}>{getLabel('WATCH_VID')}</Text>
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    head: { height: 52, justifyContent: 'center', alignItems: 'flex-start', paddingLeft: 16 },
    link: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 44,
    },
    text: { ...Typography.m, ...Typography.bold, color: theme.Primary },
  });
