import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { getLabel, type LabelKey, Realm, type StoreKey } from '../../store';
import { MAP_STYLES, type MapStyle, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { useTables } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { getCurrentMapConfig, getSelectedMapStyle } from '../../ui/theme/appearance';
import type { MapConfiguration } from '../map';
import { OptionPreview, StylePreview } from './mapPreviews';

const { MAP_STYLE_KEY, MAP_SHOW_TRAFFIC, MAP_SHOW_DETAILED } = REALM_KEY_VALUE_KEYS;

const STYLES = Object.values(MAP_STYLES);

const OPTIONS = [
  { type: 'traffic', label: 'MAP_TRAFFIC', key: MAP_SHOW_TRAFFIC, isOnByItself: false },
  { type: 'poi', label: 'MAP_LABELS', key: MAP_SHOW_DETAILED, isOnByItself: true },
] as const;

interface CardProps {
  label: LabelKey;
  role: 'radio' | 'checkbox';
  isOn: boolean;
  onPress: () => void;
  children: ReactNode;
}

function Card({ label, role, isOn, onPress, children }: CardProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable
      accessibilityRole={role}
      aria-checked={isOn}
      activeOpacity={0.7}
      onPress={onPress}
      style={styles.card}
    >
      <View style={[styles.preview, { borderColor: isOn ? theme.Primary : theme.BorderSecondary }]}>
        {children}
        {role === 'checkbox' && isOn ? (
          <View style={styles.tick}>
            <Icon name="tick" size={10} color={theme.TextInverted} />
          </View>
        ) : null}
      </View>
      <Text style={[Typography.s, { color: isOn ? theme.Primary : theme.TextSecondary }]}>
        {getLabel(label)}
      </Text>
    </Touchable>
  );
}

/** Chooses the look of every map; the one that has opened the sheet shows it at once. */
export function MapOptions({
  configureMap,
}: {
  configureMap?: (change: MapConfiguration) => void;
}) {
  const { styles } = useTheme(makeStyles);
  useTables('KeyValue');
  const look = getSelectedMapStyle();
  const isOn = ({ key, isOnByItself }: (typeof OPTIONS)[number]) =>
    Realm.getValueFromKeyValue(key) ?? isOnByItself;

  const keep = <Value,>(key: StoreKey<Value>, value: NoInfer<Value>) => {
    Realm.setKeyValue(key, value);
    configureMap?.(getCurrentMapConfig());
    EE.emitEvent(EVENT_TYPES.MAP_STYLE_UPDATED);
  };
  const { dashboard_mapStyle_, dashboard_mapOption } = CL.analyticsEvents.button_click;
  const choose = (style: MapStyle) => {
    CL.logCustom(dashboard_mapStyle_ + style);
    keep(MAP_STYLE_KEY, style);
  };
  const toggle = (option: (typeof OPTIONS)[number]) => {
    const next = !isOn(option);
    CL.logCustom(`${dashboard_mapOption}_${option.type}_${next ? 'T' : 'F'}`);
    keep(option.key, next);
  };
  return (
    <View style={styles.body}>
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('MAP_STYLE')}
      </Text>
      <View accessibilityRole="radiogroup" style={styles.cards}>
        {STYLES.map((style) => (
          <Card
            key={style}
            role="radio"
            label={`MAP_LOOK_${style.toUpperCase() as Uppercase<MapStyle>}`}
            isOn={style === look}
            onPress={() => choose(style)}
          >
            <StylePreview look={style} />
          </Card>
        ))}
      </View>
      <View style={styles.divider} />
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('MAP_OPTIONS')}
      </Text>
      <View style={styles.cards}>
        {OPTIONS.map((option) => (
          <Card
            key={option.type}
            role="checkbox"
            label={option.label}
            isOn={isOn(option)}
            onPress={() => toggle(option)}
          >
            <OptionPreview look={look} option={option.type} />
          </Card>
        ))}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    body: { alignSelf: 'stretch', gap: 16 },
    title: { ...Typography.m, ...Typography.bold, color: theme.TextPrimary },
    cards: { flexDirection: 'row', gap: 12 },
    card: { alignItems: 'center', gap: 6, width: 76 },
    preview: { borderWidth: 2, borderRadius: 12, overflow: 'hidden' },
    tick: {
      position: 'absolute',
      top: 4,
      right: 4,
      width: 18,
      height: 18,
      borderRadius: 9,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.Primary,
    },
    divider: { height: 0.5, backgroundColor: theme.BorderPrimary },
  });
