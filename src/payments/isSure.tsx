import { useEffect } from 'react';
import { getLabel } from '../store';
import { showQuestion } from '../ui/dialogs';
import { Text } from '../ui/kit';
import { Typography } from '../ui/theme';
import type { OpenPayment } from './api';

function Doubt({ text, onGone }: { text: string; onGone: () => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: however the question closes
  useEffect(() => onGone, []);
  return <Text style={{ ...Typography.m, lineHeight: 20 }}>{text}</Text>;
}

/** Whether somebody wants to pay although the money of an earlier payment has come, or may still do so. */
export const isSure = ({
  tr_id,
  isPaid,
}: Pick<OpenPayment, 'tr_id' | 'isPaid'>): Promise<boolean> =>
  new Promise((resolve) => {
    const text = isPaid ? getLabel('PAYMENT_ARRIVED') : getLabel('PAY_AGAIN', tr_id);
    showQuestion({
      mkey: 'payAgain',
      title: getLabel('PAY_AGAIN_T'),
      body: () => <Doubt text={text} onGone={() => resolve(false)} />,
      onYes: () => resolve(true),
    });
  });
