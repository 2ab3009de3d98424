import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { platform } from '../../host';
import { getLabel } from '../../store';
import { closeDialog, showDialog } from '../../ui/dialogs';
import { Button, Icon, Shine, Spinner, Text, Touchable } from '../../ui/kit';
import { BluetoothIOS, BTAccess, DiscoveryIOS, PairingIOS } from '../../ui/pictures';
import { useTheme } from '../../ui/theme';
import type { Found } from './found';
import { PhoneSearch } from './PhoneSearch';
import { Slides } from './Slides';
import { StepPage } from './StepPage';
import { makeStyles, usePictureSize } from './styles';
import type { SharingTracker } from './tracker';

const LIGHT = 80;

/** Runs over the device that the tracker is being paired with. */
function Light() {
  const { theme } = useTheme();
  const { width } = useWindowDimensions();
  const { Transparent, LoaderGradient } = theme;
  return (
    <Shine
      from={-50}
      to={width}
      duration={2000}
      tilt="0deg"
      style={{ width: LIGHT, height: '100%' }}
    >
      <LinearGradient
        colors={[Transparent, LoaderGradient, LoaderGradient, Transparent]}
        locations={[0, 0.4, 0.7, 1]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </Shine>
  );
}

interface DeviceCardProps {
  device: Found;
  isOwn: boolean;
  isPairing: boolean;
  onPress: () => void;
}

function DeviceCard({ device, isOwn, isPairing, onPress }: DeviceCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  const note = isPairing ? 'PAIRING' : isOwn && 'THIS_PHONE';
  return (
    <Touchable onPress={onPress} style={styles.tile}>
      {isPairing && <Light />}
      <Text style={styles.tileText}>{device.name ?? device.address}</Text>
      {note && <Text style={styles.text}>{getLabel(note)}</Text>}
      <Icon name="arrsmallright" size={12} color={theme.TextSecondary} />
    </Touchable>
  );
}

interface AvailableDevicesProps {
  tracker: SharingTracker;
  /** The tracker uses this phone's internet from now on. */
  onContinue: () => void;
}

const QUESTION = 'confirmPair';
const askAbout = (pair: () => void, { name, address }: Found) =>
  showDialog({
    title: name ?? address,
    body: { text: getLabel('NET_BOOST_DIFF') },
    butConfig: {
      mkey: QUESTION,
      buttons: [
        { title: getLabel('PAIR'), onPress: pair },
        { title: getLabel('CANCEL_BUTTON'), positive: true },
      ],
    },
  });

/** Has the tracker find this phone, and pairs the two. */
export function AvailableDevices({ tracker, onContinue }: AvailableDevicesProps) {
  const { theme, styles } = useTheme(makeStyles);
  const size = usePictureSize();
  const [search] = useState(
    (): PhoneSearch =>
      new PhoneSearch(tracker, {
        onPaired: onContinue,
        askAbout: (found) => askAbout(() => search.pair(found.address), found),
      }),
  );
  const { isSearching, found, pairing } = useSyncExternalStore(
    search.state.subscribe,
    search.state.get,
  );
  useEffect(() => {
    CL.logCustom(CL.analyticsEvents.button_click.nb_setup_availDevs);
    const stop = search.start();
    return () => {
      stop();
      closeDialog(QUESTION);
    };
  }, [search]);

  const isEmpty = !found.length;
  const retry = <Button title={getLabel('TRY_AGAIN')} onPress={search.scan} />;
  if (!platform.isAndroid) {
    return (
      <StepPage title={getLabel('PAIR_YOUR_MOBILE')} footer={!isSearching && !pairing && retry}>
        <Slides
          slides={[
            [BluetoothIOS, 'NET_BOOST_IOS_BT_1'],
            [DiscoveryIOS, 'NET_BOOST_IOS_BT_2'],
            [PairingIOS, 'NET_BOOST_IOS_BT_3'],
          ]}
        />
        <Text style={styles.text}>{getLabel('NET_BOOST_IOS_PAIR')}</Text>
      </StepPage>
    );
  }
  if (isEmpty && !isSearching) {
    return (
      <StepPage title={getLabel('TETH_SEL_DEV')} footer={retry}>
        <BTAccess {...size} />
        <Text accessibilityLiveRegion="polite" style={styles.text}>
          {getLabel('NO_DEV_FOUND')}
        </Text>
      </StepPage>
    );
  }
  return (
    <StepPage title={getLabel('TETH_SEL_DEV')}>
      <View style={[styles.row, styles.linkArea]}>
        <Text style={[styles.heading, styles.tileText]}>{!isEmpty && getLabel('AVAILABLE')}</Text>
        {isSearching || pairing ? (
          <Spinner color={theme.Primary} />
        ) : (
          <Touchable onPress={search.scan} style={styles.linkArea}>
            <Text style={styles.link}>{getLabel('REFRESH')}</Text>
          </Touchable>
        )}
      </View>
      {found.map((device) => {
        const isOwn = device.name === search.ownName;
        const pair = () => search.pair(device.address);
        return (
          <DeviceCard
            key={device.address}
            device={device}
            isOwn={isOwn}
            isPairing={device.address === pairing}
            onPress={isOwn ? pair : () => askAbout(pair, device)}
          />
        );
      })}
    </StepPage>
  );
}
