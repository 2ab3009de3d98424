/*
 * Draws one stored geofence with its kind, radius and vehicles, and offers to switch, edit or
 * delete it. Switching and deleting go through a dialog whose work reports whether the servers
 * agreed; editing opens the screen with the map. The tile keeps no state of its own: what it shows
 * is read from the row at each render.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { didWork } from '../../net';
import { getLabel, Realm, type Values } from '../../store';
import { readFence } from '../../store/alertDetails';
import { getRadiusInMAndKM } from '../../texts/units';
import { getVehicleName } from '../../texts/vehicleNames';
import { showDialog, showWorkDialog } from '../../ui/dialogs';
import { Icon, Switch, Text, Touchable } from '../../ui/kit';
import { showMenu } from '../../ui/menu';
import { useNavigation } from '../../ui/navigation';
import { cardRow, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { AlertsBL } from '../triggers/customAlert';
import { kindOf } from './kinds';

type FenceRow = Values<'Triggers'>;

/** Model and registration of a fence's vehicles, as far as they are the user's. */
const vehiclesOf = ({ vids }: FenceRow): string[] =>
  vids.flatMap((vid) => {
    // Vehicles that aren't stored on this phone are left out. A fence for 7 and 9, of which only 7
    // is stored, gives one name, and the tile then shows that name instead of a link to a list.
    const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
    return vehicle ? [getVehicleName(vehicle, { vmk: false })] : [];
  });

const showVehicles = (names: readonly string[]) =>
  showDialog({
    title: getLabel('SELECTED_VEHICLES'),
    body: {
      renderable: (
        <View style={styles.names}>
          {names.map((name) => (
            <Text key={name} style={Typography.l}>
              {name}
            </Text>
          ))}
        </View>
      ),
    },
  });

/**
 * Nothing is changed until the user confirms. Just the number and the new state are sent, so the
 * fence's other details aren't written again from this row.
 */
function confirmSwitch({ idx }: FenceRow, isEnabled: boolean): void {
  const { geoFence_Enable, geoFence_Disable } = CL.analyticsEvents.button_click;
  showWorkDialog({
    mkey: 'enableOrDisableGeofence',
    text: getLabel(isEnabled ? 'CONFIRM_ENABLE_GEOFENCE' : 'CONFIRM_DISABLE_GEOFENCE'),
    yes: getLabel(isEnabled ? 'TURN_ON' : 'TURN_OFF'),
    async work() {
      CL.logCustom(isEnabled ? geoFence_Enable : geoFence_Disable);
      // The result tells the dialog whether the work succeeded.
      return didWork(await AlertsBL.editGeofence({ idx, isEnabled }));
    },
  });
}

const confirmDeletion = ({ idx }: FenceRow): void =>
  showWorkDialog({
    mkey: 'confirmDel',
    text: getLabel('CONFIRM_DEL_GEOFENCE'),
    yes: getLabel('DELETE_HEADER'),
    async work() {
      CL.logCustom(CL.analyticsEvents.button_click.geoFence_Delete);
      // Read anew when the user confirms, since the row may have changed or disappeared while the
      // dialog was open.
      const fence = Realm.objectForPrimaryKey('Triggers', idx);
      // It has gone from another phone.
      if (!fence) return true;
      // The vehicles are copied into a plain array, so the request doesn't hold on to the stored
      // list of a row that is about to be deleted.
      const answer = await AlertsBL.deleteTrigger({ idx, vehIdArr: [...fence.vids] });
      if (!didWork(answer)) return false;
      showToast(getLabel('GF_DELETED'));
      return true;
    },
  });

/** A geofence in the list, with what can be done with it. */
export function FenceTile({ fence }: { fence: FenceRow }) {
  // Two sets of styles are in use: `own` depends on the theme, while the outer `styles` doesn't
  // and also serves `showVehicles`, which can't call a hook.
  const { theme, styles: own } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  // Tells the menu which view it belongs to, the one around the icon.
  const more = useRef<View>(null);
  // If the details can't be read, the tile is still drawn: switched off, and with neither kind nor
  // radius known.
  const { gfTyp, r, isEnabled = false } = readFence(fence) ?? {};
  const vehicles = vehiclesOf(fence);
  const edit = () => {
    CL.logCustom(CL.analyticsEvents.button_click.geoFence_Edit);
    navigate('AddGeofence', { geofence: fence });
  };
  // The actions are keyed by their labels, so the two texts must differ in every language or one
  // would replace the other.
  const openMenu = () =>
    showMenu({
      actions: {
        [getLabel('EDIT_BUTTON')]: edit,
        [getLabel('DELETE_HEADER')]: () => confirmDeletion(fence),
      },
      ref: more,
    });
  return (
    <View role="group" aria-label={fence.nm} style={own.tile}>
      <Icon name={kindOf(gfTyp).glyph} size={24} color={theme.TextSecondary} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[Typography.l, Typography.bold]}>
          {fence.nm}
        </Text>
        <Text style={own.detail}>{`${getLabel('RADIUS_TEXT')}:  ${getRadiusInMAndKM(r)}`}</Text>
        {vehicles.length > 1 ? (
          <Touchable hitSlop={8} onPress={() => showVehicles(vehicles)} style={styles.link}>
            <Text style={own.linkText}>{getLabel('VIEW_VEHICLES')}</Text>
          </Touchable>
        ) : (
          vehicles.map((name) => (
            <Text key={name} style={Typography.m}>
              {name}
            </Text>
          ))
        )}
      </View>
      <Switch
        accessibilityLabel={fence.nm}
        value={isEnabled}
        onValueChange={(wanted) => confirmSwitch(fence, wanted)}
        trackColor={{ true: theme.Secondary, false: theme.DisabledButton }}
        thumbColor={isEnabled ? theme.Primary : theme.TextSecondary}
      />
      <View ref={more}>
        <Icon
          name="more"
          size={16}
          color={theme.TextSecondary}
          accessibilityLabel={getLabel('MORE_ABOUT_X', fence.nm)}
          onPress={openMenu}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  names: { gap: 12 },
  texts: { flex: 1, gap: 4 },
  link: { alignSelf: 'flex-start' },
});

/**
 * Rebuilt from the palette that `useTheme` passes in, so colours belong here and not in the fixed
 * styles above.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    tile: cardRow(theme),
    detail: { ...Typography.m, color: theme.TextSecondary },
    linkText: { ...Typography.m, ...Typography.medium, color: theme.Primary },
  });
