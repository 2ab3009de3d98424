import { openPage } from '../ui/navigation';
import { askedFor } from './askedFor';
import { paramsOf } from './followLink';

/** `?page=SpeedAlerts&params={"vid":7}` opens a page over the home page, once for each load. */
export function openAskedPage(): void {
  const page = askedFor.get('page');
  askedFor.delete('page');
  if (page) openPage(page, paramsOf(askedFor.get('params') ?? undefined));
}
