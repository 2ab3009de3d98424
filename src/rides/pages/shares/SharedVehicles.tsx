/*
 * Lets the user hide or show received live shares on the map, singly or together, and stop viewing
 * one for good. A press writes shouldPlot to the store first, then tells the socket and the map,
 * and the page redraws from the table. Subscriptions go by share (tkn) but markers go by vehicle
 * (vid), so clearing a marker for one share can take away a vehicle that another still shows;
 * keepOthers puts it back after each removal.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../../base/bus';
import { CL, EE, WS_S } from '../../../base/services';
import { showToast } from '../../../host';
import { didWork } from '../../../net';
import { getLabel, Realm, type Values } from '../../../store';
import { showWorkDialog } from '../../../ui/dialogs';
import { useTables } from '../../../ui/hooks';
import { Icon, Switch, Text, Touchable } from '../../../ui/kit';
import { NoSharingDetails } from '../../../ui/pictures';
import { cardRow, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Vehicles } from '../../../vehicles';
import { sharedWithUser } from '../../sharing/running';

type Share = Values<'TlLocationShare'>;

/** Another share may still show a vehicle that one has taken off the map. */
function keepOthers(gone: readonly Share[]): void {
  const isGone = (vid: number) => gone.some((share) => share.vid === vid);
  // The rows are read afresh, so this must run after the store has changed. If a and b both share
  // vehicle 9 and a is hidden, the marker of 9 has been cleared, and b, which still has
  // shouldPlot, brings it back. One match is enough when a single share goes; when the whole list
  // is hidden, none of its rows can match.
  const other = sharedWithUser().find(({ vid, shouldPlot }) => shouldPlot && isGone(vid));
  if (other) EE.emitEvent(EVENT_TYPES.PLOT_MARKER, other.vid);
}

/** Puts vehicles on the live map, or takes them off it. */
function showOnMap(shares: readonly Share[], isShown: boolean, event: string): void {
  // All rows change in one transaction, before anyone is told. Were this done after the loop
  // below, a listener or keepOthers could still find shouldPlot true on a share that is being
  // hidden.
  Realm.write(() => {
    for (const { tkn } of shares) {
      // A share may have left the store since the list was drawn; its row is then skipped rather
      // than created.
      const row = Realm.objectForPrimaryKey('TlLocationShare', tkn);
      if (row) row.shouldPlot = isShown;
    }
  });
  for (const { tkn, vid } of shares) {
    // The event is logged once for each share, so hiding three together logs it three times.
    CL.logCustom(event);
    WS_S.sendJson(isShown ? 'timelineSharingSubscribe' : 'timelineSharingUnSubscribe', { tkn });
    EE.emitEvent(isShown ? EVENT_TYPES.PLOT_MARKER : EVENT_TYPES.CLEAR_MARKER, vid);
  }
  if (!isShown) keepOthers(shares);
}

/**
 * Resolves to false only if the deletion failed. A share that is no longer in the store gives a
 * toast and true, since there is nothing left to delete.
 */
async function stopViewing({ tkn }: Share): Promise<boolean> {
  CL.logCustom(CL.analyticsEvents.button_click.delete_shared_loc);
  // Looked up again by tkn, because the share may have gone while the dialog was open. The plain
  // copy from toJSON keeps vid readable for keepOthers, whatever becomes of the row.
  const share = Realm.objectForPrimaryKey('TlLocationShare', tkn)?.toJSON();
  if (!share) {
    showToast(getLabel('INV_DEL'), true);
    return true;
  }
  if (!didWork(await Vehicles.instance.deleteShared(share))) return false;
  // Reached only after a deletion that worked; after a failure the map is not touched from here.
  keepOthers([share]);
  return true;
}

const askToStop = (share: Share) =>
  showWorkDialog({
    mkey: 'stopViewing',
    title: getLabel('NOTE_LABEL'),
    text: getLabel('CONF_SHARE_DEL', share.shareUh ?? '', share.sBikeMo ?? ''),
    yes: getLabel('STOP_VIEWING'),
    work: () => stopViewing(share),
  });

