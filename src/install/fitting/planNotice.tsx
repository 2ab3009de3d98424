/*
 * Opens a dialog with the days that are left of the selected vehicle's data plan. `showPlanNotice`
 * works out the number and `Notice` draws it; with no days left, nothing is shown.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { dataPlanOf, selectedVehicle } from '../../store/selected';
import { counted } from '../../texts/counted';
import { showDialog } from '../../ui/dialogs';
import { DynamicLabel } from '../../ui/kit';
import { SubscriptionStarted } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { daysUntil } from '../../vehicles';

/**
 * Identifies the dialog by its `mkey`; exported so that other code can refer to this dialog.
 */
export const PLAN_NOTICE = 'SUBS_PLAN_STARTED';

/**
 * The counted days go into the label as its dynamic part, which is how they get a style of their
 * own.
 */
function Notice({ days }: { days: number }) {
  const { styles } = useTheme(makeStyles);
  return (
    <View style={styles.notice}>
      <SubscriptionStarted />
      <DynamicLabel
        name="LEFT_OF_PLAN_TEXT"
        dynamicArr={[counted(days, 'day')]}
        style={styles.text}
        dynamicContentProps={{ style: styles.days }}
      />
    </View>
  );
}

/** Says that the data plan runs from today, and for how long. */
export function showPlanNotice(): void {
  // A missing vehicle, plan or end date all come down to 0, so `daysUntil` gets a number in each
  // case.
  const end = dataPlanOf(selectedVehicle()?.did)?.sed ?? 0;
  const days = daysUntil(end);
  if (days <= 0) return;
  showDialog({
    title: getLabel('SUBS_PLAN_STARTED'),
    headerStyle: { textAlign: 'center' },
    body: { renderable: <Notice days={days} /> },
    butConfig: { mkey: PLAN_NOTICE, buttons: [{ title: getLabel('CLOSE'), positive: true }] },
  });
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    notice: { alignItems: 'center', gap: 16 },
    text: { ...Typography.m, textAlign: 'center', color: theme.TextPrimary },
    days: { ...Typography.bold, color: theme.Primary },
  });
