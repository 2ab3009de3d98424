import { CL } from '../base/services';
import {
  type Permission,
  type PermissionAnswer,
  permissions,
  platform,
  type Rationale,
} from '../host';

/** A question that fails counts as refused, so that every caller gets its answer. */
async function attempt<Answer>(ask: () => Promise<Answer>, refused: Answer): Promise<Answer> {
  try {
    return await ask();
  } catch (error) {
    CL.logException('Asking for a permission has failed', error);
    return refused;
  }
}

/** Whether the application has a permission of Android's; asks the user nothing. */
export const isHeld = (permission: Permission): Promise<boolean> =>
  attempt(() => permissions.check(permission), false);

/**
 * Asks for a permission that the application does not have yet. On iOS each facility asks by itself
 * when it is used, so there everything counts as granted.
 */
export async function customPermissionAndroid(
  permission: Permission,
  rationale?: Rationale,
): Promise<PermissionAnswer> {
  if (!platform.isAndroid) return 'granted';
  return attempt(
    async () =>
      (await permissions.check(permission))
        ? 'granted'
        : permissions.request(permission, rationale),
    'denied',
  );
}

/** Asks for several permissions in one question; the answers come in their order. */
export const askTogether = (...wanted: Permission[]): Promise<PermissionAnswer[]> =>
  attempt(
    async () => {
      const answers = await permissions.requestMultiple(wanted);
      return wanted.map((permission) => answers[permission]);
    },
    wanted.map(() => 'denied'),
  );
