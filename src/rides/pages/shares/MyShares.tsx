/*
 * Shows what the user shares: a tile with a switch for each vehicle in whose place the phone is or
 * can be shared, then a card for each shared day or ride. Starting and ending pass through a
 * confirmation and then go to Rides or TimelineHelper. The page keeps no copy of the shares: it
 * reads them while rendering, and useTables names the tables they rest on. Viewer counts are the
 * exception, as they arrive by events and live in the state of each tile.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { CL, WS } from '../../../base/services';
import { checkLocationServicePerm } from '../../../platform';
import { getLabel, Realm, type Values } from '../../../store';
import { APP_NAME } from '../../../store/constants';
import { currentUser, isAppOnly, ownVehicles } from '../../../store/selected';
import { getHourMin, stampToDate } from '../../../texts/dateTime';
import { useSelectedVehicle, useTables } from '../../../ui/hooks';
import { Icon, Switch, Text, Touchable } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { activeRide } from '../../own/rows';
import { Rides } from '../../Rides';
import { confirmShare, namesOf, note } from '../../sharing/dialogs';
import { EndsLater } from '../../sharing/EndsLater';
import { isStillShared } from '../../sharing/ended';
import { leadToShare, linkOf } from '../../sharing/links';
import { phoneShares } from '../../sharing/running';
import { sendLink } from '../../sharing/sendLink';
import { TimelineHelper } from '../../TimelineHelper';
import { type OwnShare, ownShares } from './ownShares';
import { ShareCard } from './ShareCard';

/**
 * Sent in place of a ride id, both to start and to stop, so the two calls speak of the same share.
 */
const LIVE = 0;
/** A page that has just come can't lead on yet, in ms. */
const SETTLING = 100;

/** What a live share stands in for; of a vehicle that is gone only the number is known. */
type SharedVehicle = Pick<Values<'Bikes'>, 'idx'> & Partial<Values<'Bikes'>>;

/**
 * The vehicles in whose place the phone can be shared, or is. That goes on after a vehicle has got a
 * tracker or another one was selected, and must be seen to be ended.
 */
function liveVehicles(selected: SharedVehicle | undefined): SharedVehicle[] {
  // The set drops duplicates, and the selected vehicle is taken out because it goes first by
  // itself. With shares for 7 and 9 and 7 selected, the result is 7, 9. Each idx must occur once,
  // as it is the key of its tile.
  const others = new Set(phoneShares().map(({ vid }) => vid));
  if (selected) others.delete(selected.idx);
  // A vehicle that is no longer stored still gets an entry with its number, which is enough to
  // stop its share.
  const shared = [...others].map(
    (idx) => Realm.objectForPrimaryKey('Bikes', idx)?.toJSON() ?? { idx },
  );
  return selected ? [selected, ...shared] : shared;
}

/**
 * Each check ends the start early: first a share that already runs, then the location permission,
 * then a missing user. The running share is looked for first so that nobody is asked for a
 * permission in vain.
 */
async function startLive({ idx: vid }: SharedVehicle): Promise<void> {
  // A phone has one position.
  if (phoneShares().length) {
    note(getLabel('LIVE_SHARE_RUNNING'));
    return;
  }
  // The share goes on while the app is in the background, so the permission is asked for that,
  // too.
  const need = { showAlerts: true, background: true, feature: getLabel('LIVE_SHARING') };
  if (!(await checkLocationServicePerm(need))) return;
  const user = currentUser();
  if (!user) return;
  CL.logCustom(CL.analyticsEvents.button_click.strt_shre_LocShare);
  Rides.instance.startRideShare({ vid, rid: LIVE, uh: user.uh ?? '' });
}

function stopLive(vehicle: SharedVehicle): void {
  CL.logCustom(CL.analyticsEvents.button_click.stop_shre_LocShare);
  confirmShare('stopShareAlert', getLabel('STOP_LIVE_SHARE_ALERT', ...namesOf(vehicle)), () => {
    // Looked up when the user confirms, not when the dialog opens, since the share may have ended
    // in between; then there is nothing to stop.
    const share = phoneShares(vehicle.idx).at(0);
    if (!share) return;
    const { vid, did } = share;
    // A did goes along only if it is above zero. Otherwise the spread gets undefined, 0 or false,
    // which adds no key at all.
    Rides.instance.stopRideShare({ vid, rid: LIVE, ...(did && did > 0 && { did }) });
  });
}

/**
 * Only asks; the counts come in later as LIVE_VIEW_COUNT. The braces matter: useEffect takes a
 * returned value for its cleanup, so the result of sendJson must not get out.
 */
