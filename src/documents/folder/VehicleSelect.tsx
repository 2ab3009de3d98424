import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel, type Values } from '../../store';
import { Icon, Text, Touchable, touchableBackground } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { openSelVehPopup } from '../../vehicles';

interface VehicleSelectProps {
  selected: Values<'Bikes'>;
  setSelected: (vid: number) => void;
}

/** The vehicle whose papers are shown, to be changed for another one. */
export function VehicleSelect({ selected, setSelected }: VehicleSelectProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { idx, mo, reg } = selected;
  const name = mo || getLabel('TARVO_WISP');
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.document_vehicle_change);
    openSelVehPopup({
      selected: idx,
      showSubscription: false,
      onSelect: (vehicle) => setSelected(vehicle.idx),
    });
  };
  return (
    <Touchable
      accessibilityRole="combobox"
      accessibilityLabel={getLabel('CHANGE_VEHICLE')}
      accessibilityValue={{ text: [name, reg].filter(Boolean).join(', ') }}
      aria-expanded={false}
      onPress={open}
      ripple={touchableBackground(theme.Secondary)}
      style={styles.box}
    >
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[Typography.m, Typography.bold]}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.registration}>
          {reg}
        </Text>
      </View>
      <Icon name="dropdown-1" size={10} color={theme.TextSecondary} />
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    box: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      paddingHorizontal: 12,
      borderRadius: 4,
      backgroundColor: theme.CardSenary,
    },
    texts: { flexShrink: 1 },
    registration: { ...Typography.s, color: theme.TextSecondary },
  });
