import { Stack } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';

/** The first is the one that it opens on. */
export const INSURANCE_PAGES = [
  'InsuranceBenefits',
  'InsuranceForm',
  'InsuranceReview',
  'InsuranceDetails',
] as const;

/** All about the insurance against accidents. */
export function InsuranceStack() {
  const { theme } = useTheme();
  const contentStyle = {
    borderTopWidth: 0.5,
    borderTopColor: theme.BatteryStroke,
    backgroundColor: theme.Background,
  };
  return (
    <Stack table={Object.fromEntries(INSURANCE_PAGES.map((name) => [name, { contentStyle }]))} />
  );
}
