import { useEffect } from 'react';
import { ask } from '../net';
import { price } from '../texts/units';
import { showDialog } from '../ui/dialogs';
import { Text } from '../ui/kit';
import type { GatewayOptions, PaymentGateway } from './gateway';

const KEY = 'testGateway';
const SMALLEST_UNITS = 100;

/** What can become of a payment: whether there is one, and whether the servers hear of it in time. */
const WAYS = [
  { title: 'Pay', isPaid: true },
  { title: 'Pay, to be confirmed later', isPaid: true, isLate: true },
  { title: 'Fail', isPaid: false },
  { title: 'Break off', isPaid: false },
];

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

/** Takes the place of the payment gateway while the application is being developed. */
export const testGateway: PaymentGateway = {
  open: (options) =>
    new Promise((resolve, reject) => {
      const leave = () => reject(new Error('The test payment was broken off'));
      showDialog({
        title: 'Test payment',
        dismissable: false,
        body: { renderable: <Words options={options} onGone={leave} /> },
        butConfig: {
          mkey: KEY,
          buttons: WAYS.map(({ title, isPaid, isLate }) => ({
            title,
            positive: isPaid,
            onPress: () => (isPaid ? resolve(proofFor(options.order_id, isLate)) : leave()),
          })),
        },
      });
    }),
};
