/*
 * Presents the animation for the current app version once, over a dimmed background. After
 * mounting it fetches the address, measures the picture, waits a moment and then fades and springs
 * it in. The version is stored as done when the user closes the picture or when the answer holds
 * no address; until then, each mount tries again.
 */
import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { AppConfig } from '../../host/config';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { Icon } from '../../ui/kit';
import { type ThemePalette, useTheme } from '../../ui/theme';
import { Users } from '../../users';

const { FEATURE_VERSION } = REALM_KEY_VALUE_KEYS;
/** In ms; the page comes first. */
const LATER = 1000;

/**
 * Compares with the running version, so an update makes the stored value differ and the next
 * animation can come.
 */
const isDone = () => Realm.getValueFromKeyValue(FEATURE_VERSION) === AppConfig.version;
const finish = () => Realm.setKeyValue(FEATURE_VERSION, AppConfig.version);

interface Picture {
  uri: string;
  aspectRatio: number;
}

/** What a new version brings, as an animation that is shown until the user closes it. */
export function NewFeature() {
  const { styles } = useTheme(makeStyles);
  const [picture, setPicture] = useState<Picture>();
  const [opacity] = useState(() => new Animated.Value(0));
  const [scale] = useState(() => new Animated.Value(0.4));

  useEffect(() => {
    if (isDone()) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    let isOpen = true;
    Users.instance.fetchIntroGif().then((answer) => {
      // A failed answer is not stored as done, unlike the empty address below, so the next mount
      // asks again.
      if (!isOpen || !answer.ok) return;
      const uri = answer.data;
      if (!uri) {
        finish();
        return;
      }
      // The size is needed first, as the image gets its height from the ratio: 800 by 400 gives 2.
      // A height of 0 is replaced by the width, which gives 1 instead of a division by zero.
      const show = (width: number, height: number) => {
        timer = setTimeout(
          () => isOpen && setPicture({ uri, aspectRatio: width / (height || width) }),
          LATER,
        );
      };
      // An image that can't be measured is logged and not shown, and the version stays open for
      // another try.
      Image.getSize(uri, show, (error) => CL.logException('introduction of features', error));
    });
    return () => {
      // Clearing the timer isn't enough: the size may arrive after unmounting and start a new one,
      // whose callback then finds `isOpen` false.
      isOpen = false;
      clearTimeout(timer);
    };
  }, []);
  useEffect(() => {
    // The values start at 0 and 0.4 and move only once there is a picture to draw.
    if (!picture) return;
    Animated.parallel([
      Animated.timing(opacity, { toValue: 1, duration: 400, useNativeDriver: true }),
      Animated.spring(scale, { toValue: 1, friction: 4, tension: 200, useNativeDriver: true }),
    ]).start();
  }, [picture, opacity, scale]);

  if (!picture) return null;
  const { uri, aspectRatio } = picture;
  const close = () => {
    CL.logCustom(CL.analyticsEvents.button_click.introGifClose);
    setPicture(undefined);
    finish();
  };
  return (
    <Animated.View style={[styles.backdrop, { opacity }]}>
      <Animated.View style={[styles.box, { transform: [{ scale }] }]}>
        <Image source={{ uri }} resizeMode="contain" style={{ width: '100%', aspectRatio }} />
        <View style={styles.close}>
          <Icon
            name="cancel-1"
            size={24}
            color="#AAAAAA"
            accessibilityLabel={getLabel('CLOSE_VIEW')}
            onPress={close}
          />
        </View>
      </Animated.View>
    </Animated.View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    backdrop: {
      ...StyleSheet.absoluteFill,
      justifyContent: 'center',
      padding: 16,
      backgroundColor: 'rgba(0, 0, 0, 0.3)',
    },
    box: {
      marginTop: 50,
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: theme.CardTertiary,
    },
    close: { position: 'absolute', top: 8, right: 8 },
  });
