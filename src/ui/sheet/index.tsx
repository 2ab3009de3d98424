import { MC } from '../../base/services';
import { type SheetConfig, SheetContent } from './SheetContent';

/** Slides a sheet up from the lower edge, or with `update` changes the open one that has its key. */
export function showBottomSheet(config: SheetConfig, update = false): void {
  const sheet = {
    key: config.butConfig.mkey,
    content: <SheetContent {...config} />,
    style: { padding: 0 },
  };
  if (update) MC.update(sheet);
  else MC.open(sheet);
}
