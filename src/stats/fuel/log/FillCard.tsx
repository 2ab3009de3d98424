import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel, type Row } from '../../../store';
import { getHourMin, stampToDate } from '../../../texts/dateTime';
import { price } from '../../../texts/units';
import { showWorkDialog } from '../../../ui/dialogs';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { showMenu } from '../../../ui/menu';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Fuel } from '../Fuel';

const askToDelete = (fill: { idx: number; offlineId?: number | null }): void =>
  showWorkDialog({
    mkey: 'deletefuelLog',
    title: getLabel('DELETE_LOG'),
    text: getLabel('DELETE_LOG_CONFIRM'),
    yes: getLabel('YES_DELETE_LOG'),
    work() {
      CL.logCustom(CL.analyticsEvents.button_click.dlt_fuelLog);
      return Fuel.instance.deleteFuelLog(fill);
    },
  });

interface FillCardProps {
  fill: Row<'FuelLogs'>;
  /** Its place in the list. */
  index: number;
  /** Another one stands below it. */
  hasNext: boolean;
}

/** One fill-up; a tap on it offers to change or to delete it. */
export function FillCard({ fill, index, hasNext }: FillCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const corner = useRef<View>(null);
  const { fcost, frate, fdt, odo, offlineId } = fill;
  const open = () => {
    const record = fill.toJSON();
    const edit = () => {
      CL.logCustom(CL.analyticsEvents.button_click.edit_fuelLog);
      navigate('AddOrEditFuelLog', { ...record, action: 'edit', index });
    };
    showMenu({
      actions: {
        [getLabel('EDIT_BUTTON')]: edit,
        [getLabel('DELETE_HEADER')]: () => askToDelete(record),
      },
      ref: corner,
    });
  };
  const day = getLabel('DATE_FUEL', stampToDate(fdt));
  return (
    <View>
      <Touchable onPress={open} style={styles.card}>
        <Icon name="petrol-pump" size={24} color={theme.Primary} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text style={styles.cost}>{price(fcost.toFixed(1), ' ')}</Text>
            {offlineId ? <Text style={styles.unsynced}>{getLabel('UNSYNCED')}</Text> : null}
          </View>
          {odo ? (
            <View style={styles.reading}>
              <Icon name="odometer" size={14} color={theme.TextSecondary} />
              <Text style={styles.text}>{odo.toFixed(0)}</Text>
            </View>
          ) : null}
          <Text style={styles.text}>
            {`${getLabel('COST_PER')}: ${price(frate, ' ')} ${day}, ${getHourMin(new Date(fdt))}`}
          </Text>
        </View>
        <View ref={corner}>
          <Icon name="more" size={16} color={theme.TextSecondary} />
        </View>
      </Touchable>
      {hasNext && <View style={styles.connector} />}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      padding: 16,
      borderRadius: 8,
      backgroundColor: theme.CardTertiary,
    },
    texts: { flex: 1, gap: 4 },
    line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
    cost: { ...Typography.l, ...Typography.bold },
    unsynced: { ...Typography.s, color: theme.TextSecondary },
    reading: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    text: { ...Typography.s, flexShrink: 1, color: theme.TextSecondary },
    connector: { width: 2, height: 16, marginLeft: 27, backgroundColor: theme.BorderPrimary },
  });
