/*
 * Lets the user limit a schedule to certain geofences, with a checkbox that opens the selector and
 * a removable tag for each chosen one. The choice belongs to the parent: this code receives the
 * numbers, compares them with the geofences in the store and hands back a whole new list at each
 * change.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { CUSTOM_ALERT_TYPES } from '../../store/constants';
import { useTables } from '../../ui/hooks';
import { Icon, LabelledCheckbox, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { getTrgrList } from '../triggers/rows';
import { openGeofenceSelector } from './GeofenceSelector';

interface SafeParkingGfProps {
  vid: number;
  /** The numbers of the chosen geofences; one that is gone keeps its place until the choice changes. */
  chosen: readonly number[];
  /**
   * Receives the full new choice, not what was added or removed; an empty list means no geofence.
   */
  onSave: (ids: number[]) => void;
}

/** The geofences in which a schedule guards the vehicle. */
export function SafeParkingGf({ vid, chosen, onSave }: SafeParkingGfProps) {
  const { theme, styles } = useTheme(makeStyles);
  // The geofences are read from the store while drawing, so a change to that table has to cause a
  // new drawing.
  useTables('Triggers');
  const all = getTrgrList(CUSTOM_ALERT_TYPES.GEO_FENCE, vid).toJSON();
  // Follows the order of the store and leaves out numbers that no longer exist. The checkbox looks
  // at the chosen numbers instead, so it stays ticked even when all of them are gone and no tag is
  // left.
  const fences = all.filter(({ idx }) => chosen.includes(idx));
  // Runs on both ticking and unticking; the tick itself changes only when the parent takes over a
  // new choice.
  const choose = () => {
    // What was chosen is gone, and without any geofence there is nothing to choose in its place.
    if (!all.length && chosen.length) onSave([]);
    openGeofenceSelector({
      vid,
      chosen: fences.map(({ idx }) => idx),
      onSaveClick(ids) {
        CL.logCustom(CL.analyticsEvents.button_click.sp_save_geofence);
        onSave(ids);
      },
    });
  };
  // Built from the geofences that still exist, so removing one also drops those that are gone.
  // With 3, 4 and 9 chosen and 9 gone, removing 4 hands back just 3.
  const remove = (idx: number) =>
    onSave(fences.map((fence) => fence.idx).filter((other) => other !== idx));
  return (
    <View>
      <LabelledCheckbox
        considerCheckedProp
        checked={chosen.length > 0}
        onChange={choose}
        textB={getLabel('VEH_IN_GF')}
      />
      {fences.length > 0 && (
        <View style={styles.tags}>
          {fences.map(({ idx, nm }) => (
            <View key={idx} style={styles.tag}>
              <Text style={styles.name}>{nm}</Text>
              <Icon
                name="cancel"
                size={8}
                color={theme.Primary}
                accessibilityLabel={getLabel('REMOVE_X', nm)}
                onPress={() => remove(idx)}
              />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingVertical: 4 },
    tag: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 32,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 16,
      borderColor: theme.BorderPrimary,
    },
    name: { ...Typography.m, color: theme.TextSecondary },
  });
