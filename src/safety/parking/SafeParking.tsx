/*
 * Shows two faces of one screen around a round button: an introduction while nothing is guarded,
 * and the guarded vehicle with its actions once something is. The parking hook supplies the guard,
 * the state of the count and the actions, and the screen fades between the two faces according to
 * whether a guard is active. Pressing the circle starts a parking, and the lower button ends it.
 * The header button leads to the schedules, and an alert appears at the foot when the vehicle is
 * moving.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useLayoutEffect } from 'react';
import { Animated, Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { isTwoWheeler } from '../../store/constants';
import { useSelectedVehicle } from '../../ui/hooks';
import { Icon, Text, TextButton, Touchable } from '../../ui/kit';
import { openPage, useNavigation } from '../../ui/navigation';
import { useRun } from '../../ui/pictures/Pulse';
import { IntroFourWheeler, IntroTwoWheeler } from '../../ui/pictures/safeParking';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { isInstant, type SafeParkingRow, safeParkingsOf } from '../triggers/rows';
import { ActivationCircle, Glow, useButtonSize } from './ActivationCircle';
import { Fade } from './Fade';
import { Parked } from './Parked';
import { showPhoto, takePhoto } from './photo';
import { Scaled } from './Scaled';
import { SPActivationStatus } from './SPActivationStatus';
import { clockTime, windowText } from './times';
import { useParking } from './useParking';

/** Since when a parking is active, or from when to when, and what its schedule is called. */
function linesOf(parking: SafeParkingRow | undefined): string[] {
  // The screen may already count as active before the row of the guard has arrived; it then shows
  // no lines, and the button that ends the guard stays disabled.
  if (!parking) return [];
  // An instant parking without a starting time of its own falls back on the row's timestamp.
  if (isInstant(parking)) return [getLabel('GUARDED_SINCE', clockTime(parking.sts ?? parking.ts))];
  // A schedule gives its window first and its name second, and they are drawn in that order.
  return [windowText(parking), parking.nm];
}

/** Comes and goes as long as nothing is under guard. */
function Calling() {
  const opacity = useRun(1000, true);
  // The glow is a fifth larger than the button, and the screen places it a tenth of the button
  // lower, which centres it: around a button of 100 it measures 120 and reaches 10 beyond each
  // side.
  const size = useButtonSize() * 1.2;
  return (
    <Animated.View style={{ width: size, height: size, opacity }}>
      <Glow />
    </Animated.View>
  );
}

