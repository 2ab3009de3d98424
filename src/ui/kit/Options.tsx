/*
 * Turns a list of options into pressable rows with an icon, a title and, where given, a
 * description. Options passes one icon size to its rows, and a press on a row runs that option's
 * own callback. The rows come back as a bare array without a wrapper, so the caller's container
 * decides how they are stacked.
 */
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '../../store/constants';
import { Conventions, type ThemePalette, Typography, useTheme } from '../theme';
import { Icon } from './Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

export interface Option {
  icon: GlyphName;
  title: string;
  /**
   * When it is absent or empty no second line is drawn, and the title stands alone beside the
   * icon.
   */
  desc?: string;
  onPress: () => void;
  /** It opens no page but a dialog. */
  staysHere?: boolean;
}

function Row({ icon, title, desc, onPress, staysHere, iconSize }: Option & { iconSize: number }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable activeOpacity={0.6} onPress={onPress} style={styles.row}>
      <View style={styles.icon}>
        <Icon name={icon} size={iconSize} color={theme.TextSecondary} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {desc ? <Text style={styles.desc}>{desc}</Text> : null}
      </View>
      {!staysHere && <Icon name="arrsmallright" size={12} color={theme.TextSecondary} />}
    </Touchable>
  );
}

/** What can be set, done or opened on a page, a row for each. */
export const Options = ({
  options,
  iconSize = 20,
}: {
  options: readonly Option[];
  iconSize?: number;
}) =>
  options.map((option, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: an option is its place on the page
    <Row key={index} {...option} iconSize={iconSize} />
  ));

/**
 * The icon column is 24 wide whatever iconSize says, so the titles start at the same place in each
 * row. The texts take the remaining width, which pushes the arrow to the far edge.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      minHeight: 44,
      paddingHorizontal: Conventions.containerPadding,
      paddingVertical: 16,
    },
    icon: { width: 24, alignItems: 'center' },
    texts: { flex: 1, gap: 2 },
    title: { ...Typography.m, ...Typography.medium, color: theme.TextPrimary },
    desc: { ...Typography.s, color: theme.TextSecondary },
  });
