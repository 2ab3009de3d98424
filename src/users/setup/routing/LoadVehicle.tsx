import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../../base/bus';
import { EE, newLogin } from '../../../base/services';
import { platform } from '../../../host';
import { StaticData } from '../../../net';
import { getLabel } from '../../../store/labels';
import { AuthBanner, Spinner, Text } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import { Typography, useTheme } from '../../../ui/theme';
import { findStep } from './findStep';
import type { Step } from './rules';

/** Opens the page of a step; the last step leads to the main pages. */
function useFollow() {
  const { reset, replace } = useNavigation();
  return (step: Step) => {
    switch (step.to) {
      case 'verify number':
        return reset('VerifAfterLogin');
      case 'add vehicle':
        return reset('ElectOption', { from: 'LoadVehicle', addingFirstVeh: true });
      case 'choose vehicle':
        return reset('SelectDevice');
      case 'resume installation':
        return reset(step.route, { vehicle: step.vehicle });
      case 'add contacts':
        return reset('GetStarted', { did: step.vehicle.did!, vid: step.vehicle.idx });
      case 'take tour':
        return replace('InitCarousel', { veh: step.vehicle });
      case 'enter':
        EE.emitEvent(EVENT_TYPES.BIKE_SELECTED, step.vehicle, 'LoadVehicle');
    }
  };
}

/** The first page after signing in, and the one to which every step comes back. */
export function LoadVehicle() {
  const { theme } = useTheme();
  const { chosen } = useParams<'LoadVehicle'>();
  const follow = useRef(useFollow());
  useEffect(() => {
    EE.emitEvent(EVENT_TYPES.INTERSTACK_MOUNT_STATE, true);
    const areVehiclesKnown = !newLogin && StaticData.instance.realmMsyncTS > 0;
    const stop = findStep(areVehiclesKnown, follow.current, chosen);
    return () => {
      stop();
      EE.emitEvent(EVENT_TYPES.INTERSTACK_MOUNT_STATE, false);
    };
  }, [chosen]);
  return (
    <View style={styles.page}>
      <AuthBanner showBack={false} />
      <View accessibilityLiveRegion="polite" style={styles.middle}>
        <Text style={[Typography.l, styles.text]}>{`${getLabel('LOADING_VEH_TEXT')}...`}</Text>
        <Spinner size={platform.isAndroid ? 50 : 20} color={theme.Primary} />
        <Text style={[Typography.m, styles.text, { color: theme.TextSecondary }]}>
          {getLabel('LOADING_VEH_SUBTEXT')}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 16 },
  middle: { flex: 1, justifyContent: 'center', gap: 24 },
  text: { textAlign: 'center' },
});
