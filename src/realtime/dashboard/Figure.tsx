import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

/** A figure in as many parts as it has units; those of a duration stand close to their values. */
export type Parts = readonly (readonly [value: string, unit: string])[];

interface FigureProps {
  parts: Parts;
  caption: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** A bold live figure with its caption below. */
export function Figure({ parts, caption, size = 18, style }: FigureProps) {
  const { styles } = useTheme(makeStyles);
  const valueStyle: TextStyle = { fontSize: size, lineHeight: size + 2 };
  return (
    <View style={[styles.figure, style]}>
      <Text numberOfLines={1} style={styles.line}>
        {parts.map(([value, unit], i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place
          <Text key={i}>
            {i ? ' ' : ''}
            <Text style={[styles.value, valueStyle]}>{value}</Text>
            <Text style={styles.unit}>{parts.length > 1 ? unit : ` ${unit}`}</Text>
          </Text>
        ))}
      </Text>
      <Text numberOfLines={1} style={styles.caption}>
        {caption}
      </Text>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    // On a narrow screen long units give way.
    figure: { flexShrink: 1 },
    line: { ...Typography.s, fontFamily: 'Exo2', fontWeight: 'bold' },
    value: { fontFamily: 'Exo2', fontWeight: 'bold', color: theme.TextPrimary },
    unit: { fontFamily: 'Exo2', fontWeight: 'bold', fontSize: 12, color: theme.TextPrimary },
    caption: { ...Typography.s, color: theme.TextSecondary },
  });
