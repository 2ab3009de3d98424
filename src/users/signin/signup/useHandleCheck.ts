import { useRef, useState } from 'react';
import { failureText } from '../../../net';
import { getLabel } from '../../../store/labels';
import { IsUserHandle } from '../../../texts/validation';
import { Services } from '../Services';

/** Has the server say about each handle, while it is typed, whether it can be had. */
export function useHandleCheck() {
  const [status, setStatus] = useState({ text: '', isError: false });
  const latest = useRef('');

  /** Remarks of our own show only where the server has refused a handle before. */
  const remark = (text: string) => setStatus(({ isError }) => ({ text, isError }));

  const check = async (handle: string) => {
    latest.current = handle;
    if (!handle) remark(getLabel('EMPTY_USERNAME_MSG'));
    else if (!IsUserHandle(handle)) remark(getLabel('INVALID_USERNAME_MSG'));
    else {
      const outcome = await Services.instance.checkHandle(handle);
      if (latest.current !== handle) return;
      if (outcome.outcome === 'answer') {
        setStatus({ text: failureText(outcome), isError: !outcome.ok });
      } else remark(failureText(outcome));
    }
  };
  const refuse = () => setStatus({ text: getLabel('INVALID_USERNAME_MSG'), isError: true });
  return { status, check, refuse };
}
