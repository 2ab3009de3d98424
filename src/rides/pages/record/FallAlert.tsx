/*
 * Puts the switch for falls beside an icon that explains it, and checks the accessibility service
 * when the phone's watch goes from off to on.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { getLabel } from '../../../store';
import { Icon } from '../../../ui/kit';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import { FallDetection } from './FallDetection';
import { checkAccessibilityService, showFallFeatureDetails } from './fallDialogs';

/** The switch for fall alerts, with what there is to know about them. */
export function FallAlert() {
  const { theme, styles } = useTheme(makeStyles);
  // Undefined until the phone's first report. It is a ref because nothing drawn depends on it.
  const wasOn = useRef<boolean>(undefined);
  useEvents({
    FD_STATUS(isOn) {
      // Compared with false and not just negated: false then true runs the check, while a first
      // report of true does not, as the watch was already running then.
      if (isOn && wasOn.current === false) checkAccessibilityService();
      wasOn.current = isOn;
    },
  });
  return (
    <View style={styles.row}>
      <View style={styles.card}>
        <FallDetection />
      </View>
      <Icon
        name="outline-info"
        size={20}
        color={theme.TextSecondary}
        accessibilityLabel={getLabel('FALL_DETECT_HEADING')}
        onPress={showFallFeatureDetails}
      />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingRight: 16,
      backgroundColor: theme.CardTertiary,
    },
    card: { flex: 1 },
  });
