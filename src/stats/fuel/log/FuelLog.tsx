import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { selectedVehicle } from '../../../store/selected';
import { useToday } from '../../../ui/hooks';
import { Icon, Text } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import { Conventions, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { AddButton } from './AddButton';
import { FillCard } from './FillCard';
import { Odometer } from './Odometer';
import { RangeChoice } from './RangeChoice';
import { RemainingFuel } from './RemainingFuel';
import { fillsIn, type Range } from './ranges';
import { Totals } from './Totals';
import { useTank } from './useTank';

function NoFills() {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.none}>
      <Icon name="petrol-pump" size={48} color={theme.TextSecondary} />
      <Text style={styles.noneText}>{getLabel('FIRST_FUEL_LOG')}</Text>
    </View>
  );
}

/** The fill-ups of the vehicle that the page was opened for, and what they tell. */
export function FuelLog() {
  const { styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const { selVeh } = useParams<'FuelLog'>();
  const [vid] = useState(() => (selVeh ?? selectedVehicle())?.idx ?? 0);
  const [range, setRange] = useState<Range>('year');
  const tank = useTank(vid);
  useToday();
  const fills = fillsIn(vid, range);
  const add = () => {
    CL.logCustom(CL.analyticsEvents.button_click.add_fuelLog_rnd_btn);
    navigate('AddOrEditFuelLog', { action: 'add', vid, latestOdo: tank.odometer });
  };
  return (
    <View style={styles.page}>
      <FlatList
        data={[...fills]}
        keyExtractor={({ idx }) => String(idx)}
        renderItem={({ item, index }) => (
          <FillCard fill={item} index={index} hasNext={index < fills.length - 1} />
        )}
        ListHeaderComponent={
          <View style={styles.head}>
            <Odometer vid={vid} odoVal={tank.odometer} remKms={tank.left?.km} />
            <RemainingFuel vid={vid} tank={tank} />
            <RangeChoice range={range} onChange={setRange} />
            <Totals fills={fills} tank={tank} />
            {fills.length > 0 && (
              <Text accessibilityRole="header" style={styles.heading}>
                {getLabel('FUEL_LOG')}
              </Text>
            )}
          </View>
        }
        ListEmptyComponent={NoFills}
        contentContainerStyle={styles.content}
      />
      <AddButton onPress={add} />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    // The last fill-up can be pulled above the button.
    content: { paddingHorizontal: Conventions.containerPadding, paddingBottom: 120 },
    head: { gap: 16, marginBottom: 12 },
    heading: { ...Typography.m, ...Typography.bold, color: theme.TextSecondary },
    none: { alignItems: 'center', gap: 16, padding: 24 },
    noneText: { ...Typography.m, ...Typography.bold, lineHeight: 20, textAlign: 'center' },
  });
