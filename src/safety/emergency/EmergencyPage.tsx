import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MC } from '../../base/services';
import { type IconMap, MapWithIcons, type PointMarker } from '../../realtime';
import { getLabel } from '../../store';
import { Icon, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

interface EmergencyPageProps {
  title: string;
  /** Help is near. */
  isGood?: boolean;
  onBack: () => void;
  /** What the user has to know now. */
  status?: string;
  people: readonly PointMarker[];
  /** What the user can do; it lies over the foot of the map. */
  buttons: ReactNode;
  children?: ReactNode;
}

/** Between the buttons and the lower edge. */
const FOOT = 20;

/** The page of an emergency: how things stand, and where everybody is. */
export function EmergencyPage(props: EmergencyPageProps) {
  const { title, isGood = false, onBack, status, people, buttons, children } = props;
  const { theme, styles } = useTheme(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  const map = useRef<IconMap>(null);
  /** How high the buttons are; the map waits for it, to leave them room. */
  const [footHeight, setFootHeight] = useState<number>();
  // Whoever needs help, or gives it, closes no notice first; what waits for them goes on afterwards.
  useFocusEffect(useCallback(() => MC.setAside(), []));
  const backgroundColor = isGood ? theme.EmergencyPositive : theme.EmergencyNegative;
  return (
    <View style={styles.page}>
      <View style={[styles.head, { backgroundColor, paddingTop: top + 8 }]}>
        <View style={styles.row}>
          <Icon
            name="arrleft"
            size={15}
            color={theme.TextSecondary}
            accessibilityLabel={getLabel('BACK_TEXT')}
            onPress={onBack}
          />
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        </View>
        <View style={styles.news}>
          {children}
          {status ? (
            <Text accessibilityLiveRegion="assertive" style={styles.status}>
              {status}
            </Text>
          ) : null}
        </View>
      </View>
      <View style={styles.map}>
        {footHeight !== undefined && (
          <MapWithIcons
            ref={map}
            noButtons
            covered={bottom + FOOT + footHeight}
            fabPadding={bottom + 64}
            partialMarkers={people}
            onMarkerClick={({ tag: { key } }) =>
              map.current?.showInfoWindow(key, theme, {
                title: people.find((one) => one.key === key)?.title,
                snippet: getLabel('OPEN_GOOGLE_MAPS'),
              })
            }
          />
        )}
        <View
          style={[styles.foot, { bottom: bottom + FOOT }]}
          onLayout={({ nativeEvent }) => setFootHeight(nativeEvent.layout.height)}
        >
          {buttons}
        </View>
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.Background },
    head: { minHeight: '21%', maxHeight: '55%', gap: 12, paddingBottom: 16, paddingHorizontal: 16 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
    news: { flexGrow: 1, flexShrink: 1, justifyContent: 'center', gap: 12 },
    title: { flex: 1, fontSize: 18, lineHeight: 24, ...Typography.bold },
    status: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
    map: { flex: 1 },
    foot: { position: 'absolute', left: '20%', right: '20%', gap: 12, pointerEvents: 'box-none' },
  });
