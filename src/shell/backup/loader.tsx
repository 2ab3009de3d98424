/*
 * Draws a covering layer with a spinner, a percentage and a text, and keeps it in one modal that
 * is opened, updated and closed under a single key.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { MC } from '../../base/services';
import { Text } from '../../ui/kit';
import { Palette, Typography } from '../../ui/theme';

const MODAL = 'backuploader';

/**
 * The accessibility range ends at 100, and stepOf fits this by turning a backup's percentage above
 * 100 into 0.
 */
const Progress = ({ text, percent }: { text: string; percent: number }) => (
  <View
    accessibilityRole="progressbar"
    accessibilityLabel={text}
    accessibilityValue={{ min: 0, max: 100, now: percent }}
    style={styles.layer}
  >
    <ActivityIndicator aria-hidden size="large" color={Palette.PureWhite} />
    <Text style={styles.percent}>{`${percent} %`}</Text>
    <Text style={styles.text}>{text}</Text>
  </View>
);

/** Covers the window while a backup or a restore runs, or shows how far the open one is. */
export function showLoader(text: string, percent: number, isUpdate: boolean): void {
  const record = { key: MODAL, content: <Progress text={text} percent={percent} /> };
  // An update carries only the key and new content; the style and the back handling are given on
  // opening.
  if (isUpdate) MC.update(record);
  else {
    MC.open({
      ...record,
      style: { padding: 0 },
      // A back press is answered with this flag, as the loader is meant to go by closeLoader.
      onRequestClose: () => ({ backPressNoDismiss: true }),
    });
  }
}

export const closeLoader = (): void => MC.close(MODAL);

const styles = StyleSheet.create({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 32,
    backgroundColor: Palette.Black60,
  },
  percent: { ...Typography.xl, ...Typography.bold, color: Palette.PureWhite },
  text: { ...Typography.l, textAlign: 'center', color: Palette.PureWhite },
});
