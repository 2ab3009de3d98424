import { StyleSheet, View } from 'react-native';
import type { EventPayloads } from '../../base/bus';
import { MC } from '../../base/services';
import { getLabel } from '../../store';
import { stampToDate } from '../../texts/dateTime';
import { Spinner, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

type Progress = EventPayloads['TL_MIGRATION_PROGRESS_DATA'][0];

const KEY = 'migrationLoader';

function MigrationLoader({ day, percent = 0 }: Progress) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.page}>
      {day !== undefined && (
        <Text style={styles.text}>{getLabel('MIGRATING_DAY', stampToDate(day * 1000))}</Text>
      )}
      <Spinner size="large" color={theme.Primary} />
      <Text style={styles.text}>{percent} %</Text>
      <Text style={styles.text}>{getLabel('MIGRATION_WAIT_MSG')}</Text>
    </View>
  );
}

/** Covers the window while the phone brings older data into shape. Only the end of that takes it away. */
export const showMigration = (progress: Progress = {}): void =>
  MC.open({
    key: KEY,
    content: <MigrationLoader {...progress} />,
    style: { padding: 0 },
    canWait: true,
    onRequestClose: () => ({ backPressNoDismiss: true }),
  });

export const hideMigration = (): void => MC.close(KEY);

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 16,
      padding: 32,
      backgroundColor: theme.ShadowOverlay,
    },
    text: { ...Typography.m, textAlign: 'center', color: theme.TextTertiary },
  });
