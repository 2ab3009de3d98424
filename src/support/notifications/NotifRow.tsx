/*
 * Draws one notification as a card with an icon, a title, the time of day and, if there is one,
 * the text. The title names the known kinds in the notification, while icon and colour follow the
 * first kind alone.
 */
import { StyleSheet, View } from 'react-native';
import type { Values } from '../../store';
import { notifKindOf } from '../../store/constants';
import { getLabel } from '../../store/labels';
import { getHourMin } from '../../texts/dateTime';
import { Icon, Text } from '../../ui/kit';
import { card, type ThemePalette, Typography, useTheme } from '../../ui/theme';

/** What has happened, when, and in the words of the servers. */
export function NotifRow({ notif }: { notif: Values<'VehicleNotifs'> }) {
  const { theme, styles } = useTheme(makeStyles);
  const { fromTs, text, typeList } = notif;
  // An empty list gives type 0. A type without a glyph or colour of its own gets the bell and the
  // primary colour.
  const [type = 0] = typeList;
  // Types without a known kind are left out. With [204, 3], both known, the title has two names
  // joined by a dot, and the icon is that of 204.
  const title = typeList
    .flatMap((one) => notifKindOf(one)?.name ?? [])
    .map((name) => getLabel(name));
  return (
    <View style={styles.row}>
      <Icon
        name={notifKindOf(type)?.glyph ?? 'bell-1'}
        size={20}
        color={theme.NotifEventColor[type] ?? theme.Primary}
        style={styles.glyph}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={styles.title}>{title.join(' · ')}</Text>
          <Text style={styles.time}>{getHourMin(new Date(fromTs * 1000))}</Text>
        </View>
        {!!text && <Text style={styles.text}>{text}</Text>}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { ...card(theme), flexDirection: 'row' },
    glyph: { width: 24, lineHeight: 20 },
    texts: { flex: 1, gap: 4 },
    head: { flexDirection: 'row', gap: 12 },
    title: { ...Typography.l, ...Typography.medium, flex: 1 },
    time: { ...Typography.s, lineHeight: 20, color: theme.TextSecondary },
    text: { ...Typography.m, color: theme.TextSecondary },
  });
