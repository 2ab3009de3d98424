/*
 * Turns the values of a `Tank` into two large figures, the litres left and the distance they last
 * for, and a line with the mileage. Nothing is kept here: the values come in as props, and the
 * update button leads to the page where the vehicle is edited. Absent values show a placeholder
 * instead of a zero, and `missing` picks the one label that tells the user what to add. The info
 * icon opens a dialog with an explanation.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel, type LabelKey } from '../../../store';
import { distance, inWords, type Quantity, UNKNOWN } from '../../../texts/units';
import { alertDialog } from '../../../ui/dialogs';
import { Icon, Text, TextButton } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { Tank } from './useTank';

const explain = () =>
  alertDialog({
    body: { text: getLabel('FUEL_LOG_REMAIN') },
    butConfig: { mkey: 'FLRemFuel', buttons: [{ title: getLabel('OK_BUTTON'), positive: true }] },
  });

/**
 * The value and its unit come as a pair because they are styled differently. The unit is nested in
 * the text of the value, so both share the one line that shrinks to fit.
 */
function Figure({ quantity: [value, unit], note }: { quantity: Quantity; note: string }) {
  const { styles } = useTheme(makeStyles);
  return (
    <View style={styles.figure}>
      <Text adjustsFontSizeToFit numberOfLines={1} style={styles.value}>
        {value}
        <Text style={styles.unit}>{` ${unit}`}</Text>
      </Text>
      <Text style={styles.note}>{note}</Text>
    </View>
  );
}

/** What the user has to add before anybody can say how much fuel is left. */
function missing({ kmPerLitre, lastFill }: Tank): LabelKey | undefined {
  // The mileage is asked for first, and 0 counts as none. When the fill-up is lacking as well, its
  // label appears only once there is a mileage.
  if (!kmPerLitre) return 'ERR_UPDATE_MIL_FUL';
  // A last fill-up of 0 litres counts as lacking, just like an absent one.
  return lastFill ? undefined : 'ERR_UPDATE_FUL';
}

/** How much fuel a vehicle has left, how far that takes it, and with which mileage we count. */
export function RemainingFuel({ vid, tank }: { vid: number; tank: Tank }) {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const { left, kmPerLitre, lastFill, hasOwnMileage } = tank;
  const lacks = missing(tank);
  // 12.5 becomes '12.50' and 0 becomes '0.00', while null and undefined give `UNKNOWN`. The unit
  // follows in either case.
  const inLitres = (figure?: number | null): Quantity => [
    figure?.toFixed(2) ?? UNKNOWN,
    getLabel('L'),
  ];
  // The km left go to `distance` as metres, 85 km as 85000. When `left` is absent, `left &&`
  // passes that on instead of reading `km` from it. A mileage of 0 reads 'N/A', and the label
  // before it depends on whether the vehicle has a mileage of its own.
  return (
    <View style={styles.block}>
      <Figure
        quantity={inLitres(left?.litres)}
        note={getLabel('FUEL_LOG_REMAINING', inWords(inLitres(lastFill)))}
      />
      <Figure quantity={distance(left && left.km * 1000)} note={getLabel('MORE_RUN_FUEL_STATIC')} />
      <View style={styles.mileage}>
        <Text style={styles.text}>
          {`${getLabel(hasOwnMileage ? 'UPDATED_AVG' : 'ARIA_CLAIMED')} `}
          <Text style={styles.bold}>
            {kmPerLitre ? `${kmPerLitre} ${getLabel('KM_L')}` : 'N/A'}
          </Text>
        </Text>
        <TextButton
          title={getLabel('UPDATE_BTN')}
          titleColor={theme.Primary}
          onPress={() => navigate('EditVehicle', { selVeh: vid })}
        />
      </View>
      {lacks && (
        <View style={styles.warning}>
          <Icon name="alert" size={16} color={theme.Error} />
          <Text style={styles.lacks}>{getLabel(lacks)}</Text>
        </View>
      )}
      <View style={styles.info}>
        <Icon
          name="outline-info"
          size={20}
          color={theme.TextSecondary}
          accessibilityLabel={getLabel('MORE_ABOUT')}
          onPress={explain}
        />
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    block: {
      alignItems: 'center',
      gap: 12,
      paddingVertical: 16,
      borderBottomWidth: 1,
      borderBottomColor: theme.BorderSeptenary,
    },
    figure: { alignItems: 'center', alignSelf: 'stretch' },
    value: { fontSize: 54, lineHeight: 64, fontWeight: 'bold', color: theme.TextPrimary },
    unit: { ...Typography.xl, fontWeight: 'normal', color: theme.TextSecondary },
    note: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
    mileage: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
      columnGap: 12,
    },
    text: { ...Typography.m, flexShrink: 1 },
    bold: Typography.bold,
    warning: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    lacks: { ...Typography.m, flexShrink: 1, color: theme.Error },
    info: { position: 'absolute', top: 16, right: 0 },
  });
