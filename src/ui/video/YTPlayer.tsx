import { useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { CL, MC } from '../../base/services';
import { settings } from '../../base/settings';
import { openAddress } from '../../platform';
import { getLabel } from '../../store/labels';
import { Icon, Text, TextButton, Touchable } from '../kit';
import { useIsAside } from '../overlay';
import { Palette, useTheme } from '../theme';
import { HostedVideo, type VideoPlayer } from './HostedVideo';
import { type Clip, isVideoId } from './playerPage';
import { Seekbar } from './Seekbar';
import { Thumbnail } from './Thumbnail';

interface PlayingProps extends Clip {
  /** Without them the video is as wide as there is room, and keeps 16:9. */
  videoHeight?: number;
  videoWidth?: number;
  /** Fills an upright screen sideways. */
  landscape?: boolean;
  showCloseBtn?: boolean;
  /** Has the button also in landscape. */
  showFullscreenBtn?: boolean;
  /** The video has ended, or was closed. */
  setInactive?: () => void;
  /** The video was closed at so many seconds. */
  onClose?: (position: number) => void;
  /** Told the last position that was shown. */
  cleanUp?: (position: number) => void;
  onFullScreen?: () => void;
}

export interface YTPlayerProps extends PlayingProps {
  title?: string;
  /** Shows a picture, which begins the video when it is pressed. */
  isActive?: boolean;
  setActive?: () => void;
  thumbnail?: string;
  /** The analytics event of that press. */
  analyticsPrefix?: string;
}

/** A hosted video, or its picture for as long as it isn't active. */
export function YTPlayer({
  title,
  isActive = true,
  setActive,
  thumbnail,
  analyticsPrefix,
  ...playing
}: YTPlayerProps) {
  const { videoId } = playing;
  if (!isVideoId(videoId)) return null;
  if (isActive) return <Playing key={videoId} {...playing} />;
  const start = () => {
    if (analyticsPrefix) CL.logCustom(analyticsPrefix, { videoId });
    setActive?.();
  };
  return <Thumbnail videoId={videoId} picture={thumbnail} title={title} onPress={start} />;
}

function Playing({ landscape = false, videoHeight, videoWidth, ...props }: PlayingProps) {
  const { theme } = useTheme();
  const window = useWindowDimensions();
  const size =
    videoHeight || videoWidth ? { height: videoHeight, width: videoWidth } : styles.natural;
  const video = (
    <View style={[styles.box, size]}>
      <Video landscape={landscape} {...props} />
    </View>
  );
  if (!landscape) return video;
  const isUpright = window.height > window.width;
  return (
    <View style={[StyleSheet.absoluteFill, styles.screen, { backgroundColor: theme.Background }]}>
      <StatusBar hidden />
      <View style={isUpright && styles.sideways}>{video}</View>
    </View>
  );
}

/** The video with what it is controlled by. */
function Video({
  videoId,
  startTime,
  endTime,
  landscape = false,
  showCloseBtn = false,
  showFullscreenBtn = false,
  setInactive,
  onClose,
  cleanUp,
  onFullScreen,
}: PlayingProps) {
  const player = useRef<VideoPlayer>(null);
  const [duration, setDuration] = useState(1);
  const [play, setPlay] = useState(true);
  const [ready, setReady] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const isAside = useIsAside();
  useEffect(() => {
    if (isAside) player.current?.pause();
  }, [isAside]);

  const onState = (state: string) => {
    setReady(state !== 'ended');
    setPlay(state === 'playing' || (state === 'unstarted' && play));
    if (state === 'ended') setInactive?.();
  };
  const toggle = () => {
    if (play) player.current?.pause();
    else player.current?.play();
    setPlay(!play);
  };
  const close = () => {
    onClose?.(player.current?.position ?? 0);
    setReady(false);
    setInactive?.();
  };
  const fillScreen = () => {
    // Two players would be heard at once.
    player.current?.pause();
    const position = player.current?.position;
    openFullScreenVideo(videoId, true, setInactive, onFullScreen, undefined, position);
  };
  return (
    <>
      {hasFailed ? (
        <View style={styles.failure}>
          <Text style={styles.text}>{getLabel('VIDEO_FAILED')}</Text>
          <TextButton
            title={getLabel('TRY_AGAIN')}
            titleColor={Palette.PureWhite}
            onPress={() => setFailed(false)}
          />
        </View>
      ) : (
        <>
          <HostedVideo
            ref={player}
            clip={{ videoId, startTime, endTime }}
            onState={onState}
            onDuration={setDuration}
            onFail={() => {
              setReady(false);
              setFailed(true);
            }}
          />
          <Touchable
            accessibilityLabel={getLabel(play ? 'PAUSE' : 'PLAY')}
            activeOpacity={1}
            onPress={toggle}
            style={[StyleSheet.absoluteFill, styles.centered]}
          >
            {!play && <Icon name="play" size={25} color={Palette.PureWhite} />}
          </Touchable>
        </>
      )}
      {ready && (
        <View style={styles.bar}>
          <Seekbar playerRef={player} duration={duration} cleanUp={cleanUp} />
          {/* The host's logo is here, and leads to its own page. */}
          {play ? (
            <View style={styles.logo} />
          ) : (
            <Touchable
              accessibilityLabel={getLabel('WATCH_AT_HOST')}
              onPress={() => openAddress(settings.videoPages + videoId)}
              style={styles.logo}
            />
          )}
        </View>
      )}
      {!hasFailed && (showFullscreenBtn || !landscape) && (
        <Touchable
          accessibilityLabel={getLabel('FULL_SCREEN')}
          onPress={fillScreen}
          style={[
            styles.fullScreen,
            showFullscreenBtn && !landscape ? { left: 14 } : { right: 24 },
          ]}
        >
          <Icon name="fullscreen" size={30} color={Palette.PureWhite} />
        </Touchable>
      )}
      {(landscape || showCloseBtn) && (
        <Touchable
          accessibilityLabel={getLabel('CLOSE_VIEW')}
          onPress={close}
          style={[
            styles.close,
            landscape && showCloseBtn ? { top: '32%', left: 8 } : { top: '10%', left: 10 },
          ]}
        >
          <Icon name="arrleft" size={18} color={Palette.PureWhite} />
        </Touchable>
      )}
    </>
  );
}

const VIEWER = 'fullScreenViewer';

interface ViewerProps extends Clip {
  landscape: boolean;
  setInactive: () => void;
  onClose?: () => void;
}

function Viewer({ landscape, ...video }: ViewerProps) {
  const { width, height } = useWindowDimensions();
  const [short, long] = width < height ? [width, height] : [height, width];
  const size = landscape
    ? { videoWidth: long, videoHeight: short }
    : { videoWidth: width, videoHeight: height };
  return <YTPlayer {...video} {...size} landscape={landscape} showCloseBtn />;
}

/** Plays a video over the whole screen, from its beginning or from a moment of it in seconds. */
export function openFullScreenVideo(
  videoId: string,
  landscape = false,
  onInactive?: () => void,
  onOpen?: () => void,
  onClosed?: () => void,
  startTime?: number,
): void {
  if (!isVideoId(videoId)) return;
  onOpen?.();
  const setInactive = () => {
    onInactive?.();
    MC.close(VIEWER);
  };
  MC.open({
    key: VIEWER,
    style: { padding: 0 },
    content: (
      <Viewer
        videoId={videoId}
        startTime={startTime}
        landscape={landscape}
        setInactive={setInactive}
        onClose={onClosed}
      />
    ),
    onRequestClose: () => onClosed?.(),
  });
}

/** A browser would take a finger that goes along the turned video for the wish to scroll. */
const OWN_GESTURE = { touchAction: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: Palette.PureBlack },
  natural: { width: '100%', aspectRatio: 16 / 9 },
  screen: { alignItems: 'center', justifyContent: 'center' },
  sideways: { transform: [{ rotate: '90deg' }], ...OWN_GESTURE },
  centered: { alignItems: 'center', justifyContent: 'center' },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 16 },
  text: { textAlign: 'center', color: Palette.PureWhite },
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
  },
  logo: { width: 105, height: 44 },
  fullScreen: {
    position: 'absolute',
    bottom: 44,
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
  },
  close: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: 52,
    height: 52,
    borderRadius: 26,
    backgroundColor: Palette.PureBlack,
  },
});
