import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showToast } from '../../host';
import { getLabel, Realm } from '../../store';
import { BATTERY_MODES, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { Button, RadioButton } from '../../ui/kit';
import { useParams } from '../../ui/navigation';
import { Devices } from '../../vehicles';

const { BATTERY_MODE } = REALM_KEY_VALUE_KEYS;
const NAMES = ['QUALITY', 'BALANCED', 'PERFORMANCE'] as const;

const INTERVAL = { seconds: 'LOCATION_EVERY_SECONDS', minutes: 'LOCATION_EVERY_MINUTES' } as const;

const optionOf = (name: (typeof NAMES)[number]) => {
  const { val, mode, updTime, unit, minDur, maxDur, ...more } = BATTERY_MODES[name];
  return {
    value: val,
    title: getLabel(name),
    desc: getLabel(INTERVAL[unit], updTime),
    subDesc: getLabel('BATTERY_LIFE', minDur, maxDur),
    mode,
    ...more,
  };
};
type Option = ReturnType<typeof optionOf>;

/** What was chosen here last counts, since the server tells of a change only some time later. */
function modeAtOpening(options: readonly Option[], did?: number, mode?: number | null): Option {
  const kept = did === undefined ? null : Realm.getValueFromKeyValue(BATTERY_MODE(did));
  const known = options.find((option) =>
    kept === null ? option.mode === mode : option.value === kept,
  );
  return known ?? options[0]!;
}

/** How often a wireless tracker reports, against how long its battery lasts. */
export function BatteryModes() {
  const { imei, mode } = useParams<'BatteryModes'>();
  const { bottom } = useSafeAreaInsets();
  const [did] = useState(() => {
    const [device] = imei ? Realm.objects('Device').filtered('imei == $0', imei) : [];
    return device?.idx;
  });
  const [options] = useState(() => NAMES.map(optionOf));
  const [saved, setSaved] = useState(() => modeAtOpening(options, did, mode));
  const [chosen, choose] = useState(saved);
  const [isSaving, setSaving] = useState(false);

  const save = async () => {
    if (!imei) return;
    const { wakeUp } = chosen;
    setSaving(true);
    const answer = await Devices.instance.updateBatteryMode({
      imei,
      mode: chosen.mode,
      ...(wakeUp && { wakeUp }),
    });
    setSaving(false);
    if (!answer.ok) {
      console.warn('Failed to update battery mode!');
      showToast(getLabel('ERROR_UPD_BATTERY_MODE'));
      return;
    }
    setSaved(chosen);
    if (did !== undefined) Realm.setKeyValue(BATTERY_MODE(did), chosen.value);
    showToast(getLabel('MODE_UPDATED_TO', chosen.title));
  };
  return (
    <View style={[styles.page, { paddingBottom: bottom + 16 }]}>
      <View accessibilityRole="radiogroup">
        <RadioButton options={options} selectedValue={saved.value} onSelect={choose} />
      </View>
      {chosen.value !== saved.value && (
        <Button title={getLabel('SAVE_CHANGES')} disabled={isSaving} onPress={save} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', padding: 16 },
});
