import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel, type Values } from '../../store';
import { WEB_VIEW_TYPE } from '../../store/constants';
import { TextButton } from '../../ui/kit';
import { type RouteName, useNavigation } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';
import { warnOfLowBattery } from './batteryNotice';

interface VoicePageProps {
  vehicle?: Values<'Bikes'>;
  /** The page itself, to which the guide leads back. */
  route: RouteName;
  /** Opened for the first time, the guide also lets home know that it was seen. */
  isFirst?: true;
  children: ReactNode;
}

/** What both pages of voice monitoring have: a guide, and a look at the tracker's battery. */
export function VoicePage({ vehicle, route, isFirst, children }: VoicePageProps) {
  const { theme } = useTheme();
  const { replace } = useNavigation();
  const { bottom } = useSafeAreaInsets();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once a visit is enough
  useEffect(() => {
    if (vehicle) warnOfLowBattery(vehicle);
  }, []);
  const openGuide = () =>
    replace('InAppVideo', {
      startFBKey: 'voice_monitor_start_video',
      stopFBKey: 'voice_monitor_stop_video',
      webViewType: WEB_VIEW_TYPE.VOICE_MONITORING,
      continueNavigation: { method: 'replace', route },
      ...(isFirst && { voiceMonitor: true, go_back: true }),
    });
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      {children}
      <TextButton
        title={getLabel('HOW_TO_FEATURE')}
        titleColor={theme.Primary}
        titleStyle={{ fontWeight: 'bold' }}
        onPress={openGuide}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, gap: 16, padding: 16 } });
