import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import type { GlyphName } from '../../store/constants';
import { ownVehicles, selectedVehicle } from '../../store/selected';
import { DUE, type StepPage } from '../../store/trackers';
import { Scroller } from '../../ui/dialogs/Scroller';
import { Button, Icon, Spinner, Text, TextButton } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { useBackKey } from '../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { installationRoute, useGoOn } from '../../users';
import { CustomHeader, type HeaderIcon } from './CustomHeader';
import { selectedFitting } from './fitting';
import { useMenu } from './menu';
import { numberOf } from './path';
import { StepHeader } from './StepHeader';
import { useGoneTracker } from './useGoneTracker';
import { useReset } from './useReset';
import { useSpeech } from './useSpeech';
import { useWork } from './useWork';

interface MainButton {
  title?: string;
  disabled?: boolean;
  /** It shows that it is at work until what this returns has ended. */
  onPress: () => unknown;
  /** Something else that leads on is under way. */
  isBusy?: boolean;
  /** Its colour below a white title; the accent by default. */
  color?: string;
  /** Stands behind the title. */
  after?: ReactNode;
}

interface StepScreenProps {
  /** "Installation" unless the page says something else. */
  title?: string;
  /** The key of what is read out; another one is read out at once. */
  speech?: string;
  /** It is read out only when the user asks for it. */
  isQuiet?: boolean;
  /** The page whose step is due in the header; without it the steps are not shown. */
  step?: StepPage | 'DeviceInstalled';
  /** The step was done before: nothing is read out, and it can be taken back. */
  jumped?: boolean;
  /** Something runs that a jump to another step would break off. */
  isLocked?: boolean;
  /** Neither can the guide be called up at the moment, nor the step be taken back. */
  isUnderWay?: boolean;
  heading?: { icon: GlyphName; text: string };
  button?: MainButton;
  /** The name under which the user asks for help with this step; empty when it has none. */
  help?: string;
  /**
   * Where the way back leads. By default there is none before the installation is complete, and the
   * user is told so; null doesn't even offer one.
   */
  onBack?: (() => void) | null;
  children: ReactNode;
}

/** A page of the installation: one thing to do, said aloud, with help at hand. */
export function StepScreen({
  title = getLabel('DEV_INSTALLATION'),
  speech,
  isQuiet = false,
  step,
  jumped = false,
  isLocked,
  isUnderWay = false,
  heading,
  button,
  help,
  onBack,
  children,
}: StepScreenProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { bottom } = useSafeAreaInsets();
  const { push, setOptions } = useNavigation();
  const { isPlaying, say, stop } = useSpeech();
  const openMenu = useMenu();
  const reset = useReset();
  const work = useWork();
  useGoneTracker();

  const goOn = useGoOn('StepScreen');
  const stay = () => {
    const vehicle = selectedVehicle()?.toJSON();
    // Another phone may have completed it meanwhile.
    if (vehicle && installationRoute(vehicle)) showToast(getLabel('CMPLT_INST_TO_NAVAPP'));
    else goOn();
  };
  const canLeave = !!onBack;
  useEffect(() => setOptions({ gestureEnabled: canLeave }), [setOptions, canLeave]);
  useBackKey(() => {
    if (onBack !== null) (onBack ?? stay)();
    return true;
  });
  useFocusEffect(useCallback(() => stop, [stop]));
  useEffect(() => {
    if (speech && !jumped && !isQuiet) say(speech);
    else stop();
  }, [speech, jumped, isQuiet, say, stop]);

  const icons: HeaderIcon[] = [];
  if (jumped && !isUnderWay && step && step !== 'DeviceInstalled') {
    icons.push({ icon: 'reset', label: getLabel('RESET_TEXT'), onPress: () => reset(DUE[step]) });
  }
  if (!jumped && !isUnderWay && speech) {
    icons.push({ icon: 'replay', label: getLabel('LISTEN_AGAIN'), onPress: () => say(speech) });
  }
  // Whoever can't get on with one vehicle must get to the others.
  if (!jumped && (speech || ownVehicles().length > 1)) {
    icons.push({ icon: 'more', label: getLabel('MORE_OPTIONS'), onPress: openMenu });
  }
  const isBusy = work.isBusy || !!button?.isBusy;
  const isDisabled = isBusy || !!button?.disabled;
  const color = isDisabled ? undefined : button?.color;
  return (
    <View style={styles.page}>
      <CustomHeader
        title={title}
        goBack={onBack === null ? undefined : (onBack ?? stay)}
        icons={icons}
        isPlaying={isPlaying}
      />
      {step !== undefined && (
        <StepHeader
          currentStep={numberOf(step, selectedFitting())}
          jumped={jumped}
          disableNav={isLocked}
        />
      )}
      {heading && (
        <View style={[styles.heading, step === undefined && styles.first]}>
          <Icon name={heading.icon} size={20} color={theme.Primary} />
          <Text accessibilityRole="header" style={styles.headingText}>
            {heading.text}
          </Text>
        </View>
      )}
      <Scroller style={styles.middle} contentContainerStyle={styles.content}>
        {children}
      </Scroller>
      <View style={[styles.foot, { paddingBottom: bottom + 8 }]}>
        {button && (
          <Button
            title={button.title ?? getLabel('CONTINUE')}
            disabled={isDisabled}
            onPress={() => work.run(button.onPress)}
            titleStyle={color !== undefined && styles.onColor}
            style={[
              styles.button,
              color !== undefined && { backgroundColor: color, borderColor: color },
            ]}
          >
            {isBusy ? <Spinner size={16} color={theme.TextSecondary} /> : button.after}
          </Button>
        )}
        {help !== undefined && (
          <TextButton
            title={getLabel('NEED_HELP')}
            titleColor={theme.Primary}
            onPress={() => push('ScheduleInstallation', help ? { currStep: help } : undefined)}
          />
        )}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.Background },
    heading: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 16,
      paddingBottom: 8,
    },
    first: { paddingTop: 16 },
    headingText: { ...Typography.l, ...Typography.bold, flex: 1, color: theme.TextPrimary },
    middle: { flexGrow: 1 },
    content: { flexGrow: 1, gap: 16, padding: 16 },
    foot: { gap: 4, paddingTop: 8, paddingHorizontal: 16 },
    onColor: { color: theme.ConstantWhite },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      height: 48,
    },
  });
