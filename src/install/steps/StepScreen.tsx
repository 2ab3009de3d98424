import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import type { GlyphName } from '../../store/constants';
import { Scroller } from '../../ui/dialogs/Scroller';
import { Button, Icon, Text, TextButton } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { onBackKey } from '../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { CustomHeader } from './CustomHeader';
import { useMenu } from './menu';
import { StepHeader } from './StepHeader';
import { useReset } from './useReset';
import { useSpeech } from './useSpeech';

interface MainButton {
  title?: string;
  disabled?: boolean;
  onPress: () => void;
  /** Its colour below a white title; the accent by default. */
  color?: string;
  /** Stands behind the title. */
  after?: ReactNode;
}

export interface StepScreenProps {
  /** "Installation" unless the page says something else. */
  title?: string;
  /** The key of what is read out; another one is read out at once. */
  speech?: string;
  /** It is read out only when the user asks for it. */
  isQuiet?: boolean;
  /** The number of the step in the header; without it the steps are not shown. */
  step?: number;
  /** The step was done before: nothing is read out, and it can be taken back. */
  jumped?: boolean;
  /** The stage of the server's that is taken back then. */
  stage?: number;
  /** Something runs that a jump to another step would break off. */
  isLocked?: boolean;
  /** Neither the guide nor the menu can be called up at the moment. */
  hidesIcons?: boolean;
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

const stay = () => showToast(getLabel('CMPLT_INST_TO_NAVAPP'));

/** A page of the installation: one thing to do, said aloud, with help at hand. */
export function StepScreen({
  title = getLabel('DEV_INSTALLATION'),
  speech,
  isQuiet = false,
  step,
  jumped = false,
  stage,
  isLocked,
  hidesIcons = false,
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
  const back = useRef(onBack);
  back.current = onBack;

  const canLeave = !!onBack;
  useEffect(() => setOptions({ gestureEnabled: canLeave }), [setOptions, canLeave]);
  useFocusEffect(
    useCallback(() => {
      const withdraw = onBackKey(() => {
        if (back.current !== null) (back.current ?? stay)();
        return true;
      });
      return () => {
        withdraw();
        stop();
      };
    }, [stop]),
  );
  useEffect(() => {
    if (speech && !jumped && !isQuiet) say(speech);
    else stop();
  }, [speech, jumped, isQuiet, say, stop]);

  const replay = speech && {
    icon: 'replay' as const,
    label: getLabel('LISTEN_AGAIN'),
    onPress: () => say(speech),
  };
  const menu = { icon: 'more' as const, label: getLabel('MORE_OPTIONS'), onPress: openMenu };
  const undo = {
    icon: 'reset' as const,
    label: getLabel('RESET_TEXT'),
    onPress: () => reset(stage),
  };
  const icons = jumped ? [undo] : replay ? [replay, menu] : [];
  return (
    <View style={styles.page}>
      <CustomHeader
        title={title}
        goBack={onBack === null ? undefined : (onBack ?? stay)}
        icons={hidesIcons ? [] : icons}
        isPlaying={isPlaying}
      />
      {step !== undefined && (
        <StepHeader currentStep={step} jumped={jumped} disableNav={isLocked} />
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
            disabled={button.disabled}
            onPress={button.onPress}
            titleStyle={button.color !== undefined && !button.disabled && styles.onColor}
            style={[
              styles.button,
              button.color !== undefined &&
                !button.disabled && { backgroundColor: button.color, borderColor: button.color },
            ]}
          >
            {button.after}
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