function SharedVehicle({ share }: { share: Share }) {
  const { theme, styles } = useTheme(makeStyles);
  const { show_shared_veh, hide_shared_veh } = CL.analyticsEvents.button_click;
  // The button names the present state while a press asks for the opposite: with shouldPlot true
  // it reads as visible, logs hide_shared_veh and calls showOnMap with false.
  const { fn, shareUh, sBikeMo, sBikeReg, shouldPlot } = share;
  const color = shouldPlot ? theme.Primary : theme.TextSecondary;
  return (
    <View style={styles.vehicle}>
      <View style={styles.texts}>
        {!!sBikeMo && <Text style={styles.name}>{`${fn || shareUh || ''}'s ${sBikeMo}`}</Text>}
        <Text style={styles.small}>{sBikeReg}</Text>
      </View>
      <Touchable
        accessibilityRole="button"
        onPress={() =>
          showOnMap([share], !shouldPlot, shouldPlot ? hide_shared_veh : show_shared_veh)
        }
        style={[styles.visible, { borderColor: color }]}
      >
        <Icon name={shouldPlot ? 'pwvisible' : 'hidden'} size={16} color={color} />
        <Text style={{ ...Typography.s, color }}>
          {getLabel(shouldPlot ? 'VISIBLE_TEXT' : 'HIDDEN_TEXT')}
        </Text>
      </Touchable>
      <Icon
        name="trash-filled"
        size={20}
        color={theme.TextSecondary}
        accessibilityLabel={getLabel('STOP_VIEWING')}
        onPress={() => askToStop(share)}
      />
    </View>
  );
}

/** The vehicles that others share live: which of them stand on the map, and which are watched at all. */
export function SharedVehicles() {
  const { theme, styles } = useTheme(makeStyles);
  useTables('TlLocationShare');
  const shares = sharedWithUser().reverse();
  // The hooks stand above this return so that their order holds when the first share arrives or
  // the last one goes.
  if (!shares.length) {
    return (
      <View style={styles.nothing}>
        <NoSharingDetails theme={theme} />
        <Text style={styles.heading}>{getLabel('NO_SHARED_LOC_HEAD')}</Text>
        <Text style={styles.nothingText}>{getLabel('NO_SHARED_LOC_DESC')}</Text>
      </View>
    );
  }
  // On only when no share is plotted: with a and b hidden and c visible it is off, and switching
  // it on passes all three to showOnMap, including the two already hidden. An empty list would
  // count as hidden, but it has returned above.
  const areHidden = shares.every(({ shouldPlot }) => !shouldPlot);
  const { hide_all_shared, show_all_shared } = CL.analyticsEvents.button_click;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      <View style={styles.all}>
        <View style={styles.texts}>
          <Text style={styles.heading}>{getLabel('HIDE_VEH_HEADER')}</Text>
          <Text style={styles.small}>{getLabel('HIDE_VEH_DESC')}</Text>
        </View>
        <View style={styles.switch}>
          <Switch
            accessibilityLabel={getLabel('HIDE_VEH_HEADER')}
            value={areHidden}
            onValueChange={(hides) =>
              showOnMap(shares, !hides, hides ? hide_all_shared : show_all_shared)
            }
            trackColor={{ true: theme.Secondary, false: theme.DisabledButton }}
            thumbColor={areHidden ? theme.Primary : theme.TextSecondary}
          />
          <Text style={{ ...Typography.s, color: areHidden ? theme.Primary : theme.TextSecondary }}>
            {getLabel(areHidden ? 'HIDDEN_TEXT' : 'HIDE_TEXT')}
          </Text>
        </View>
      </View>
      <Text style={styles.caption}>{getLabel('LOC_SHARED_WITH_ME')}</Text>
      <View>
        {shares.map((share, place) => (
          <View key={share.tkn} style={place > 0 && styles.next}>
            <SharedVehicle share={share} />
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    list: { gap: 16, padding: 16 },
    all: cardRow(theme),
    switch: { alignItems: 'center', gap: 4 },
    heading: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    caption: { ...Typography.m, ...Typography.bold, color: theme.TextSecondary },
    next: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: theme.BorderPrimary },
    vehicle: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
    texts: { flex: 1, gap: 4 },
    name: { ...Typography.m, ...Typography.bold, color: theme.TextPrimary },
    small: { ...Typography.m, lineHeight: 20, color: theme.TextSecondary },
    visible: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: 44,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 8,
    },
    nothing: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
    nothingText: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
  });
