import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { getLabel } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { stepsOf } from '../../store/trackers';
import { useKeyValue, useSelectedVehicle } from '../../ui/hooks';
import { DashedLine, Text, Touchable } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { selectedFitting } from './fitting';
import { jumpTo } from './path';

/** How many dashes stand between two steps, by the number of steps. */
const DASHES: Readonly<Record<number, number>> = { 3: 19, 4: 7, 5: 5 };
const DASH = 5;
const GAP = 4;

interface StepHeaderProps {
  /** The number of the step that the page guides through. */
  currentStep: number;
  /** The step was done before, and is looked at again. */
  jumped?: boolean;
  /** A tap on a step does nothing. */
  disableNav?: boolean;
}

/** The steps of an installation by number: what is done, what is due, and the way to either. */
export function StepHeader({ currentStep, jumped = false, disableNav = false }: StepHeaderProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { replace } = useNavigation();
  const vehicle = useSelectedVehicle();
  const [stored] = useKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(vehicle?.idx ?? 0));
  const step = (vehicle && stored) || 0;
  const fitting = selectedFitting();
  const pages = stepsOf(fitting);
  const active = jumped ? step - 1 : currentStep;

  const jump = (number: number) => {
    const aim = jumpTo(number, step, fitting);
    if (aim) replace(aim.page, aim.jumped && { jumped: true });
  };
  return (
    <View style={styles.steps}>
      {pages.flatMap((page, i) => {
        const number = i + 1;
        const isDone = number < active;
        const isReviewed = jumped && currentStep < step - 1 && number === currentStep;
        const badge = (
          <Touchable
            key={page}
            accessibilityLabel={getLabel(isDone ? 'STEP_X_DONE' : 'STEP_X', number)}
            aria-current={number === currentStep ? 'step' : undefined}
            disabled={disableNav || !jumpTo(number, step, fitting)}
            hitSlop={5}
            onPress={() => jump(number)}
            style={styles.step}
          >
            {isReviewed && (
              <Svg width={34} height={34} style={StyleSheet.absoluteFill}>
                <Circle
                  cx={17}
                  cy={17}
                  r={16.5}
                  fill="none"
                  stroke={theme.SuccessSecondary}
                  strokeDasharray="4"
                />
              </Svg>
            )}
            <View style={[styles.badge, isDone && styles.done, number === active && styles.active]}>
              <Text style={[styles.number, number === active && styles.activeNumber]}>
                {number}
              </Text>
            </View>
          </Touchable>
        );
        if (number === pages.length) return badge;
        const width = (DASHES[pages.length] ?? DASH) * (DASH + GAP) - GAP;
        return [
          badge,
          <View key={`after ${page}`} aria-hidden style={[styles.way, { width }]}>
            <DashedLine
              color={isDone ? theme.SuccessSecondary : theme.IconBackground}
              width={width + GAP}
              dashWidth={DASH}
              spacing={DASH + GAP}
              style={styles.dashes}
            />
          </View>,
        ];
      })}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    steps: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-evenly',
      paddingVertical: 12,
      paddingHorizontal: 16,
    },
    step: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center' },
    badge: {
      width: 26,
      height: 26,
      borderRadius: 13,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.TextBackground,
    },
    done: { backgroundColor: theme.SuccessSecondary },
    active: { backgroundColor: theme.Primary },
    number: { ...Typography.s, ...Typography.bold, color: theme.TextPrimary },
    activeNumber: { color: theme.ConstantBlack },
    way: { flexShrink: 1, overflow: 'hidden' },
    // The dashes are drawn at the right end and the foot of their own box.
    dashes: { marginLeft: -11, marginBottom: 10 },
  });
