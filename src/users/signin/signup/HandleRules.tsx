/*
 * Draws a box that lies over the form and grows out of its top right corner once it is mounted. It
 * keeps no state of being open: the parent shows it by rendering it, and has to stop rendering it
 * when `onClose` is called.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store/labels';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { Conventions, type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/**
 * In milliseconds.
 */
const GROWTH = 400;

/** Says in a small box what a user handle may look like; a tap closes it. */
export function HandleRules({ onClose }: { onClose: () => void }) {
  const { theme, styles } = useTheme(makeStyles);
  // The initializer runs once, so all renders share one value. A value made in the render itself
  // would be back at 0 each time, and the box would vanish.
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver can do this because only a transform is animated; it does not handle
    // layout properties such as width or height.
    Animated.timing(scale, { toValue: 1, duration: GROWTH, useNativeDriver: true }).start();
  }, [scale]);
  return (
    <Animated.View style={[styles.place, { transform: [{ scale }] }]}>
      <Touchable
        accessibilityLabel={`${getLabel('RULE_HEADER')}. ${getLabel('CLOSE_VIEW')}`}
        onPress={onClose}
        style={styles.box}
      >
        <View style={styles.head}>
          <Text style={styles.title}>{getLabel('RULE_HEADER')}</Text>
          <Icon name="cancel" size={14} color={theme.TextSecondary} />
        </View>
        {(['RULE_1', 'RULE_2', 'RULE_3'] as const).map((rule) => (
          <Text key={rule} style={styles.rule}>
            {getLabel(rule)}
          </Text>
        ))}
      </Touchable>
    </Animated.View>
  );
}

/**
 * The absolute position takes the box out of the layout, so the fields below do not move when it
 * opens, and `zIndex` lifts it above siblings that are drawn later.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    place: { position: 'absolute', top: 76, right: 0, zIndex: 1, transformOrigin: 'top right' },
    box: {
      maxWidth: 260,
      padding: 12,
      gap: 4,
      borderWidth: 1,
      borderRadius: Conventions.borderRadius,
      borderColor: theme.BorderPrimary,
      backgroundColor: theme.PopupForeground,
    },
    head: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
    title: { ...Typography.s, ...Typography.bold, flex: 1 },
    rule: { ...Typography.s, color: theme.TextSecondary },
  });
