import { useEffect, useState } from 'react';
import { CL } from '../../base/services';
import { addressOf, giveBack } from '../../platform';
import type { Values } from '../../store';
import { waitingFiles } from './attachments';

/** Where the file of a message is to be had; nothing until it has been read from the phone. */
export function useAttachment({ idx, appTs, atchmnts }: Values<'DealerCustMsgs'>) {
  const [own, setOwn] = useState<string>();
  useEffect(() => {
    if (idx > 0) return undefined;
    let isGone = false;
    let address: string | undefined;
    const show = async () => {
      const file = await waitingFiles.read({ idx, appTs: appTs ?? 0 });
      if (isGone || !file) return;
      address = addressOf(file);
      setOwn(address);
    };
    show().catch((error) => CL.logException('A file that waits to be sent', error));
    return () => {
      isGone = true;
      if (address) giveBack(address);
    };
  }, [idx, appTs]);
  return idx > 0 ? (atchmnts[0]?.uri ?? undefined) : own;
}
