/*
 * Opens a bottom sheet in which the user ticks geofences of one vehicle. The ticks live in the
 * sheet's own state, so nothing reaches the caller until Save hands the chosen ids to onSaveClick;
 * closing it otherwise drops them. Without any geofence the sheet shows only a notice and a link
 * to add one. The link leaves for the AddGeofence page and gives up unsaved ticks.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { readFence } from '../../store/alertDetails';
import { CUSTOM_ALERT_TYPES } from '../../store/constants';
import { closeDialog } from '../../ui/dialogs';
import { Button, CustomCheckbox, Icon, Text, Touchable } from '../../ui/kit';
import { openPage } from '../../ui/navigation';
import { AbsentGf } from '../../ui/pictures/safeParking';
import { showBottomSheet } from '../../ui/sheet';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { kindOf } from '../fences/kinds';
import { getTrgrList } from '../triggers/rows';
import { ticked } from '../triggers/ticked';

/**
 * The sheet is opened and closed under this one key, so both places must use the same.
 */
const SHEET = 'SELECT_GEO';

function AddLink({ title }: { title: string }) {
  const { theme, styles } = useTheme(makeStyles);
  // Closes the sheet before the page opens, so that it isn't left lying over it.
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.sp_add_new_gf);
    closeDialog(SHEET);
    openPage('AddGeofence');
  };
  return (
    <Touchable onPress={open} style={styles.link}>
      <Icon name="add-1" size={20} color={theme.Primary} />
      <Text style={styles.linkText}>{title}</Text>
    </Touchable>
  );
}

interface GeofenceSelectorProps {
  vid: number;
  /**
   * The ids ticked at the start. Later changes to this prop have no effect on an open sheet.
   */
  chosen: readonly number[];
  /**
   * Gets an empty array when nothing is ticked.
   */
  onSaveClick: (ids: number[]) => void;
}

function GeofenceSelector({ vid, chosen: before, onSaveClick }: GeofenceSelectorProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Read once, when the sheet opens, so the list doesn't change under the user's finger.
  const [fences] = useState(() => getTrgrList(CUSTOM_ALERT_TYPES.GEO_FENCE, vid).toJSON());
  const [chosen, setChosen] = useState(before);
  // Stands after the hooks, which must run on every render.
  if (!fences.length) {
    return (
      <View style={styles.empty}>
        <AbsentGf />
        <Text style={[Typography.l, styles.none]}>{getLabel('NO_GF')}</Text>
        <AddLink title={getLabel('ADD_NEW_GF')} />
      </View>
    );
  }
  // Works from the latest state, so that two quick ticks don't overwrite each other.
  const toggle = (idx: number, isTicked: boolean) => setChosen((now) => ticked(now, idx, isTicked));
  const save = () => {
    closeDialog(SHEET);
    // Goes through the fences, not the ticks, so the ids come in the order of the list, and an id
    // that no longer belongs to a fence of this vehicle falls away. With fences 4 and 6 and ticks
    // 9 and 4, the result is [4].
    onSaveClick(fences.map(({ idx }) => idx).filter((idx) => chosen.includes(idx)));
  };
  return (
    <View style={styles.list}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={[Typography.l, Typography.bold]}>
          {getLabel('SEL_GF')}
        </Text>
        <AddLink title={getLabel('CREATE_NEW')} />
      </View>
      {fences.map((fence) => {
        // If the details can't be read, the kind is undefined and kindOf gives the fallback icon
        // and label.
        const { glyph, label } = kindOf(readFence(fence)?.gfTyp);
        return (
          <CustomCheckbox
            key={fence.idx}
            accessibilityLabel={fence.nm}
            checked={chosen.includes(fence.idx)}
            onChange={(isTicked) => toggle(fence.idx, isTicked)}
            containerStyle={styles.fence}
            size={20}
            childA={
              <View style={styles.fenceTexts}>
                <Icon name={glyph} size={20} color={theme.TextSecondary} />
                <View>
                  <Text style={styles.kind}>{getLabel(label)}</Text>
                  <Text style={Typography.l}>{fence.nm}</Text>
                </View>
              </View>
            }
          />
        );
      })}
      <Button
        title={getLabel('SAVE_BUTTON')}
        onPress={save}
        titleStyle={{ color: theme.Primary }}
        style={styles.save}
      />
    </View>
  );
}

/** Lets the user choose among the geofences of a vehicle. */
export const openGeofenceSelector = (props: GeofenceSelectorProps): void =>
  showBottomSheet({
    body: { renderable: <GeofenceSelector {...props} /> },
    butConfig: { mkey: SHEET },
  });

/**
 * Shared by the sheet and its link.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    empty: { alignItems: 'center', gap: 16 },
    none: { textAlign: 'center' },
    list: { gap: 8 },
    head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
    link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
    linkText: { ...Typography.m, ...Typography.bold, color: theme.Primary },
    fence: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 56,
    },
    fenceTexts: { flexDirection: 'row', alignItems: 'center', gap: 16, flexShrink: 1 },
    kind: { ...Typography.s, color: theme.TextSecondary },
    save: { backgroundColor: theme.Transparent, borderColor: theme.Transparent },
  });
