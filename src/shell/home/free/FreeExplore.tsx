import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { GlyphName } from '../../../base/glyphs';
import { CL } from '../../../base/services';
import { tellsTethering } from '../../../host';
import { getLabel, type LabelKey, type Values } from '../../../store';
import { hasFuelTank } from '../../../store/constants';
import { Icon, Text, Touchable, TouchableScale } from '../../../ui/kit';
import { openPage } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { ProductIcon } from './ProductIcon';
import { showUnlockSheet } from './UnlockSheet';

export interface FreeFeature {
  label: LabelKey;
  /** What analytics call it. */
  name: string;
  glyph?: GlyphName;
  /** Absent: it needs a tracker. */
  route?: string;
  /** Only for what burns fuel. */
  needsTank?: boolean;
}

const FEATURES: readonly FreeFeature[] = [
  { label: 'PRODUCTS', name: 'Products', route: 'ProductsStack' },
  { label: 'FUEL_LOG', name: 'FuelLogs', glyph: 'fuellog', route: 'FuelLog', needsTank: true },
  { label: 'DOCUMENT_FOLDER', name: 'Documents', glyph: 'folder', route: 'Documents' },
  { label: 'SHARED_RIDE_TITLE', name: 'SharedRides', glyph: 'startshare', route: 'ShareTab' },
  { label: 'VOICE_MONITOR_HEADER', name: 'VoiceMonitor', glyph: 'voice' },
  { label: 'REMOTE_N_ENGINE_OFF', name: 'EngineLock', glyph: 'relay' },
  ...(tellsTethering
    ? [{ label: 'NETWORK_BOOSTER', name: 'NetBooster', glyph: '4g' } as const]
    : []),
  { label: 'EMER', name: 'Emergency', glyph: 'emergency-1' },
  { label: 'SPEED_ALERT_HEADING', name: 'Overspeed', glyph: 'overspeed' },
  { label: 'GEO_FENCE_HEADING', name: 'Geofence', glyph: 'geofence' },
];

const isFree = ({ route }: FreeFeature) => route !== undefined;

function open(feature: FreeFeature): void {
  CL.logCustom(`freeExplore_${feature.name}`);
  if (feature.route) openPage(feature.route);
  else showUnlockSheet(feature, () => openPage('ProductsStack'));
}

function Entry({ feature }: { feature: FreeFeature }) {
  const { theme, styles } = useTheme(makeStyles);
  const { label, glyph } = feature;
  const isLocked = !isFree(feature);
  return (
    <TouchableScale
      disableBg
      activeScale={0.95}
      friction={5}
      onPress={() => open(feature)}
      style={styles.entry}
    >
      <View style={isLocked && styles.locked}>
        {glyph ? <Icon name={glyph} size={28} color={theme.TextSecondary} /> : <ProductIcon />}
      </View>
      {isLocked && (
        <View style={styles.lock}>
          <Icon name="lock-1" size={10} color={theme.Primary} />
        </View>
      )}
      <Text style={styles.label}>{getLabel(label)}</Text>
    </TouchableScale>
  );
}

/** What can be done without a tracker, and folded away what else there would be with one. */
export function FreeExplore({ vehicle }: { vehicle?: Values<'Bikes'> }) {
  const { theme, styles } = useTheme(makeStyles);
  const [isOpen, setOpen] = useState(false);
  const [fold] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(0);
  const hasTank = !!vehicle && hasFuelTank(vehicle);
  const free = FEATURES.filter((feature) => isFree(feature) && (hasTank || !feature.needsTank));
  const toggle = () => {
    setOpen(true);
    Animated.timing(fold, {
      toValue: isOpen ? 0 : 1,
      duration: 300,
      useNativeDriver: false,
    }).start(() => setOpen(!isOpen));
  };
  return (
    <View style={styles.frame}>
      <View style={styles.card}>
        <Text accessibilityRole="header" style={styles.heading}>
          {getLabel('EXPLORE_MORE')}
        </Text>
        <View style={styles.row}>
          {free.map((feature) => (
            <Entry key={feature.name} feature={feature} />
          ))}
        </View>
        <Animated.View
          style={{
            overflow: 'hidden',
            opacity: fold,
            height: fold.interpolate({ inputRange: [0, 1], outputRange: [0, height] }),
          }}
        >
          {isOpen && (
            <View
              onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
              style={[styles.row, styles.more]}
            >
              {FEATURES.filter((feature) => !isFree(feature)).map((feature) => (
                <Entry key={feature.name} feature={feature} />
              ))}
            </View>
          )}
        </Animated.View>
      </View>
      <Touchable hitSlop={10} aria-expanded={isOpen} onPress={toggle} style={styles.toggle}>
        <Text style={styles.toggleText}>{getLabel(isOpen ? 'VIEW_LESS' : 'VIEW_MORE')}</Text>
        <View style={isOpen && styles.turned}>
          <Icon name="chevron-down" size={6} color={theme.TextSecondary} />
        </View>
      </Touchable>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    frame: { paddingBottom: 12 },
    card: {
      paddingTop: 16,
      paddingBottom: 20,
      borderWidth: 0.5,
      borderRadius: 12,
      borderColor: theme.BorderPrimary,
    },
    heading: { ...Typography.m, ...Typography.medium, paddingHorizontal: 16, marginBottom: 12 },
    row: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
    more: { position: 'absolute', left: 0, right: 0, paddingTop: 12 },
    entry: { width: '25%', alignItems: 'center', paddingHorizontal: 2 },
    locked: { opacity: 0.5 },
    lock: { position: 'absolute', top: -2, right: 24 },
    label: {
      ...Typography.s,
      alignSelf: 'stretch',
      marginTop: 4,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    toggle: {
      position: 'absolute',
      bottom: 0,
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'center',
      gap: 6,
      paddingHorizontal: 12,
      paddingVertical: 4,
      borderWidth: 0.5,
      borderRadius: 12,
      borderColor: theme.BorderPrimary,
      backgroundColor: theme.Background,
    },
    toggleText: { fontSize: 10, color: theme.TextSecondary },
    turned: { transform: [{ rotate: '180deg' }] },
  });
