/*
 * Draws a filter icon that changes colour and carries a count once at least one filter is in
 * force. A tap opens nothing by itself: it logs the click and emits an event on the shared bus,
 * and a listener there has to react. The count comes from the caller, and nothing is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { getLabel } from '../../store/labels';
import { useTheme } from '../theme';
import { Icon } from './Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface NotifFilterButtonProps {
  appliedFilterCount: number;
  /** The diameter of the badge. */
  size: number;
}

/** Opens the filters of the notification list, and tells how many are in force. */
export function NotifFilterButton({ appliedFilterCount, size }: NotifFilterButtonProps) {
  const { theme } = useTheme();
  // With 0 there is no badge and the spoken label is the bare filter text; with 3 the label ends
  // in ": 3".
  const isFiltered = appliedFilterCount > 0;
  const press = () => {
    CL.logCustom(CL.analyticsEvents.button_click.header_notifFilter);
    EE.emitEvent(EVENT_TYPES.NOTIF_FILTER_TAP);
  };
  return (
    <Touchable
      accessibilityLabel={getLabel('FILTER') + (isFiltered ? `: ${appliedFilterCount}` : '')}
      onPress={press}
      style={styles.row}
    >
      <Icon name="filter" size={22} color={isFiltered ? theme.IconTertiary : theme.TextPrimary} />
      {isFiltered && (
        <View style={[styles.badge, { width: size, height: size }]}>
          <Text style={styles.count}>{appliedFilterCount}</Text>
        </View>
      )}
    </Touchable>
  );
}

/**
 * The row is twice as wide as its icon of 22, to give a finger more room. The badge is placed
 * absolutely from the row's corner, so its coming and going never shifts the icon.
 */
const styles = StyleSheet.create({
  row: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'red',
  },
  count: { fontSize: 12, fontWeight: 'bold', color: '#fff' },
});
