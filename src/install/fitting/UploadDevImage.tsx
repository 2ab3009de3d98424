/*
 * Takes a photo of the fitted tracker, or lets the user choose one, and uploads it. Two values
 * decide what is seen: `picture` switches between the camera and the preview, and the upload's
 * `state` picks the row of controls at the bottom. When `canGoOn` allows it, or the upload has
 * failed, the user can continue, and `Fitted` then takes the place of the whole page without a
 * change of route.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../store';
import { BASE64_IMAGE_PREFIX } from '../../store/constants';
import type { CameraHandle } from '../../ui/camera';
import { Button, Icon, Spinner, Touchable } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { Gallery } from '../../ui/pictures';
import { type ThemePalette, useTheme } from '../../ui/theme';
import { choosePhoto } from '../../users';
import { AllowedCamera } from '../box/AllowedCamera';
import { CustomHeader } from '../steps/CustomHeader';
import { useGoneTracker } from '../steps/useGoneTracker';
import { Fitted } from './Fitted';
import { useUpload } from './useUpload';

interface PillProps {
  title: string;
  onPress?: () => void;
  isOutlined?: boolean;
  /**
   * Fills the pill and its border, with the theme's primary colour as the default; an outlined
   * pill ignores it, and `ink` as well.
   */
  color?: string;
  ink?: string;
  children?: ReactNode;
}

/**
 * Without `onPress` a pill only tells something, as the ones for a running and a finished upload
 * do.
 */
function Pill({ title, onPress, isOutlined = false, color, ink, children }: PillProps) {
  const { theme } = useTheme();
  const ground = isOutlined ? theme.Transparent : (color ?? theme.Primary);
  return (
    <Button
      title={title}
      onPress={onPress}
      titleStyle={{ color: isOutlined ? theme.ConstantWhite : (ink ?? theme.TextInverted) }}
      style={[
        styles.pill,
        { backgroundColor: ground, borderColor: isOutlined ? theme.ConstantWhite : ground },
      ]}
      containerStyle={styles.fill}
    >
      {children}
    </Button>
  );
}

/** The last thing to do at the vehicle: a photo of the tracker where it sits. */
export function UploadDevImage() {
  const { theme, styles: own } = useTheme(makeStyles);
  const { bottom } = useSafeAreaInsets();
  const { goBack } = useNavigation();
  const camera = useRef<CameraHandle>(null);
  // A ref, as it counts at once: a second tap before the next render would still see the old value
  // of a state.
  const isTaking = useRef(false);
  // Holds either the camera's file address or a whole data URI from the gallery; the preview and
  // `upload` take both as they are.
  const [picture, setPicture] = useState<string>();
  const [isDone, setDone] = useState(false);
  const { state, canGoOn, upload, forget } = useUpload();
  useGoneTracker();

  const takePicture = async () => {
    if (isTaking.current) return;
    isTaking.current = true;
    // A rejected shot becomes `undefined`, just like a camera that isn't there yet. So the lock
    // below is released in each case, and the user can press the shutter again.
    const taken = await camera.current?.takePicture().catch(() => undefined);
    isTaking.current = false;
    if (taken) setPicture(taken.uri);
  };
  const openImagePicker = async () => {
    const photo = await choosePhoto();
    // The chosen photo comes as bare base64 data, which an image source can't show without the
    // prefix. If nothing was chosen, the camera stays.
    if (photo) setPicture(BASE64_IMAGE_PREFIX + photo.data);
  };
  // Clearing the picture brings the camera back, and `forget` sets the upload to 'waiting', the
  // state whose row holds the gallery and the shutter.
  const retake = () => {
    setPicture(undefined);
    forget();
  };

  // Stands below all the hooks, so that their order is the same in each render. This component
  // stays mounted under `Fitted`, so a photo that is still being sent isn't given up when the user
  // goes on.
  if (isDone) return <Fitted onBack={goBack} />;
  const goOn = <Pill key="on" title={getLabel('CONTINUE')} onPress={() => setDone(true)} />;
  const again = <Pill key="again" isOutlined title={getLabel('RETAKE')} onPress={retake} />;
  const news = (label: 'UPLOADING' | 'UPLOADED', color: string) => (
    <Pill key={label} title={getLabel(label)} color={color} ink={theme.ConstantWhite}>
      {label === 'UPLOADED' ? (
        <Icon name="tick" size={16} color={theme.ConstantWhite} />
      ) : (
        <Spinner size={16} color={theme.ConstantWhite} />
      )}
    </Pill>
  );
  // One row for each state of the upload. While sending, the notice gives way to the continue
  // button after 3000 ms; once sent, the tick is seen for up to 1500 ms first. A failure offers
  // both another try with the same picture and going on without it.
  const bars = {
    waiting: picture
      ? [again, <Pill key="up" title={getLabel('UPLOAD_TEXT')} onPress={() => upload(picture)} />]
      : [
          <Touchable
            key="gallery"
            accessibilityLabel={getLabel('GALLERY')}
            onPress={openImagePicker}
            style={styles.side}
          >
            <Gallery />
          </Touchable>,
          <Touchable
            key="shutter"
            accessibilityLabel={getLabel('TAKE_PICTURE')}
            onPress={takePicture}
            style={own.shutter}
          >
            <View style={own.disc} />
          </Touchable>,
          <View key="balance" style={styles.side} />,
        ],
    sending: canGoOn ? [goOn] : [news('UPLOADING', theme.StatusBackgroundSec)],
    sent: canGoOn ? [goOn] : [news('UPLOADED', theme.SuccessTertiary)],
    failed: picture
      ? [
          <Pill
            key="retry"
            isOutlined
            title={getLabel('UPLOAD_TEXT')}
            onPress={() => upload(picture)}
          />,
          goOn,
        ]
      : [],
  };
  return (
    <View style={own.page}>
      <CustomHeader title={getLabel('DEV_INSTALLATION')} goBack={goBack} />
      <View style={styles.middle}>
        {picture ? (
          <Image
            accessibilityLabel={getLabel('UP_THE_IMG')}
            source={{ uri: picture }}
            resizeMode="contain"
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <AllowedCamera ref={camera} />
        )}
      </View>
      <View accessibilityLiveRegion="polite" style={[styles.bar, { paddingBottom: bottom + 16 }]}>
        {bars[state]}
      </View>
    </View>
  );
}

/**
 * `side` gives the gallery button and the empty view opposite the same width of 44, which keeps
 * the shutter in the middle. Without a bottom inset the pills need 48 + 16 + 16 = 80 and the
 * shutter 96, so `minHeight` gives both rows 104 and the picture above keeps its size.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { flex: 1, justifyContent: 'center' },
  bar: {
    minHeight: 104,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: 16,
    paddingTop: 16,
    paddingHorizontal: 16,
  },
  side: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 48,
    borderRadius: 24,
  },
});

/**
 * The ring leaves 64 - 2 * 3 = 58 inside, so the disc of 50 has a gap of 4 all round.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.ConstantBlack },
    shutter: {
      width: 64,
      height: 64,
      borderRadius: 32,
      borderWidth: 3,
      borderColor: theme.ConstantWhite,
      alignItems: 'center',
      justifyContent: 'center',
    },
    disc: { width: 50, height: 50, borderRadius: 25, backgroundColor: theme.ConstantWhite },
  });
