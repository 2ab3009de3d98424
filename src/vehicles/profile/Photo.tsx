/*
 * Draws the top of a vehicle's page: its photo, or a sign for its kind, with the name,
 * registration and fuel laid over the lower edge. The sign is drawn first and the photo on top, so
 * the sign remains when there is no photo or it fails to load. The camera button uploads another
 * photo, and the pencil leads to the form for the vehicle's data. Sizes follow from one length,
 * `side`, which depends on the window.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useEvents } from '../../base/bus';
import { CL } from '../../base/services';
import { didWork } from '../../net';
import { getLabel, type Values } from '../../store';
import { kindOf, REALM_KEY_VALUE_KEYS, vehConventions } from '../../store/constants';
import { fuelName } from '../../texts/vehicleNames';
import { useKeyValue } from '../../ui/hooks';
import { Icon, Spinner, Text } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { showUploaderSheet } from '../../ui/uploader';
import { changePhoto, photoPinOf } from '../look/photo';

type Vehicle = Values<'Bikes'>;

/** Make and model of a vehicle, as far as they are known. */
export const modelName = ({ vmk, mo }: Pick<Vehicle, 'vmk' | 'mo'>): string =>
  [vmk, mo].filter(Boolean).join(' ');

/** Phones that are held upright are narrower, in points. */
const WIDE = 480;

/** The vehicle's photo with its name; both can be changed here. */
export function Photo({ vehicle }: { vehicle: Vehicle }) {
  // In a window 400 wide `side` is 400. In one of 1200 by 800 it is 0.4 * 800 = 320, and the photo
  // no longer fills the width.
  const { theme, styles } = useTheme(makeStyles);
  const { width, height } = useWindowDimensions();
  // As wide as a phone, but a computer's window has to show more than a photo.
  const side = width < WIDE ? width : 0.4 * height;
  const { navigate } = useNavigation();
  const [isUploading, setUploading] = useState(false);
  // Holds the address that failed rather than a flag, so a photo with another address is tried at
  // once, without a reset.
  const [absent, setAbsent] = useState<string>();
  useKeyValue(REALM_KEY_VALUE_KEYS.CACHED_VEH(vehicle.idx));
  const { uri, standIn } = photoPinOf(vehicle);

  // On a new connection it may come after all.
  useEvents({ UPDATE_MWC: () => setAbsent(undefined) });

  // `isUploading` is set once a photo has been chosen, not when the sheet opens, so closing the
  // sheet without a choice leaves the camera button as it was.
  const replacePhoto = () => {
    CL.logCustom(CL.analyticsEvents.button_click.veh_profile_upload_img);
    showUploaderSheet(getLabel('UPLOAD_IMAGE'), { camera: true, gallery: true }, async (photo) => {
      setUploading(true);
      didWork(await changePhoto(vehicle.idx, photo));
      setUploading(false);
    });
  };
  // An object has no make and model to show, so its title is a fixed label.
  const isObject = vehicle.typ === vehConventions.other;
  const hasPhoto = uri !== standIn;
  // An object rides on something, mostly on a car.
  const { glyph } = kindOf(isObject ? vehConventions.car : vehicle.typ);
  // Empty parts are filtered out first, so that no separator is left over when the registration or
  // the fuel is unknown.
  const details = [vehicle.reg, fuelName(vehicle)].filter(Boolean).join(' | ');
  // Made once and placed once: beside the details, or beside the title when there are none.
  const pencil = (
    <Icon
      name="edit"
      size={16}
      color={theme.Primary}
      accessibilityLabel={getLabel('EDIT_VEHICLE')}
      onPress={() => navigate('AddVehicle', { selectedVehicle: vehicle, from: 'VehicleEditor' })}
    />
  );
  // Without a photo the area is lower: 300 instead of 400 for a `side` of 400. A photo that fails
  // to load keeps the full height, since `hasPhoto` looks at the address alone, so the page below
  // does not jump.
  return (
    <View style={{ height: hasPhoto ? side : 0.75 * side }}>
      <LinearGradient
        colors={[theme.WindowGradient1, theme.Background]}
        style={[StyleSheet.absoluteFill, styles.none, { paddingTop: 0.16 * side }]}
      >
        <Icon name={glyph} size={side / 3} color={theme.DisabledTertiary} />
      </LinearGradient>
      {hasPhoto && uri !== absent && (
        <Image
          source={{ uri }}
          onError={() => setAbsent(uri)}
          style={[styles.photo, { width: side, height: side }]}
        />
      )}
      <LinearGradient
        // On a small phone it would hide the lower half of the sign that stands for a photo.
        colors={[`${theme.Background}00`, hasPhoto ? theme.Background : `${theme.Background}00`]}
        locations={[0, 0.3]}
        style={styles.names}
      >
        <View style={styles.camera}>
          {isUploading ? (
            <Spinner size="small" color={theme.Primary} />
          ) : (
            <Icon
              name="camera-outline"
              size={24}
              color={theme.TextPrimary}
              accessibilityLabel={getLabel('UPLOAD_IMAGE')}
              onPress={replacePhoto}
            />
          )}
        </View>
        <View style={styles.line}>
          <Text accessibilityRole="header" style={styles.title}>
            {isObject ? getLabel('TARVO_WISP') : modelName(vehicle)}
          </Text>
          {!details && pencil}
        </View>
        {!!details && (
          <View style={styles.line}>
            <Text style={styles.registration}>{details}</Text>
            {pencil}
          </View>
        )}
      </LinearGradient>
    </View>
  );
}

/**
 * `names` is absolute and comes last, so it lies over the photo. `photo` centres itself because it
 * is narrower than its parent in a wide window. The gradient adds two digits for opacity to
 * `Background`, which therefore has to be a six-digit hex colour.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    names: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      paddingTop: 24,
      paddingHorizontal: 16,
    },
    none: { alignItems: 'center' },
    photo: { alignSelf: 'center' },
    camera: {
      alignSelf: 'flex-end',
      alignItems: 'center',
      justifyContent: 'center',
      width: 48,
      height: 48,
      borderRadius: 24,
      backgroundColor: theme.CardTertiary,
    },
    title: { ...Typography.bold, flexShrink: 1, fontSize: 24, lineHeight: 30 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    registration: { ...Typography.l, color: theme.TextSecondary },
  });
