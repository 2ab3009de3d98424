import { StyleSheet, View } from 'react-native';
import { MC } from '../../../base/services';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { getLabel } from '../../../store/labels';
import { selectedVehicle } from '../../../store/selected';
import { Button, Icon, Text, Touchable } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { useGoOn } from '../../useGoOn';
import { mapDealer } from './links';
import { SELECT_DEALER, SelectDealer } from './SelectDealer';

const { SHOW_MAP_DEALER_FLAG } = REALM_KEY_VALUE_KEYS;

/** Offers to link the vehicle with a dealer of its make in the user's city. */
export function AddDealer() {
  const { theme, styles } = useTheme(makeStyles);
  const { goBack } = useNavigation();
  const { from, mappedVeh: vehicle = selectedVehicle() } = useParams<'AddDealer'>();
  const goOn = useGoOn(from ?? '');

  const leave = () => {
    Realm.setKeyValue(SHOW_MAP_DEALER_FLAG, false);
    if (from) goOn();
    else goBack();
  };
  const link = async (id: number) => {
    MC.close(SELECT_DEALER);
    if (vehicle && (await mapDealer({ id }, vehicle))) leave();
  };
  const choose = () =>
    MC.open({
      key: SELECT_DEALER,
      style: { padding: 0 },
      content: <SelectDealer makeId={vehicle?.mk} onChoose={link} />,
    });

  return (
    <View style={styles.page}>
      <View style={styles.card}>
        <Text accessibilityRole="header" style={styles.heading}>
          {getLabel('MAP_A_DLR')}
        </Text>
        <Text style={styles.intro}>{getLabel('DLR_MAP_INTRO')}</Text>
        <Touchable onPress={choose} style={styles.choose}>
          <Text style={styles.chooseText}>{getLabel('SLCT_DLR')}</Text>
          <Icon name="arrright" size={16} color={theme.TextInverted} />
        </Touchable>
      </View>
      {from && (
        <Button
          title={getLabel('CONTINUE_WITHOUT_DEALER').toUpperCase()}
          onPress={leave}
          style={styles.without}
          titleStyle={{ color: theme.TextPrimary }}
        />
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, padding: 16, gap: 24 },
    card: {
      minHeight: '33%',
      borderWidth: 1,
      borderColor: theme.BorderPrimary,
      borderRadius: 8,
      overflow: 'hidden',
    },
    heading: {
      ...Typography.l,
      ...Typography.bold,
      padding: 12,
      textAlign: 'center',
      backgroundColor: theme.CardQuinary,
    },
    intro: {
      ...Typography.m,
      lineHeight: 22,
      flexGrow: 1,
      paddingHorizontal: 24,
      paddingVertical: 32,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    choose: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 12,
      height: 48,
      backgroundColor: theme.Primary,
    },
    chooseText: { ...Typography.m, ...Typography.bold, color: theme.TextInverted },
    without: { backgroundColor: theme.Transparent, borderColor: theme.TextPrimary },
  });
