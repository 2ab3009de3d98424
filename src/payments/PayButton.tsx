import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { getLabel } from '../store';
import { Button, Spinner } from '../ui/kit';
import { useTheme } from '../ui/theme';
import type { PaymentStage } from './usePayment';

interface PayButtonProps extends ComponentProps<typeof Button> {
  stage: PaymentStage;
}

/** The button that begins a payment. It opens again only for who has certainly not paid. */
export function PayButton({ stage, title, style, ...button }: PayButtonProps) {
  const { theme } = useTheme();
  const isPaying = stage === 'paying';
  return (
    <Button
      {...button}
      title={stage === 'unconfirmed' ? getLabel('CHECK_PAYMENT') : title}
      disabled={isPaying || stage === 'paid'}
      style={[styles.block, style]}
    >
      {isPaying && <Spinner size={16} color={theme.TextSecondary} />}
    </Button>
  );
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
