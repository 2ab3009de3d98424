import { request } from '../../../net';
import type { Country } from '../../../store/constants';

/** Has a one-time code sent to the number, which includes the calling code. */
export const sendCode = (cmob: string, { isd, ctrc }: Country) =>
  request({
    role: 'qemHost',
    method: 'POST',
    path: '/crm/users/users/resendotpforverif',
    body: { cmob, isd, iso: ctrc },
    loader: true,
    context: 'resendotpforverif',
  });

export const checkCode = (cmob: string, otp: string) =>
  request({
    role: 'qemHost',
    method: 'POST',
    path: '/crm/users/users/verifyusermobile',
    body: { otp, p: 1, cmob, mob: cmob },
    loader: true,
    context: 'verifyusermobile',
  });
