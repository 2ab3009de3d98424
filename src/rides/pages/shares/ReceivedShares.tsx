/*
 * Lists what others share with the user, or a notice if there is nothing. Entries from two tables
 * are merged and tagged with a kind, which then decides the title, the way of deletion and whether
 * stored rides go as well. A deletion asks the servers first; for shared rides, the local rows are
 * removed only after that has worked.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { deletionOf, didWork, getLoaderInstance, request } from '../../../net';
import { getLabel, Realm, type Values } from '../../../store';
import { currentUser } from '../../../store/selected';
import { counted } from '../../../texts/counted';
import { useTables } from '../../../ui/hooks';
import { Icon, Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Vehicles } from '../../../vehicles';
import type { OpenedShare } from '../../sharing/lookUp';
import { SHARE_STATUS } from '../../sharing/rows';
import { ShareCard } from './ShareCard';
import { useShareLink } from './useShareLink';

const DAY = 86_400_000;

/**
 * A vehicle that isn't among the stored Bikes counts as somebody else's.
 */
const isOthers = (vid: number) => !Realm.objectForPrimaryKey('Bikes', vid);

/** The days and rides that others share with the user, the newest first. */
function receivedShares(): OpenedShare[] {
  // Live shares and the user's own are left out. Without a user, 0 is compared in place of the id.
  const spans = Realm.objects('TlLocationShare')
    .filtered(
      'status == $0 AND live == false AND uid != $1',
      SHARE_STATUS.ACTIVE,
      currentUser()?.idx ?? 0,
    )
    .toJSON()
    .map((share) => ({ kind: 'span' as const, share }));
  // An empty list or a null first id fails the test on rid[0] just as ride 0 does.
  const rides = Realm.objects('SharedWithMe')
    .filtered('status == $0', SHARE_STATUS.ACTIVE)
    .toJSON()
    // The position of a phone counts as ride 0.
    .filter(({ rid, vid }) => rid[0] && isOthers(vid))
    .map((share) => ({ kind: 'rides' as const, share }));
  return [...spans, ...rides].sort((a, b) => b.share.ts - a.share.ts);
}

const deleteView = (tkn: string) =>
  request({
    method: 'POST',
    path: '/gl/users/rides/deleteviews',
    body: { tkn },
    context: 'delete a shared ride',
  });

/** The rides of others go with their share, unless another one shows them, too. */
function removeRides({ tkn, rid }: Values<'SharedWithMe'>): void {
  // The rides that remaining shares still show. If this share has rides 1 and 2 and another has 2
  // and 3, only ride 1 may go.
  const others = Realm.objects('SharedWithMe')
    .toJSON()
    .filter((share) => share.tkn !== tkn)
    .flatMap((share) => share.rid);
  // Ids without a stored ride are skipped, and the user's own rides stay in any case.
  const rides = rid
    .filter((id) => !others.includes(id))
    .flatMap((id) => Realm.objectForPrimaryKey('Rides', id ?? undefined) ?? [])
    .filter(({ own }) => !own);
  // The share passed in is a plain copy from toJSON; Realm deletes only its own objects, so the
  // row is fetched again.
  const row = Realm.objectForPrimaryKey('SharedWithMe', tkn);
  // One write for both, so no listener sees the share gone while its rides are still there.
  Realm.write(() => {
    Realm.delete(rides);
    if (row) Realm.delete(row);
  });
}

async function remove({ kind, share }: OpenedShare): Promise<void> {
  const loader = getLoaderInstance();
  loader.showLoader();
  const answer =
    kind === 'rides'
      ? await deletionOf(deleteView(share.tkn))
      : await Vehicles.instance.deleteShared(share);
  loader.closeLoader();
  // After a failure nothing changes locally, so the card stays and the user can try again.
  if (didWork(answer) && kind === 'rides') removeRides(share);
}

function ageOf(seconds: number): string {
  // The stamp is in seconds, the clock in milliseconds. A share 36 hours old gives 1.5 and counts
  // as 1 day. One stamped an hour ahead of the phone's clock would give -1 and is raised to 0.
  const days = Math.max(0, Math.floor((Date.now() - seconds * 1000) / DAY));
  return getLabel('SHARED_TIME', counted(days, 'day'));
}

export function NothingReceived() {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.nothing}>
      <Icon name="sharewithme" size={90} color={theme.IconSecondary} />
      <Text style={styles.text}>{getLabel('EMPTY_SHARED_WM_MSG')}</Text>
    </View>
  );
}

/** The days and rides that others share with the user; links to shares lead here, too. */
export function ReceivedShares() {
  const { theme, styles } = useTheme(makeStyles);
  useTables('TlLocationShare', 'SharedWithMe');
  const { navigate } = useNavigation();
  const open = useShareLink(() => navigate('SharedWithMe'));
  const shares = receivedShares();
  // This return must stay below the hooks, which React needs in the same order on each render.
  if (!shares.length) return <NothingReceived />;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {shares.map((received) => {
        // The entry is also kept whole, because open and remove need the kind together with its
        // share.
        const { kind, share } = received;
        return (
          <ShareCard
            key={share.tkn}
            title={(kind === 'rides' ? share.rTitle : share.title) ?? ''}
            owner={share.shareUh ?? ''}
            vehicle={[share.sBikeMo, share.sBikeReg]}
            footer={ageOf(share.ts)}
            onPress={() => open(received)}
            actions={[
              {
                icon: 'trash',
                title: getLabel('DELETE_HEADER'),
                color: theme.Warning,
                customId: CL.analyticsEvents.button_click.stop_share,
                onPress: () => remove(received),
              },
            ]}
          />
        );
      })}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    list: { gap: 12, padding: 16 },
    nothing: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextSecondary },
  });
