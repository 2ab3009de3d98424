/*
 * Reminds the user of a data plan that is about to end and leads to its renewal. The card finds
 * the plan through the selected vehicle's tracker and draws nothing while there is no tracker, no
 * plan or still enough time. A tap is logged under the name of the page that shows the card, and
 * then asks for the renewal page through `vehicleNeeds`.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { counted } from '../../texts/counted';
import { stampToDate } from '../../texts/dateTime';
import { price } from '../../texts/units';
import { useRows, useSelectedVehicle } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { vehicleNeeds } from '../needs';
import { planLine } from './badges';
import { daysUntil } from './rules';

/** The card comes so many days before the plan ends, and stays until it is renewed. */
const SOON = 7;

/**
 * Null and 0 both give an empty text.
 */
const months = (count: number | null) => (count ? counted(count, 'month') : '');

/** The end of the selected vehicle's data plan, once it is near; it stands below a page's header. */
export function DataplanCard() {
  const { theme, styles } = useTheme(makeStyles);
  const { name: page } = useRoute();
  const did = useSelectedVehicle()?.did;
  // Hooks must run on every render, so the query runs even without a tracker, with 0 as the id;
  // the check of `did` below then discards whatever it finds.
  const plan = useRows('DevSubscriptions', 'did == $0', did ?? 0).at(0);
  // With 7 days left the card shows, with 8 it does not.
  if (!did || !plan || daysUntil(plan.sed) > SOON) return null;
  const { sed, subsAmt, subs_months } = plan;
  const renew = () => {
    CL.logCustom(`headerDataPlan_${page}`);
    // The renewal page may not be provided; a tap is then logged and does nothing more.
    vehicleNeeds.get('openSubscriptionRenewal')?.({ path: 'Header_DataPlan', device: did });
  };
  // The first column appears only if `subs_months` is neither null nor 0. It gives the amount, or
  // the months where there is no amount.
  return (
    <Touchable activeOpacity={0.8} onPress={renew} style={styles.card}>
      {!!subs_months && (
        <View style={styles.column}>
          <Text style={Typography.s}>{getLabel('LAST_RECHARGE')}</Text>
          <Text style={styles.value}>{subsAmt ? price(subsAmt) : months(subs_months)}</Text>
          <Text style={styles.small}>{months(plan.months)}</Text>
        </View>
      )}
      <View style={styles.column}>
        <Text style={Typography.s}>{getLabel('EXPIRY_DATE')}</Text>
        <Text style={styles.value}>{stampToDate(sed)}</Text>
        <Text style={[styles.small, { color: theme.Error }]}>{planLine(sed)?.text}</Text>
      </View>
      <View style={styles.arrow}>
        <Icon name="arrbigright" size={14} color={theme.TextSecondary} />
      </View>
    </Touchable>
  );
}

/**
 * The automatic margin keeps the arrow at the right edge, even when only one of the two columns is
 * there.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      padding: 16,
      borderBottomLeftRadius: 15,
      borderBottomRightRadius: 15,
      backgroundColor: theme.HeaderBackground,
    },
    column: { width: '40%', gap: 2 },
    value: { ...Typography.m, ...Typography.bold },
    small: { ...Typography.s, color: theme.TextSecondary },
    arrow: { marginLeft: 'auto' },
  });
