/*
 * Shows the tile with which a vehicle loses its tracker or, if it has none, is deleted itself.
 * Taking a tracker off goes from a question through a countdown to the request, all in one dialog
 * under `KEY`; deletion needs just one confirmation. Local data changes only after the server has
 * agreed. The running countdown is held in a ref, so that leaving the page can end it.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { didWork } from '../../net';
import { getLabel, Realm, type Values } from '../../store';
import { showDialog, showWorkDialog } from '../../ui/dialogs';
import { Button, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { reachUsDetails } from '../../users';
import { Devices } from '../Devices';
import { liveShare } from '../tracker/unmapping';
import { unmapDevice } from './api';
import { countDown, KEY } from './countDown';
import { removeVehicle } from './deletion';

type Device = Pick<Values<'Device'>, 'idx' | 'unmap'>;

/** Takes the tracker off its vehicle; false when that did not work, and the user knows why. */
async function unmap(did: number, isWatched: boolean): Promise<boolean> {
  // On a refusal nothing local has been touched yet, so the user can try again from the same
  // dialog.
  if (!didWork(await unmapDevice(did, isWatched))) return false;
  // Looked up again because the caller has only the id, and the row may be gone by the time the
  // answer comes. The navigation below happens either way.
  const device = Realm.objectForPrimaryKey('Device', did);
  if (device) Devices.instance.unMapChores(device);
  EE.emitEvent(EVENT_TYPES.NAVIGATE_INTERMEDIATE_STACK, 'unmapDev');
  return true;
}

/**
 * `device` decides which of the two the tile offers: taking the tracker off when it is given,
 * deleting the vehicle when it is not.
 */
interface UnmapDevProps {
  vehicle: Values<'Bikes'>;
  device?: Device;
}

/** Where a vehicle loses its tracker, or goes itself when it has none. */
export function UnmapDev({ vehicle, device }: UnmapDevProps) {
  const { theme, styles } = useTheme(makeStyles);
  const stopCounting = useRef<() => void>(undefined);
  // The ref is read when the page goes, not when the effect runs, so this ends the latest
  // countdown. If none was begun, there is nothing to call.
  useEffect(() => () => stopCounting.current?.(), []);
  // Leaves out whichever part is empty, so that no stray space remains.
  const name = [vehicle.mo, vehicle.reg].filter(Boolean).join(' ');

  const begin = ({ idx }: Device) => {
    // Settled once, before the countdown: the warning the user reads and the flag sent to the
    // server then agree, even if sharing changes in the meantime.
    const isWatched = liveShare(vehicle, vehicle.idx).length > 0;
    // The first entry is `false` when nobody is watching. The filter below drops it, leaving just
    // the waiting message.
    const texts = [isWatched && getLabel('UNMAP_WARNING'), getLabel('UNMAP_WAIT_MSG')];
    stopCounting.current = countDown(texts.filter(Boolean).join(' '), () => unmap(idx, isWatched));
  };
  const askToUnmap = (tracker: Device) =>
    showDialog({
      title: getLabel('UNMAP_BUTTON'),
      body: { text: getLabel('UNMAP_TARVO_TEXT') },
      butConfig: {
        mkey: KEY,
        buttons: [
          { title: getLabel('NO_MSG') },
          {
            title: getLabel('YES_MSG'),
            positive: true,
            // It goes on in the same dialog.
            avoidDismiss: true,
            onPress: () => begin(tracker),
          },
        ],
      },
    });
  // Can share `KEY` with the other dialog, since the tile offers either one or the other.
  const askToDelete = () =>
    showWorkDialog({
      mkey: KEY,
      title: getLabel('REMOVE_VEHICLE'),
      text: getLabel('DELETE_VEH_TEXT'),
      work: () => removeVehicle(vehicle.idx),
    });

  // There are three cases: without a device the button deletes the vehicle, with `device.unmap`
  // set it takes the tracker off, and with a device that lacks it there are only the instructions
  // and no button.
  return (
    <View style={styles.tile}>
      <Text accessibilityRole="header" style={[Typography.l, Typography.bold]}>
        {getLabel(device ? 'UNMAP_TARVO_HEADER' : 'REMOVE_VEH', name)}
      </Text>
      {device ? (
        <>
          <Text style={styles.text}>
            {getLabel('UNMAP_STEP1', reachUsDetails().helplineNumber)}
          </Text>
          <Text style={styles.text}>{getLabel('UNMAP_STEP2')}</Text>
        </>
      ) : (
        <Text style={styles.text}>{getLabel('VEH_DELETE_WARNING')}</Text>
      )}
      {(!device || device.unmap) && (
        <Button
          title={getLabel(device ? 'UNMAP_BUTTON' : 'REMOVE_VEHICLE')}
          onPress={() => (device ? askToUnmap(device) : askToDelete())}
          style={styles.button}
          titleStyle={{ color: theme.Error }}
          containerStyle={styles.container}
        />
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    tile: { gap: 8, padding: 16, paddingVertical: 20 },
    text: { ...Typography.m, lineHeight: 20, color: theme.TextSecondary },
    button: { backgroundColor: theme.Transparent, borderColor: theme.Error },
    container: { marginTop: 12 },
  });
