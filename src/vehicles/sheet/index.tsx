import type { StyleProp, ViewStyle } from 'react-native';
import { MC } from '../../app/services';
import type { ButtonConfig, DialogBody } from '../../ui/dialogs';
import { SheetContent } from './SheetContent';

export interface SheetConfig {
  body: DialogBody;
  butConfig: Omit<ButtonConfig, 'titleStyle'> & {
    mkey: string;
    /** Laid over the sheet and over the area within it. */
    container?: StyleProp<ViewStyle>;
  };
  /** False: a tap beside the sheet does nothing. */
  dismissable?: boolean;
  noBar?: boolean;
}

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
