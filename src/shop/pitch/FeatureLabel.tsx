import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { Icon, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { FEATURES } from './rules';

const UNFOLD = 200;
const FADE = 300;

/** Lets its content unfold, as high as it is in the user's language, and then appear. */
function Unfolding({ children }: { children: React.ReactNode }) {
  const [height] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(0));
  const unfold = (toValue: number) =>
    Animated.sequence([
      Animated.timing(height, { toValue, duration: UNFOLD, useNativeDriver: false }),
      Animated.timing(opacity, { toValue: 1, duration: FADE, useNativeDriver: false }),
    ]).start();
  return (
    <Animated.View style={{ height, opacity, overflow: 'hidden' }}>
      <View
        onLayout={({ nativeEvent: { layout } }) => unfold(layout.height)}
        style={styles.natural}
      >
        {children}
      </View>
    </Animated.View>
  );
}

/** A feature, which says more about itself when it is pressed. */
export function FeatureLabel({ label }: { label: (typeof FEATURES)[number] }) {
  const { theme, styles } = useTheme(makeStyles);
  const [isOpen, setOpen] = useState(false);
  const toggle = () => {
    CL.logCustom(CL.analyticsEvents.button_click.onClickFeatureLabelDisplay_FeatureLabel);
    setOpen(!isOpen);
  };
  const color = isOpen ? theme.TextInverted : theme.TextPrimary;
  return (
    <View style={styles.card}>
      <Touchable
        aria-expanded={isOpen}
        activeOpacity={0.8}
        onPress={toggle}
        style={[styles.row, isOpen && { backgroundColor: theme.Primary }]}
      >
        <Icon name={label.iconName} size={24} color={color} />
        <Text style={[styles.name, { color }]}>{getLabel(label.labelName)}</Text>
        <View style={styles.arrow}>
          <Icon
            name={isOpen ? 'expand-collapse-arrow' : 'expandmore'}
            size={isOpen ? 10 : 30}
            color={color}
          />
        </View>
      </Touchable>
      {isOpen && (
        <Unfolding>
          <View style={styles.details}>
            {label.labelDetail.map((key) => (
              <View key={key} style={styles.detail}>
                <Text style={styles.bullet}>⬤</Text>
                <Text style={styles.text}>{getLabel(key)}</Text>
              </View>
            ))}
          </View>
        </Unfolding>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  natural: { position: 'absolute', top: 0, right: 0, left: 0 },
});

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { borderRadius: 12, overflow: 'hidden', backgroundColor: theme.CardTertiary },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 52,
      paddingVertical: 8,
      paddingHorizontal: 16,
    },
    name: { ...Typography.m, ...Typography.bold, flex: 1, textTransform: 'capitalize' },
    arrow: { width: 30, alignItems: 'center' },
    details: { gap: 12, padding: 16 },
    detail: { flexDirection: 'row', gap: 10 },
    bullet: { fontSize: 6, lineHeight: 20, color: theme.Primary },
    text: { ...Typography.m, flex: 1, lineHeight: 20, color: theme.TextSecondary },
  });