const askViewers = () => {
  WS.sendJson('getLiveViewCount');
};

/** How many people watch by the servers' latest count, which may go by the device or by the vehicle. */
export function viewersBy(
  counts: Readonly<Record<string, number>> | null | undefined,
  { idx, did }: Pick<SharedVehicle, 'idx' | 'did'>,
  known: number,
): number {
  // No counts at all means nobody watches, which differs from counts that leave out this vehicle.
  if (!counts) return 0;
  // Only undefined is filtered out, so a count of 0 is still an answer. With did 12 and idx 7,
  // counts of 0 for 12 and 3 for 7 give 3, the first that isn't zero. A lone 0 for 7 gives 0. If
  // neither is mentioned, the known number stays.
  const told = [counts[did ?? ''], counts[idx]].filter((count) => count !== undefined);
  return told.length ? (told.find(Boolean) ?? 0) : known;
}

function useViewers(vehicle: SharedVehicle): number {
  const [viewers, setViewers] = useState(0);
  useEffect(askViewers, []);
  useEvents({
    // Asks again when the connection is back, as counts may have changed meanwhile.
    WS_ONLINE_STATE: (isOnline) => isOnline && askViewers(),
    // The updater form gives viewersBy the number that holds at that moment, not the one from an
    // older render.
    LIVE_VIEW_COUNT: (counts) => setViewers((known) => viewersBy(counts, vehicle, known)),
  });
  return viewers;
}

/** Shares where the phone is, in place of a vehicle without a tracker. */
function LiveTile({ vehicle, isNamed }: { vehicle: SharedVehicle; isNamed: boolean }) {
  const { theme, styles } = useTheme(makeStyles);
  const viewers = useViewers(vehicle);
  // The switch follows the stored share, not the press: it stays where it was if the user cancels
  // or the start fails.
  const share = phoneShares(vehicle.idx).at(0);
  const isOn = !!share;
  const riding = activeRide()?.ride.vid;
  // Grey while the phone records a ride for another vehicle: with a ride of 9 active, the tile of
  // 7 is grey if it has no did and no share. This changes colours only; the switch still answers.
  const isGrey = !isOn && !vehicle.did && !!riding && riding !== vehicle.idx;
  const offColor = isGrey ? theme.DisabledTertiary : theme.TextSecondary;
  // Neither way acts at once; both open a dialog, and only its confirmation starts or stops the
  // share.
  const change = (wanted: boolean) => {
    if (!wanted) stopLive(vehicle);
    else {
      confirmShare('startLiveAlert', getLabel('LIVE_SHARE_ALERT', ...namesOf(vehicle)), () =>
        startLive(vehicle),
      );
    }
  };
  const started = share ? stampToDate(share.ts * 1000) : 'N/A';
  return (
    <View style={styles.tile}>
      <View style={styles.row}>
        <View style={styles.names}>
          <Text style={[styles.title, isGrey && { color: theme.DisabledSecondary }]}>
            {getLabel('LIVE_LOCATION_TEXT')}
          </Text>
          {isNamed && (
            <Text style={styles.small}>
              {`${vehicle.mo ?? ''}  ${vehicle.reg ?? ''}`.trim() || getLabel('VEHICLE')}
            </Text>
          )}
        </View>
        <View style={styles.switch}>
          <Switch
            accessibilityLabel={getLabel('LIVE_LOCATION_TEXT')}
            value={isOn}
            onValueChange={change}
            trackColor={{ true: theme.Tertiary, false: theme.DisabledButton }}
            thumbColor={isOn ? theme.Primary : theme.DisabledTertiary}
          />
          <Text style={[styles.state, { color: isOn ? theme.Primary : offColor }]}>
            {getLabel(isOn ? 'ON' : 'OFF')}
          </Text>
        </View>
      </View>
      {share && (
        <>
          <View style={styles.section}>
            <Text style={styles.small}>{`${getLabel('SHARE_STARTED_ON')}  ${started}`}</Text>
            <Text style={styles.small}>{`${getLabel('ACTIVE_VIEWER')}:  ${viewers}`}</Text>
          </View>
          <Touchable
            accessibilityRole="button"
            onPress={() => {
              CL.logCustom(CL.analyticsEvents.button_click.link_shre_LocShare);
              sendLink(getLabel('SEE_MY_LOCATION_ON', APP_NAME), linkOf(share.tkn));
            }}
            style={[styles.section, styles.link]}
          >
            <Icon name="startshare" size={20} color={theme.Primary} />
            <Text style={{ ...Typography.m, color: theme.Primary }}>{getLabel('SHARE_LINK')}</Text>
          </Touchable>
        </>
      )}
    </View>
  );
}

