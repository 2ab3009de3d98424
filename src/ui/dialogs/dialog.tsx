import { View } from 'react-native';
import { MC } from '../../base/services';
import { RadioButton, type RadioOption } from '../kit/RadioButton';
import { DialogContent } from './DialogContent';
import { closeDialog } from './parts';
import type { DialogConfig } from './types';

let unnamed = 0;

/** The dialog's own key, or a new one, which the caller finds in its record afterwards. */
function keyOf(config: DialogConfig): string {
  config.butConfig ??= {};
  config.butConfig.mkey ||= `${Date.now()}-${++unnamed}`;
  return config.butConfig.mkey;
}

/** Opens a dialog, or with `update` changes the open one that has its key. */
export function showDialog(config: DialogConfig, update = false): void {
  const key = keyOf(config);
  const record = {
    key,
    content: <DialogContent {...config} mkey={key} />,
    style: { padding: 0 },
    canWait: config.canWait,
    onRequestClose: () => {
      config.onBackPress?.();
      return { backPressNoDismiss: config.backPressNoDismiss === true };
    },
  };
  if (update) MC.update(record);
  else MC.open(record);
}

export const alertDialog = (config: DialogConfig): void => showDialog(config);

interface RadioDialogConfig<Value extends number> extends DialogConfig {
  selectedValue?: Value;
  options: readonly RadioOption<Value>[];
  onSelect: (value: Value) => void;
  dismissOnSelect?: boolean;
}

/** A dialog to choose one of a few options in. */
export function showRadioDialog<Value extends number>(config: RadioDialogConfig<Value>): void {
  const { selectedValue, options, onSelect, dismissOnSelect, ...dialog } = config;
  const key = keyOf(config);
  const select = (option: RadioOption<Value>) => {
    onSelect(option.value);
    if (dismissOnSelect) closeDialog(key);
  };
  const renderable = (
    <View accessibilityRole="radiogroup">
      <RadioButton options={options} selectedValue={selectedValue} onSelect={select} />
    </View>
  );
  showDialog({ ...dialog, butConfig: config.butConfig, body: { renderable } });
}
