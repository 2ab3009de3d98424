import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { IAI_OLD_STEPS, isTwoWheeler, WEB_VIEW_TYPE } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { Icon, Text, Touchable } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { InstallWithMechanic, InstallYourself } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { storedStep } from '../steps/fitting';
import { StepScreen } from '../steps/StepScreen';
import { useLead, useSimFirst } from '../steps/useStep';

const EASY_STEPS = 3;

const WAYS = [
  {
    reason: 'NEED_IMMEDIATE_TRACKING',
    title: 'INST_BY_URSELF',
    benefits: () => [
      getLabel('EASY_STEP_INST', EASY_STEPS),
      getLabel('TRACK_IN_FIVE'),
      getLabel('VISIT_MECH_LATER'),
    ],
    Picture: InstallYourself,
    button: 'SELF_INSTALLATION',
    log: 'self_install_four_wire',
    page: 'DeviceInstallation',
  },
  {
    reason: 'NEED_ENGINE_RELAY',
    title: 'VISIT_LOC_MECH',
    benefits: () => [
      getLabel('STABLE_CONN'),
      getLabel('HASSLE_FREE_WIRE_CONN'),
      getLabel('VEH_OFF_IN_CLICK'),
    ],
    Picture: InstallWithMechanic,
    button: 'MECH_INSTALLATION',
    log: 'mechanic_install_four_wire',
    page: 'InstallWithMech',
  },
] as const;
type Way = (typeof WAYS)[number];

interface WayCardProps {
  way: Way;
  isChosen: boolean;
  onChoose: () => void;
}

function WayCard({ way, isChosen, onChoose }: WayCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  const isCar = !isTwoWheeler(selectedVehicle()?.typ);
  const { Picture } = way;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      activeOpacity={0.8}
      onPress={onChoose}
    >
      <LinearGradient
        colors={[theme.CardSecondaryGradient1, theme.CardSecondaryGradient2]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={[styles.card, isChosen && styles.chosen]}
      >
        <Text style={styles.reason}>{getLabel(way.reason)}</Text>
        <View style={styles.row}>
          <View style={styles.texts}>
            <Text style={styles.title}>{getLabel(way.title)}</Text>
            {way.benefits().map((benefit) => (
              <View key={benefit} style={styles.benefit}>
                <Icon name="tick" size={12} color={theme.SuccessSecondary} />
                <Text style={styles.text}>{benefit}</Text>
              </View>
            ))}
          </View>
          <View style={styles.picture}>
            <Picture car={isCar} width="100%" height={96} />
          </View>
        </View>
      </LinearGradient>
    </Touchable>
  );
}

/** A tracker with four wires can lock the engine, if a mechanic connects the other two. */
export function InstallationProcess() {
  const { theme, styles } = useTheme(makeStyles);
  const { canGoBack, goBack, navigate, push } = useNavigation();
  const [way, setWay] = useState<Way>();
  const lead = useRef(useLead('InstallationProcess'));
  useSimFirst('InstallationProcess');
  useEffect(() => {
    // Whoever has connected the wires has chosen already.
    if (storedStep() === IAI_OLD_STEPS.MOUNT_DEV) lead.current('MountDevice');
  }, []);

  const compare = () => {
    CL.logCustom(CL.analyticsEvents.button_click.self_mechanic_inst_video);
    push('InAppVideo', {
      webViewType: WEB_VIEW_TYPE.SELF_MECH_DIFF,
      startFBKey: '4_wire_intro_watch_video',
      stopFBKey: '4_wire_intro_completed_watching',
      go_back: true,
    });
  };
  const goOn = ({ log, page }: Way) => {
    CL.logCustom(CL.analyticsEvents.button_click[log]);
    if (page === 'InstallWithMech') navigate(page);
    else navigate(page, { vehicle: selectedVehicle()!.toJSON() });
  };
  return (
    <StepScreen
      button={way && { title: getLabel(way.button), onPress: () => goOn(way) }}
      onBack={canGoBack() ? goBack : undefined}
    >
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('CHOOSE_INST_PROCESS')}
      </Text>
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={getLabel('CHOOSE_INST_PROCESS')}
        style={styles.cards}
      >
        {WAYS.map((one) => (
          <WayCard key={one.page} way={one} isChosen={one === way} onChoose={() => setWay(one)} />
        ))}
      </View>
      <Touchable onPress={compare} style={styles.help}>
        <View style={styles.texts}>
          <Text style={styles.text}>{getLabel('UNABLE_TO_DECIDE')}</Text>
          <View style={styles.benefit}>
            <Icon name="play" size={14} color={theme.Primary} />
            <Text style={styles.link}>{getLabel('UNDERSTAND_INST_DIFF')}</Text>
          </View>
        </View>
        <Icon name="arrbigright" size={20} color={theme.Primary} />
      </Touchable>
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    heading: { ...Typography.xl, ...Typography.bold, color: theme.TextPrimary },
    cards: { gap: 16 },
    card: {
      gap: 12,
      padding: 16,
      borderRadius: 12,
      borderWidth: 2,
      borderColor: theme.Transparent,
    },
    chosen: { borderColor: theme.Primary },
    reason: { ...Typography.s, color: theme.TextPrimary },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    texts: { flex: 3, gap: 8 },
    title: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    benefit: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    text: { ...Typography.s, flexShrink: 1, color: theme.TextPrimary },
    picture: { flex: 2 },
    help: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 16,
      borderWidth: 1,
      borderRadius: 12,
      borderColor: theme.BorderPrimary,
    },
    link: { ...Typography.m, ...Typography.bold, flexShrink: 1, color: theme.Primary },
  });
