import { useEffect, useRef, useState } from 'react';
import { CL } from '../../base/services';
import { type Answer, didWork } from '../../net';
import { getLabel } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { photoFile } from '../../ui/camera';
import { Devices } from '../../vehicles';

/** How long the user sees that the photo has arrived, in ms, and waits at most for that. */
const MOMENT = 1500;
const PATIENCE = 3000;

async function send(uri: string): Promise<Answer> {
  const vehicle = selectedVehicle();
  const fields = { vtyp: vehicle?.typ, vmo: vehicle?.md, vmid: vehicle?.mk, vid: vehicle?.idx };
  try {
    return await Devices.instance.uploadImage(fields, await photoFile(uri, 'tracker.jpg'));
  } catch (error) {
    CL.logException('The photo of a fitted tracker', error);
    return { ok: false, text: getLabel('SOMETHING_WRONG') };
  }
}

/**
 * Sends the photo of a tracker. One that is on its way for long, or didn't arrive, holds nobody up:
 * `canGoOn` says when to offer the next step.
 */
export function useUpload() {
  const [state, setState] = useState<'waiting' | 'sending' | 'sent' | 'failed'>('waiting');
  const [canGoOn, setCanGoOn] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const allowAfter = (time: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setCanGoOn(true), time);
  };
  const upload = async (uri: string) => {
    setState('sending');
    setCanGoOn(false);
    allowAfter(PATIENCE);
    const answer = await send(uri);
    const isSent = didWork(answer);
    setState(isSent ? 'sent' : 'failed');
    if (isSent) allowAfter(MOMENT);
    else setCanGoOn(true);
  };
  const forget = () => setState('waiting');
  return { state, canGoOn, upload, forget };
}
