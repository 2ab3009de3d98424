/*
 * Draws a gradient card whose title and description are passed in as data, while the words on its
 * button come from the app's labels; what a tap does is left to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { Icon } from '../../../ui/kit';
import { useTheme } from '../../../ui/theme';
import type { InsuranceConstants } from '../api';
import { GradientCard } from './GradientCard';

interface HospitalsCardProps {
  hospitals: InsuranceConstants['hospitals'];
  variant?: 'secondary';
  onPress: () => void;
}

/** Leads to the hospitals that work with the insurer. */
export function HospitalsCard({ hospitals, variant, onPress }: HospitalsCardProps) {
  const { theme } = useTheme();
  // The page may pass this on before its data has arrived: without hospitals the card draws
  // nothing, so callers need no check of their own.
  if (!hospitals) return null;
  return (
    <GradientCard
      title={hospitals.title}
      description={hospitals.description}
      button={getLabel('VIEW_HOSPITALS')}
      variant={variant}
      onPress={onPress}
    >
      <View style={[styles.disc, { backgroundColor: theme.BorderInverted }]}>
        <Icon name="hospital" size={32} color={theme.TextSecondary} />
      </View>
    </GradientCard>
  );
}

const styles = StyleSheet.create({
  disc: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center', borderRadius: 32 },
});
