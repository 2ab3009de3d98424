/*
 * Draws the ride labels as a wrapping row of chips to choose from. The chosen labels come in and
 * the pressed one goes out, so the parent holds the choice and decides whether a press replaces it
 * or adds to it. Labels travel as their English text in both directions; they are translated only
 * for the screen and for screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel, type LabelKey } from '../../../store';
import type { TRANSPORT_LABELS } from '../../../store/constants';
import { Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { rideLabels } from '../../own/rows';

/** A ride keeps the English text; whoever chooses reads their own language. */
const NAMES = new Map<string, LabelKey>([
  ['Friend’s vehicle', 'RIDE_FRIEND'],
  ['Train', 'TRAIN'],
  ['Bus', 'BUS'],
  ['Auto', 'AUTO'],
  ['Cab', 'RIDE_CAB'],
  ['Cycle', 'VEHICLE_CYCLE_SEL'],
  ['Walk', 'RIDE_WALK'],
  ['Others', 'RIDE_OTHERS'],
] satisfies [(typeof TRANSPORT_LABELS)[number], LabelKey][]);

/**
 * A label without an entry in NAMES is shown as it stands: "Train" becomes the text of TRAIN,
 * while "Tram" would stay "Tram".
 */
function nameOf(label: string): string {
  const key = NAMES.get(label);
  return key ? getLabel(key) : label;
}

interface LabelsProps {
  chosen: readonly string[];
  /** One may be chosen, or several. */
  role: 'radio' | 'checkbox';
  /**
   * Gets the English label, also when the chip pressed is chosen already.
   */
  onPress: (label: string) => void;
}

/** What a ride by phone can be labelled with. */
export function Labels({ chosen, role, onPress }: LabelsProps) {
  const { styles } = useTheme(makeStyles);
  return (
    <View accessibilityRole={role === 'radio' ? 'radiogroup' : undefined} style={styles.labels}>
      {rideLabels().map((label) => {
        // The texts must match exactly. A chosen label that rideLabels does not offer gets no
        // chip, though the parent still holds it.
        const isChosen = chosen.includes(label);
        return (
          <Touchable
            key={label}
            accessibilityRole={role}
            accessibilityLabel={nameOf(label)}
            aria-checked={isChosen}
            hitSlop={4}
            onPress={() => onPress(label)}
            style={[styles.label, isChosen && styles.chosen]}
          >
            <Text style={[styles.text, isChosen && styles.chosenText]}>{nameOf(label)}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    labels: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
    label: {
      paddingHorizontal: 14,
      paddingVertical: 10,
      borderWidth: 1,
      borderRadius: 6,
      borderColor: theme.BackgroundQuaternary,
      backgroundColor: theme.BackgroundQuaternary,
    },
    chosen: { borderColor: theme.Primary },
    text: { ...Typography.m, color: theme.TextSecondary },
    chosenText: { ...Typography.medium, color: theme.Primary },
  });
