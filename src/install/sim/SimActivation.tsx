import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { getLabel } from '../../store';
import { ownVehicles, selectedVehicle } from '../../store/selected';
import { Icon } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';
import { useGoOn } from '../../users';
import { Devices } from '../../vehicles';
import { useMenu } from '../steps/menu';
import { useGoneTracker } from '../steps/useGoneTracker';
import { NimboRecharge } from './NimboRecharge';

/** Leads to the user's other vehicles, which must not have to wait for a payment. */
function More({ onPress }: { onPress: () => void }) {
  const { theme } = useTheme();
  return (
    <View style={{ paddingHorizontal: 16 }}>
      <Icon
        name="more"
        size={18}
        color={theme.FilledInputStroke}
        accessibilityLabel={getLabel('MORE_OPTIONS')}
        onPress={onPress}
      />
    </View>
  );
}

/** Nothing of a tracker works before its SIM card does, so this comes before anything is fitted. */
export function SimActivation() {
  const { reset, setOptions } = useNavigation();
  const { vehicle = selectedVehicle()?.toJSON(), plan } = useParams<'SimActivation'>();
  const goOn = useGoOn('SimActivation');
  const openMenu = useRef(useMenu());
  useGoneTracker();
  useEffect(() => {
    setOptions({
      headerLeft: () => null,
      headerBackVisible: false,
      headerRight: () => ownVehicles().length > 1 && <More onPress={openMenu.current} />,
    });
  }, [setOptions]);
  const continueInstallation = () =>
    vehicle &&
    Devices.instance.continueInstallation(vehicle, { navigation: { reset }, plan, goOn });
  return (
    <NimboRecharge
      vehicle={vehicle}
      price={typeof plan?.amt === 'number' ? plan.amt : undefined}
      continueInstallation={continueInstallation}
    />
  );
}
