import { failureText, type Outcome } from '../../net';
import { useNavigation } from '../../ui/navigation';
import { isUsedUp } from './rules';

/**
 * Ends a request about a one-time code as `CodeActions` want it. When no more codes go out to this
 * person, another page says so; what comes after the user has left opens no page.
 */
export function useCodeRequest() {
  const { replace, isFocused } = useNavigation();
  return async <T>(
    request: Promise<Outcome<T>>,
    goOn?: (data: T) => Promise<string> | undefined,
  ): Promise<string | undefined> => {
    const outcome = await request;
    if (outcome.ok) return (isFocused() && (await goOn?.(outcome.data))) || '';
    if (!isFocused()) return undefined;
    if (!isUsedUp(outcome)) return failureText(outcome);
    replace('CrossedOTP');
    return undefined;
  };
}
