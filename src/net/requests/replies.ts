import { CL, type Reply } from '../../base/services';
import { forLog } from '../../log';

/** The JSON value of a reply's body. What cannot be read is logged, and gives no value. */
export function getParsedResponse<T = unknown>(
  reply: Reply | null | undefined,
  tag = '',
  onError?: (error: unknown) => void,
): T | undefined {
  if (!reply?.response) return undefined;
  try {
    return JSON.parse(reply.response) as T;
  } catch (error) {
    CL.logCrashMessage(`Response: ${forLog(reply.response)}`);
    CL.logException(`${tag} json parse error`, error);
    onError?.(error);
    return undefined;
  }
}
