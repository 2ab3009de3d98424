/*
 * Lets the user pick for how long a vehicle's position is shared, then sends the link of a running
 * share or starts a new share. The options are built once, each paired with the running share of
 * the same duration. Pressing the button sends that share's link if there is one. Otherwise a
 * request goes out through the hook, whose callback closes the dialog and hands the started share
 * to the caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { runningShares, type ShareRequest, TimelineHelper, useAskedShare } from '../../rides';
import { getLabel } from '../../store';
import { SHARE_CONST } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { counted } from '../../texts/counted';
import * as dateTime from '../../texts/dateTime';
import { closeDialog, showDialog } from '../../ui/dialogs';
import { Button, Icon, RadioGroup } from '../../ui/kit';
import { useTheme } from '../../ui/theme';
import type { OwnVehicle } from '../mapVehicle';
import { shareLiveUrl } from './shareLink';

/**
 * The dialog is opened and closed by this one key, so both calls have to use it.
 */
const SHARE_SHEET = 'shareLoc';

/** For how long the location can be shared, with the share of that length that is running. */
function optionsFor({ idx }: OwnVehicle) {
  const shares = runningShares(idx);
  return SHARE_CONST.map(({ value, duration }) => {
    // A stored null becomes undefined here, because strict equality would otherwise keep a share
    // without an end from matching the option without a duration.
    const share = shares.find((running) => (running.duration ?? undefined) === duration);
    if (!duration) return { value, duration, share, title: getLabel('SHARE_UNTIL_STOPPED') };
    // The share's ts is multiplied by 1000 for the date helper. Without a running share this stays
    // undefined and the title is the duration alone.
    const end =
      share &&
      ` ( ${getLabel('SHARE_VALID_TILL')} ${dateTime.getTsAfterDur(share.ts * 1000, duration)} )`;
    return { value, duration, share, title: counted(duration, 'hour') + (end ?? '') };
  });
}

interface ShareOptionsProps {
  vehicle: OwnVehicle;
  /** The share that the user has asked for is there. */
  onShared: (share: { tkn: string }) => void;
}

function ShareOptions({ vehicle, onShared }: ShareOptionsProps) {
  const { theme } = useTheme();
  // The state initialiser runs once, so a share that starts or ends while the dialog is up does
  // not change these titles.
  const [options] = useState(() => optionsFor(vehicle));
  // The first option is preselected, which relies on SHARE_CONST having at least one entry.
  const [chosen, setChosen] = useState(options[0]!);
  // The lookup reads the running shares anew at each call, unlike the options above, so it can
  // find a share that began after the dialog opened.
  const ask = useAskedShare(
    (wanted) => runningShares(vehicle.idx).find(({ tkn }) => tkn === wanted),
    (started) => {
      closeDialog(SHARE_SHEET);
      onShared(started);
    },
  );
  const share = () => {
    if (chosen.share) {
      shareLiveUrl(chosen.share);
      return;
    }
    // With no user the handle falls back to an empty string, while both names stay undefined.
    const { uh = '', fn, ln } = currentUser() ?? {};
    const request: ShareRequest = { vid: vehicle.idx, liveSharing: true, uh, fn, ln };
    ask(() =>
      TimelineHelper.instance.startLiveLocationSharing({
        ...request,
        vtyp: vehicle.typ,
        duration: chosen.duration,
      }),
    );
  };
  return (
    <View style={styles.body}>
      <RadioGroup
        options={options}
        selectedValue={chosen.value}
        onSelect={setChosen}
        optionStyle={styles.option}
      />
      <Button
        title={getLabel('SHARE_LINK')}
        prefix={<Icon name="startshare" size={16} color={theme.TextInverted} style={styles.icon} />}
        style={styles.button}
        onPress={share}
      />
    </View>
  );
}

/** Asks for how long to share a vehicle's live location, and does so. */
export const shareLiveLocation = (
  vehicle: OwnVehicle,
  onShared: ShareOptionsProps['onShared'],
): void =>
  showDialog({
    title: getLabel('SHARE_LOC_FOR'),
    body: { renderable: <ShareOptions vehicle={vehicle} onShared={onShared} /> },
    dismissable: true,
    noButtons: true,
    butConfig: { mkey: SHARE_SHEET },
  });

const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', gap: 20 },
  option: { paddingVertical: 10 },
  button: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 8 },
});
