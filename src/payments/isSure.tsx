import { useEffect } from 'react';
import { getLabel } from '../store';
import { showQuestion } from '../ui/dialogs';
import { Text } from '../ui/kit';
import { Typography } from '../ui/theme';
import type { Transaction } from './api';

function Doubt({ text, onGone }: { text: string; onGone: () => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: however the question closes
  useEffect(() => onGone, []);
  return <Text style={{ ...Typography.m, lineHeight: 20 }}>{text}</Text>;
}

/** Whether somebody wants to pay although the money of an earlier payment may still arrive. */
export const isSure = ({ tr_id }: Transaction): Promise<boolean> =>
  new Promise((resolve) => {
    showQuestion({
      mkey: 'payAgain',
      title: getLabel('PAY_AGAIN_T'),
      body: () => <Doubt text={getLabel('PAY_AGAIN', tr_id)} onGone={() => resolve(false)} />,
      onYes: () => resolve(true),
    });
  });
