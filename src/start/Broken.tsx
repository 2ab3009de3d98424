import { Firebase, startAnew } from '../host/lastResort';
import { crashReport } from '../log/crashReport';
import { getLabel } from '../store/labels';
import { Notice } from './Notice';

/** Reports a part of the application that fails while it is loaded; the logger is another such part. */
export function logBroken(error: unknown): void {
  console.error(error);
  Firebase.log('A part of the application cannot be loaded');
  if (error instanceof Error) Firebase.recordException(crashReport(error));
}

/** Takes the place of an application that cannot be loaded. */
export const Broken = () => (
  <Notice
    text={getLabel('START_FAILED')}
    button={getLabel('TRY_AGAIN')}
    onPress={() => startAnew()}
  />
);
