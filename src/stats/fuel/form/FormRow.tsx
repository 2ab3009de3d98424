import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel, type LabelKey } from '../../../store';
import type { GlyphName } from '../../../store/constants';
import { alertDialog } from '../../../ui/dialogs';
import { Icon, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/** What an info button says: a title and a text. */
const INFOS = {
  time: ['REFILL_TXT', 'REFILL_TXT_1'],
  odometer: ['ODO_TXT', 'ODO_TXT_1'],
  fullTank: ['FULL_TANK_INFO_HEADING', 'FULL_TANK_INFO_TEXT'],
} as const satisfies Record<string, readonly [LabelKey, LabelKey]>;

function explain(info: keyof typeof INFOS): void {
  const [title, text] = INFOS[info];
  alertDialog({
    title: getLabel(title),
    body: { text: getLabel(text) },
    butConfig: { mkey: 'infoModal', buttons: [{ title: getLabel('OK_BUTTON'), positive: true }] },
  });
}

interface FormRowProps {
  icon: GlyphName;
  title: string;
  /** Stands below the title. */
  note?: ReactNode;
  info?: keyof typeof INFOS;
  children: ReactNode;
}

/** One thing that the user says of a fill-up: what it is on the left, the value on the right. */
export function FormRow({ icon, title, note, info, children }: FormRowProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <Icon name={icon} size={18} color={theme.TextSecondary} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {typeof note === 'string' ? <Text style={styles.note}>{note}</Text> : note}
      </View>
      <View style={styles.value}>{children}</View>
      <View style={styles.info}>
        {info && (
          <Icon
            name="outline-info"
            size={18}
            color={theme.TextSecondary}
            accessibilityLabel={`${getLabel('MORE_ABOUT')}: ${title}`}
            onPress={() => explain(info)}
          />
        )}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 72,
      paddingVertical: 12,
      borderBottomWidth: 1,
      borderBottomColor: theme.BorderSeptenary,
    },
    icon: { width: 24, alignItems: 'center' },
    texts: { flex: 1, gap: 2 },
    title: Typography.m,
    note: { ...Typography.s, color: theme.TextSecondary },
    value: { flex: 1, alignItems: 'center' },
    info: { width: 20, alignItems: 'center' },
  });
