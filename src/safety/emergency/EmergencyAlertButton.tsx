import { useLayoutEffect, useSyncExternalStore } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import { listen } from '../../base/bus';
import { keptFree } from '../../host';
import { getLabel } from '../../store';
import { useRows } from '../../ui/hooks';
import { Text, Touchable } from '../../ui/kit';
import { Palette, Typography } from '../../ui/theme';
import { Emergency } from './Emergency';
import { pressEmergency } from './pressEmergency';

const onChange = (draw: () => void) => listen({ SET_SOS_BTN_STATE: draw });

/** Somebody who needs help always gets to the own call. */
const keepFree = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
  keptFree.set(layout.y + layout.height);

/**
 * Leads back to the emergency that the user is in, whichever vehicle is selected. It floats in a corner
 * of the page that shows it, `top` below the upper edge, and is only there while there is an emergency.
 */
export function EmergencyAlertButton({ top = 0 }: { top?: number }) {
  const isInProgress = useSyncExternalStore(onChange, () => Emergency.instance.isInProgress);
  const isOff = useRows('User').at(0)?.isSosOff === true;
  // biome-ignore lint/correctness/useExhaustiveDependencies: it ends with the emergency
  useLayoutEffect(() => () => keptFree.set(0), [isInProgress]);
  if (!isInProgress) return null;
  return (
    <Touchable
      onPress={pressEmergency}
      onLayout={keepFree}
      style={[styles.button, { top: top + 10 }, isOff && styles.off]}
    >
      <Text style={[styles.text, isOff && styles.textOff]}>{getLabel('EMR_ALERT_PRGS')}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 10,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: '#ffe70b',
    boxShadow: '0 2px 8px #00000060',
  },
  off: { backgroundColor: '#565656' },
  text: { ...Typography.m, ...Typography.bold, color: '#000000' },
  textOff: { color: Palette.PureWhite },
});