function stop({ tkn, vid, did, rid, title }: OwnShare): void {
  confirmShare('stopShareAlert', getLabel('STOP_RIDE_SHARE_ALERT', title), () => {
    // A share without ride ids is a span of time and is ended by its token. One with ride ids is
    // ended by those, with null ids left out. An empty list still counts as ride ids, since an
    // array is truthy.
    if (!rid) TimelineHelper.instance.stopsTimeToTimeShare({ vid, tkn });
    else Rides.instance.stopRideShare({ vid, did, rid: rid.flatMap((id) => id ?? []) });
  });
}

async function sendAgain({ tkn }: OwnShare): Promise<void> {
  // Asked before sending, so that nobody gets a link to a share that is over; the user sees a note
  // instead.
  if (await isStillShared(tkn, true)) {
    sendLink(getLabel('SEE_MY_RIDE_ON', APP_NAME), linkOf(tkn));
  } else note(getLabel('SHARE_OVER'));
}

/** What the user shares: where the phone is now, and days and rides of the past. */
export function MyShares() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const selected = useSelectedVehicle()?.toJSON();
  useTables('RideShare', 'TlLocationShare', 'Rides');
  const { tkn } = useParams<'ShareTab'>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a link opens what somebody else shares
  useEffect(() => {
    if (!tkn) return undefined;
    // The arguments after the delay are passed on to leadToShare. The cleanup stops the timer if
    // the page goes before it fires.
    const timer = setTimeout(leadToShare, SETTLING, tkn, () => true);
    return () => clearTimeout(timer);
  }, []);
  // A ref changes at once, so a second quick press is stopped even before the next render; state
  // would let it open the view twice.
  const isOpen = useRef(false);
  const shares = ownShares(selected);
  const open = (share: OwnShare) => {
    if (isOpen.current) return;
    isOpen.current = true;
    navigate('SharedWithMeView', {
      content: 'complete',
      selectedShare: share,
      // Until this is called, further presses on the cards do nothing.
      backPress: () => {
        isOpen.current = false;
      },
    });
  };
  const events = CL.analyticsEvents.button_click;
  // The selected vehicle gets a tile for starting only if isAppOnly holds. Otherwise just the
  // shares that already run are shown, so that they can be ended.
  const live = liveVehicles(isAppOnly() ? selected : undefined);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
      <EndsLater style={styles.small} />
      {live.map((vehicle) => (
        <LiveTile
          key={vehicle.idx}
          vehicle={vehicle}
          isNamed={ownVehicles().length > 1 || live.length > 1}
        />
      ))}
      {shares.map((share) => (
        <ShareCard
          key={share.tkn}
          title={share.title}
          vehicle={[share.sBikeMo, share.sBikeReg]}
          footer={`${getLabel('SHARED_ON')} ${stampToDate(share.ts * 1000, false, false, true, true)}`}
          onPress={() => open(share)}
          actions={[
            {
              icon: 'stopshare',
              title: getLabel('UNSHARE_TEXT'),
              color: theme.Warning,
              customId: events.stop_share,
              onPress: () => stop(share),
            },
            {
              icon: 'startshare',
              title: getLabel('SHARE_AGAIN'),
              color: theme.Primary,
              customId: events.start_share,
              onPress: () => sendAgain(share),
            },
          ]}
        >
          <Text style={styles.small}>
            {[share.from, getLabel('TO_TEXT_LOWER'), share.to]
              .map((part) => (typeof part === 'number' ? getHourMin(new Date(part * 1000)) : part))
              .join(' ')}
          </Text>
        </ShareCard>
      ))}
    </ScrollView>
  );
}

/**
 * A function of the palette rather than a finished sheet, because the colours depend on the theme.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    list: { flexGrow: 1, gap: 12, padding: 16 },
    tile: {
      borderWidth: 1,
      borderRadius: 12,
      borderColor: theme.BorderPrimary,
      backgroundColor: theme.CardTertiary,
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
    names: { flex: 1, gap: 6 },
    title: { ...Typography.l, color: theme.TextPrimary },
    small: { ...Typography.m, color: theme.TextSecondary },
    switch: { alignItems: 'center', gap: 4 },
    state: { ...Typography.s, ...Typography.bold },
    section: { gap: 8, padding: 16, borderTopWidth: 2, borderColor: theme.BorderPrimary },
    link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 48 },
  });
