import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { linksTracker, platform, showToast } from '../../host';
import { getLabel, type LabelKey, Realm, type Values } from '../../store';
import { featuresMap } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { Button, Icon, Switch, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Devices } from '../../vehicles';
import { BOARD_ERRORS } from '../boards/errors';
import { getProtocols } from '../boards/getProtocols';
import { reasonOf } from '../boards/reasonOf';
import { type LinkState, useLink } from '../link/useLink';

const btStatus: Readonly<Record<LinkState, LabelKey>> = {
  closed: 'LINK_CONNECT',
  asking: 'LINK_CONNECT',
  failed: 'LINK_CONNECT',
  lost: 'LINK_CONNECT',
  connecting: 'LINK_CONNECTING_STOP',
  retrying: 'LINK_RETRYING_STOP',
  open: 'LINK_DISCONNECT',
};

const clbStatus = {
  calibrate: 'TILT_CALIBRATE',
  clbting: 'TILT_CALIBRATING',
  clbSuccess: 'TILT_CALIBRATED',
  alClb: 'TILT_CALIBRATED_BEFORE',
} as const;
type Calibration = keyof typeof clbStatus;

/** Boards that an iPhone can reach. */
const reachedByIOS: readonly unknown[] = [2, 3];

interface DeviceStateProps {
  isOnline: boolean;
  onChange: (isOnline: boolean) => void;
}

/** Whether the tracker reports to our servers. */
function DeviceState({ isOnline, onChange }: DeviceStateProps) {
  const { theme, styles } = useTheme(makeStyles);
  const word = (label: 'OFFLINE_TEXT' | 'ONLINE_TEXT', stands: boolean) => (
    <Touchable
      accessibilityRole="button"
      onPress={() => onChange(stands)}
      style={styles.word}
      aria-pressed={isOnline === stands}
      accessibilityState={{ selected: isOnline === stands }}
    >
      <Text style={{ color: isOnline === stands ? theme.Primary : theme.TextSecondary }}>
        {getLabel(label)}
      </Text>
    </Touchable>
  );
  return (
    <View style={styles.section}>
      <Text style={Typography.m}>{getLabel('TARVO_STATE_TEXT')}</Text>
      <View style={styles.states}>
        {word('OFFLINE_TEXT', false)}
        <Switch
          accessibilityLabel={getLabel('TARVO_STATE_TEXT')}
          value={isOnline}
          onValueChange={onChange}
          trackColor={{ true: theme.Tertiary, false: theme.DisabledButton }}
          thumbColor={isOnline ? theme.Primary : theme.TextSecondary}
        />
        {word('ONLINE_TEXT', true)}
      </View>
    </View>
  );
}

interface BtAndClbProps {
  device: Values<'Device'>;
  tappedVeh: Values<'Bikes'>;
}

/** Connects the phone with a tracker, and then sets what the tracker itself has to know. */
export function BtAndClb({ device, tappedVeh }: BtAndClbProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [protocols] = useState(() => getProtocols(device)!);
  // The row may be gone by the time that the tracker answers.
  const { idx } = protocols.device;
  const [isOnline, setOnline] = useState(!!device.ds);
  const [calibration, setCalibration] = useState<Calibration>('calibrate');
  const { state, connect, disconnect } = useLink(protocols, {
    retry: true,
    onReport(news) {
      if (news !== 'open') return;
      protocols.getCalibration((error, flag) => {
        if (!error && Number(flag) === 1) setCalibration('alClb');
      });
      protocols.getDeviceState((error, found) => {
        if (!error) setOnline(Number(found?.dstate) === 1);
      });
    },
  });
  const isLeft = useRef(false);
  useEffect(
    () => () => {
      isLeft.current = true;
      protocols.disconnectBt();
    },
    [protocols],
  );

  const changeDeviceState = (next: boolean) =>
    protocols.changeDeviceState(Number(next), (error) => {
      if (error) return;
      Realm.write(() => {
        const row = Realm.objectForPrimaryKey('Device', idx);
        if (row) Object.assign(row, { ds: Number(next), isInit: next });
      });
      setOnline(next);
    });

  const calibrate = () => {
    setCalibration('clbting');
    protocols.tiltCalib((error, result) => {
      if (error) {
        // The end of the link, which then ends this too, is no news.
        if (isLeft.current) return;
        showToast(reasonOf(error));
        setCalibration(error === BOARD_ERRORS.calibrated ? 'alClb' : 'calibrate');
      } else if (Number(result) === 1) {
        setCalibration('clbSuccess');
        Devices.instance.setClbdInRealm(idx, true, true);
      }
    });
  };

  const isInReach =
    linksTracker(protocols.btInstance.isBle) &&
    (platform.isAndroid || reachedByIOS.includes(device.soc));
  const canCalibrate = !!currentUser() && featuresMap.calibration.includes(tappedVeh.typ);
  const isCalibrated = calibration === 'alClb' || calibration === 'clbSuccess';
  const isAsking = state === 'asking';
  const isClosed = btStatus[state] === btStatus.closed;
  return (
    <View style={styles.tile}>
      <Icon name="bt" size={18} color={theme.TextSecondary} style={styles.glyph} />
      {isInReach ? (
        <View style={styles.content}>
          <Text accessibilityRole="header" style={[Typography.l, Typography.bold]}>
            {getLabel('CONN_BT')}
          </Text>
          <Text style={styles.note}>{getLabel('BT_PMOD_NOTE')}</Text>
          <Touchable
            accessibilityRole="button"
            disabled={isAsking}
            onPress={isClosed ? connect : disconnect}
            style={styles.word}
          >
            <Text style={[styles.link, isAsking && { color: theme.DisabledButton }]}>
              {getLabel(btStatus[state])}
            </Text>
          </Touchable>
          {state === 'open' && <DeviceState isOnline={isOnline} onChange={changeDeviceState} />}
          {state === 'open' && canCalibrate && (
            <View style={styles.section}>
              <Text style={Typography.m}>{getLabel('CALIBRATE_TARVO_TEXT')}</Text>
              <Button
                title={getLabel(clbStatus[calibration])}
                disabled={isCalibrated}
                onPress={calibrate}
                style={styles.button}
              />
            </View>
          )}
        </View>
      ) : (
        <Text style={[styles.content, styles.note]}>{getLabel('BT_NOT_COMPAT')}</Text>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    tile: { flexDirection: 'row', gap: 16, paddingHorizontal: 16, paddingVertical: 20 },
    glyph: { width: 24, paddingTop: 1 },
    content: { flex: 1, gap: 4 },
    note: { ...Typography.m, color: theme.TextSecondary },
    word: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
    link: { ...Typography.m, ...Typography.bold, color: theme.Primary },
    section: { gap: 8, paddingVertical: 8 },
    states: { flexDirection: 'row', alignItems: 'center', gap: 16 },
    button: { alignSelf: 'flex-start', paddingHorizontal: 20 },
  });
