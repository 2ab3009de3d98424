import { useEffect } from 'react';
import { ask } from '../net';
import { price } from '../texts/units';
import { showDialog } from '../ui/dialogs';
import { Text } from '../ui/kit';
import type { GatewayOptions, PaymentGateway } from './gateway';
import { provider } from './provider';

const KEY = 'testGateway';
const SMALLEST_UNITS = 100;

/** As a real gateway asks servers of its own, this one asks the stand-in service. */
async function proofFor(order_id: string, isLate = false): Promise<unknown> {
  const answer = await ask({
    role: 'qemHost',
    method: 'POST',
    path: '/payments/testGateway/pay',
    road: 'plain',
    body: { order_id, isLate },
    context: 'test payment',
  });
  if (!answer.ok) throw new Error(answer.text);
  return answer.data;
}

function Words({ options, onGone }: { options: GatewayOptions; onGone: () => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: however the dialog closes
  useEffect(() => onGone, []);
  const { amount, description = '' } = options;
  return (
    <Text>{`${description}: ${price(amount / SMALLEST_UNITS)}. No money moves in this build.`}</Text>
  );
}

const BROKEN_OFF = new Error('The test payment was broken off');
const fail = () => Promise.reject(BROKEN_OFF);

/** What can become of a payment. The real gateway takes the keys with which it is tried out. */
const WAYS: readonly { title: string; end: PaymentGateway['open'] }[] = [
  { title: 'Pay', end: ({ order_id }) => proofFor(order_id) },
  { title: 'Pay, to be confirmed later', end: ({ order_id }) => proofFor(order_id, true) },
  { title: 'Fail', end: fail },
  { title: 'Break off', end: fail },
  { title: 'To the real gateway', end: provider.open },
];

/** Takes the place of the payment gateway while the application is being developed. */
export const testGateway: PaymentGateway = {
  giveUp: provider.giveUp,
  open: (options) =>
    new Promise((resolve, reject) => {
      showDialog({
        title: 'Test payment',
        dismissable: false,
        body: { renderable: <Words options={options} onGone={() => reject(BROKEN_OFF)} /> },
        butConfig: {
          mkey: KEY,
          buttons: WAYS.map(({ title, end }) => ({
            title,
            positive: title === 'Pay',
            onPress: () => resolve(end(options)),
          })),
        },
      });
    }),
};