/** Guards the selected vehicle while it stands parked: at once, or as a schedule says. */
export function SafeParking() {
  const { theme, styles } = useTheme(makeStyles);
  const { setOptions } = useNavigation();
  const { width, height } = useWindowDimensions();
  const button = useButtonSize();
  const vehicle = useSelectedVehicle();
  // With 0 for no vehicle, the hooks below can run on each render before the early return;
  // returning sooner would change their number between renders.
  const vid = vehicle?.idx ?? 0;
  // The guard is the parking row itself, while the flags describe what to show; the two need not
  // change at the same moment, so code below checks the guard before it reads from it.
  const { guard, isActive, isEnding, isMoving, start, end, count } = useParking(vid);
  // A layout effect puts the button into the header before the screen is painted, so the header
  // does not appear without it first. It runs again when the vehicle or the theme changes, since
  // the button closes over both.
  useLayoutEffect(() => {
    const openSchedules = () => {
      CL.logCustom(CL.analyticsEvents.button_click.sp_schedule_header);
      // Read at the press and not while drawing, so a schedule added since then counts. Instant
      // parkings do not, and a vehicle that has only those is led to the page for adding one.
      const hasSchedule = safeParkingsOf(vid).some((parking) => !isInstant(parking));
      openPage(hasSchedule ? 'ScheduledSafeParking' : 'AddSafeParking');
    };
    setOptions({
      headerRight: () => (
        <TextButton
          title={getLabel('SCHEDULE')}
          titleColor={theme.Primary}
          titleStyle={Typography.bold}
          containerStyle={styles.schedule}
          onPress={openSchedules}
        />
      ),
    });
  }, [vid, theme, styles, setOptions]);
  // Must stay below all the hooks; from here on the vehicle is known to exist.
  if (!vehicle) return null;

  // A tenth of the height is kept free at the bottom. The button and the actions stand on top of
  // it, and the alert about a moving vehicle fills it, so the alert covers neither.
  const foot = height * 0.1;
  // The texts below the picture need the rest of a low window.
  const pictureHeight = Math.min(height * 0.25, height - 460);
  // Both pictures are drawn in the same 328 by 212 box below. At a height of 800 the room is the
  // smaller of 200 and 340, so 200; at 600 it is the smaller of 150 and 140, so 140.
  const Picture = isTwoWheeler(vehicle.typ) ? IntroTwoWheeler : IntroFourWheeler;
  // A photo decides two things: it becomes the badge on the circle, and it removes the offer to
  // take one. That offer also needs an instant guard, so a schedule without a photo does not show
  // it.
  const photo = guard?.img;
  return (
    <View style={styles.page}>
      <Fade isShown={!isActive} style={[StyleSheet.absoluteFill, { bottom: foot + button + 12 }]}>
        <ScrollView contentContainerStyle={styles.introduction}>
          {!isEnding && <SPActivationStatus noInstant style={styles.status} />}
          <Scaled size={[328, 212]} within={[width - 32, pictureHeight]}>
            <Picture />
          </Scaled>
          <Text accessibilityRole="header" style={styles.heading}>
            {getLabel('SET_SAFE_PARK_HEADING')}
          </Text>
          <Text style={styles.text}>{getLabel('SP_DESC')}</Text>
        </ScrollView>
      </Fade>
      <Fade isShown={isActive} style={styles.info}>
        <Text style={styles.text}>{getLabel('IGN_TOW_INFO')}</Text>
      </Fade>

      <View style={[styles.stand, { bottom: foot }]}>
        <Fade isShown={!isActive} style={[styles.glow, { bottom: -button * 0.1 }]}>
          <Calling />
        </Fade>
        <ActivationCircle
          text={count.text}
          isCounting={count.isCounting}
          isGrown={isActive}
          rise={height / 4.25}
          colors={[theme.ParkButtonGradient1, theme.ParkButtonGradient2]}
          onPress={start}
          badge={
            photo && (
              <Touchable
                accessibilityLabel={getLabel('VIEW_PHOTO')}
                onPress={() => {
                  // Logged before the photo opens; the handler exists only while there is a photo,
                  // so it needs no check of its own.
                  CL.logCustom(CL.analyticsEvents.button_click.sp_image_preview);
                  showPhoto(photo);
                }}
              >
                <Image source={{ uri: photo }} style={styles.photo} />
              </Touchable>
            )
          }
        >
          <Parked vehicle={vehicle} lines={linesOf(guard)} />
        </ActivationCircle>
      </View>

      <Fade isShown={isActive} style={[styles.actions, { bottom: foot }]}>
        {guard && isInstant(guard) && !photo && (
          <Touchable onPress={() => takePhoto(guard)} style={styles.upload}>
            <Icon name="add-img" size={20} color={theme.Primary} />
            <Text style={styles.link}>{getLabel('UP_VEH_IMG')}</Text>
          </Touchable>
        )}
        <Touchable disabled={!guard} onPress={end}>
          <LinearGradient
            colors={[theme.ParkButtonGradient1, theme.ParkButtonGradient2]}
            style={styles.end}
          >
            <Text style={styles.endText}>
              {getLabel(guard && !isInstant(guard) ? 'DEACTIVE_SP_TODAY' : 'DEACTIVATE_SP')}
            </Text>
          </LinearGradient>
        </Touchable>
      </Fade>
      {isMoving && (
        <View accessibilityRole="alert" style={[styles.error, { height: foot }]}>
          <Icon name="err" size={16} color={theme.Error} />
          <Text style={{ color: theme.Error }}>{getLabel('VEH_MOVING_ERR')}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * Most parts are placed absolutely because both faces share the same space, and one fades out
 * while the other fades in. Clipping the page keeps what moves or glows past its edge out of
 * sight. The distances that depend on the window or the button are added where the parts are
 * drawn.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, overflow: 'hidden' },
    // A long title ends behind it.
    schedule: { paddingHorizontal: 16 },
    introduction: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 12,
      padding: 16,
    },
    status: { alignSelf: 'stretch' },
    heading: { ...Typography.xl, ...Typography.bold, textAlign: 'center' },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextSecondary },
    info: { position: 'absolute', top: 16, left: 24, right: 24 },
    stand: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
    glow: { position: 'absolute' },
    photo: {
      width: 40,
      height: 40,
      borderWidth: 1,
      borderRadius: 20,
      borderColor: theme.BorderPrimary,
    },
    actions: { position: 'absolute', left: 16, right: 16, gap: 16 },
    upload: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 12,
      minHeight: 44,
    },
    link: { ...Typography.m, ...Typography.medium, flexShrink: 1, color: theme.Primary },
    end: { minHeight: 48, justifyContent: 'center', borderRadius: 8, padding: 8 },
    endText: { ...Typography.xl, ...Typography.bold, textAlign: 'center', color: theme.Error },
    error: {
      position: 'absolute',
      left: 16,
      right: 16,
      bottom: 0,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
    },
  });
