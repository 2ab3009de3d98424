import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { Icon, Text, TouchableScale } from '../../../ui/kit';
import { openPage } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { shellNeeds } from '../../needs';

/** In ms; the page comes before the map. */
const MAP_AFTER = 1000;

interface FreeLocationProps {
  /** A finger on the map moves that, and not the page. */
  onMapTouch: (isTouched: boolean) => void;
}

/** Where the phone is, and the way to the rides that it records. */
export function FreeLocation({ onMapTouch }: FreeLocationProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [hasMap, setMap] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setMap, MAP_AFTER, true);
    return () => clearTimeout(timer);
  }, []);
  const PhoneRideMap = shellNeeds.get('PhoneRideMap');
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.freeHome_LiveLocation);
    openPage('DemoRidesStack');
  };
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('RECORD_RIDE_W_TARVO')}
        </Text>
        <Icon name="bikeiconheader" size={18} color={theme.Primary} />
      </View>
      <Text style={styles.text}>{getLabel('PHONE_A_GPS_DEVICE')}</Text>
      {PhoneRideMap && (
        <View
          onTouchStart={() => onMapTouch(true)}
          onTouchEnd={() => onMapTouch(false)}
          onTouchCancel={() => onMapTouch(false)}
          style={styles.map}
        >
          {hasMap && <PhoneRideMap />}
        </View>
      )}
      <TouchableScale disableBg activeScale={0.98} onPress={open} style={styles.button}>
        <LinearGradient
          colors={[theme.VelmarBackground1, theme.VelmarBackground2]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0.6 }}
          style={styles.inner}
        >
          <View style={styles.words}>
            <Text style={[Typography.s, Typography.bold]}>{getLabel('GO_TO_DASH')}</Text>
            <Text style={styles.small}>{getLabel('REC_RIDES_DESC')}</Text>
          </View>
          <Icon name="arrright" size={12} color={theme.Primary} />
        </LinearGradient>
      </TouchableScale>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      gap: 4,
      padding: 16,
      borderWidth: 0.5,
      borderRadius: 12,
      borderColor: theme.BorderPrimary,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    title: { ...Typography.bold, flexShrink: 1, fontSize: 16, color: theme.Primary },
    text: { ...Typography.m, color: theme.TextSecondary },
    map: { height: 200, marginTop: 12, borderRadius: 14, overflow: 'hidden' },
    button: {
      marginTop: 12,
      borderWidth: 0.5,
      borderRadius: 8,
      borderColor: theme.BorderPrimary,
      overflow: 'hidden',
    },
    inner: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
    words: { flex: 1, gap: 2 },
    small: { ...Typography.s, color: theme.TextSecondary },
  });
