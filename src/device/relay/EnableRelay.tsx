import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../store';
import { useRows } from '../../ui/hooks';
import { Button, SimpleList, Text } from '../../ui/kit';
import { useLeaveWhen, useNavigation, useParams } from '../../ui/navigation';
import { Relay as Picture } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Devices, Vehicles } from '../../vehicles';

/** How long the points are to be read, in seconds. */
const READING = 10;

const POINTS = ['RELAY_HELP_1', 'RELAY_HELP_2', 'RELAY_HELP_3', 'RELAY_HELP_4'] as const;

/** Switches the engine lock of a vehicle on, once the user has had time to read what it does. */
export function EnableRelay() {
  const { themeName, styles } = useTheme(makeStyles);
  const width = useWindowDimensions().width * 0.8;
  const { vehicle } = useParams<'EnableRelay'>() ?? {};
  const { isFocused, replace } = useNavigation();
  const isThere = useRows('Bikes', 'idx == $0', vehicle?.idx ?? 0).length > 0;
  useLeaveWhen(!!vehicle && !isThere);
  const { bottom } = useSafeAreaInsets();
  const [secondsLeft, setSecondsLeft] = useState(READING);
  const [isAsking, setAsking] = useState(false);
  useEffect(() => {
    if (!secondsLeft) return undefined;
    const timer = setTimeout(() => setSecondsLeft(secondsLeft - 1), 1000);
    return () => clearTimeout(timer);
  }, [secondsLeft]);

  const activate = async () => {
    if (!vehicle) return;
    setAsking(true);
    const isOn = await Vehicles.instance.enableRelayFeature(vehicle.idx);
    setAsking(false);
    // The user may have left this page meanwhile.
    if (isOn && isFocused()) replace('Garage');
  };
  const activation = getLabel('ACTIVATE_RELAY');
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      <Picture width={width} height={width / 1.8} theme={themeName} style={styles.picture} />
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('POINTS_TO_REMEMBER')}
      </Text>
      <SimpleList
        config={{ type: 'ul', items: POINTS.map((point) => ({ text: getLabel(point) })) }}
      />
      <Text style={styles.help}>{getLabel('RELAY_HELP', Devices.instance.nimboSupport)}</Text>
      <Button
        title={secondsLeft ? `${activation} (${secondsLeft} ${getLabel('SEC_TEXT')})` : activation}
        disabled={secondsLeft > 0 || isAsking}
        onPress={activate}
      />
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flexGrow: 1, gap: 20, padding: 16 },
    picture: { alignSelf: 'center' },
    title: { ...Typography.l, ...Typography.bold },
    help: { ...Typography.m, lineHeight: 20, marginTop: 'auto', color: theme.TextSecondary },
  });
