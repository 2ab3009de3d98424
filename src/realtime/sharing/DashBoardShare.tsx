import { useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { type PhoneLocation, useEvents } from '../../base/bus';
import { CL } from '../../base/services';
import { showLMAlert } from '../../platform';
import { confirmShare, EndsLater, namesOf, phoneVehicle, useAskedShare } from '../../rides';
import { getLabel, Realm } from '../../store';
import { LM_STATUS, vehConventions } from '../../store/constants';
import { useTables } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { useBackKey } from '../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { OwnVehicle } from '../mapVehicle';
import { shareLiveUrl } from './shareLink';
import { isByPhone, type Share, type Way, wayOf } from './ways';

interface DashBoardShareProps {
  /** The phone records the rides. */
  isAO?: boolean;
  /** Answers whether the phone can tell its position, after asking for what is missing. */
  checkLoc?: (answer: (isAvailable: boolean) => void) => void;
  /** A live share has begun or ended, and with it the need to tell the phone's position. */
  onLiveShareChange?: (isLive: boolean, vid: number) => void;
  onUserLocation?: (location: PhoneLocation) => void;
}

const HIDDEN = 250;
const FILL = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

type Ask = ReturnType<typeof useAskedShare>;

function askToStart(vehicle: OwnVehicle, ask: Ask): void {
  const way = wayOf(vehicle);
  CL.logCustom(CL.analyticsEvents.button_click[way.log.start]);
  const isPublic = vehicle.typ === vehConventions.publicTransport;
  const text = getLabel(isPublic ? 'SHARING_ALERT_USER' : 'LIVE_SHARE_ALERT', ...namesOf(vehicle));
  confirmShare('startLiveAlert', text, () => ask(() => way.start(vehicle.idx)));
}

function askToStop(way: Way, share: Share): void {
  CL.logCustom(CL.analyticsEvents.button_click[way.log.stop]);
  // It may be gone, or have got a tracker since.
  const vehicle = Realm.objectForPrimaryKey('Bikes', share.vid)?.toJSON() ?? {};
  const isPublic = 'typ' in vehicle && vehicle.typ === vehConventions.publicTransport;
  const text = getLabel(
    isPublic ? 'SHARING_ALERT_USER_STOP' : 'STOP_LIVE_SHARE_ALERT',
    ...namesOf(vehicle),
  );
  confirmShare('stopLiveShareAlert', text, () => way.stop(share));
}

/** A phone has one position: before it is shared for a vehicle, it is no longer for another one. */
function start(vehicle: OwnVehicle, ask: Ask): void {
  const way = wayOf(vehicle);
  const [running] = isByPhone(vehicle) ? way.shares() : [];
  if (running) askToStop(way, running);
  else askToStart(vehicle, ask);
}

/** Shares the live position of a vehicle, or of the phone in its place, and stops to do so. */
export function DashBoardShare({
  isAO = false,
  checkLoc,
  onLiveShareChange,
  onUserLocation,
}: DashBoardShareProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [vehicle] = useState(() => phoneVehicle(isAO));
  /** There has been a position. */
  const isLocated = useRef(false);
  const [isOpen, setOpen] = useState(false);
  /** Also while it slides away. */
  const [isDrawn, setDrawn] = useState(false);
  const [offset] = useState(() => new Animated.Value(HIDDEN));
  useTables('TlLocationShare', 'RideShare');
  const way = vehicle && wayOf(vehicle);
  const share = vehicle && way?.shares(vehicle.idx)[0];

  const toggle = () => {
    const opens = !isOpen;
    setOpen(opens);
    setDrawn(true);
    Animated.spring(offset, {
      toValue: opens ? 0 : HIDDEN,
      velocity: 20,
      tension: 2,
      friction: 5,
      useNativeDriver: true,
    }).start(({ finished }) => finished && setDrawn(opens));
  };
  const onSharePress = () => {
    // Whoever wants to end a share needs no place for it.
    const isForPlace = !isOpen && !share;
    if (isForPlace && vehicle && isByPhone(vehicle))
      checkLoc?.((isAvailable) => isAvailable && toggle());
    else toggle();
  };
  const sendLink = (live: { tkn: string }) => shareLiveUrl(live, way?.path);
  const ask = useAskedShare(
    (wanted) => way?.shares(vehicle?.idx).find(({ tkn }) => tkn === wanted),
    sendLink,
  );
  useEvents({
    SEC_ICON_PRESS_DASH: onSharePress,
    USER_LOC(location) {
      // On the road the phone loses its position again and again.
      isLocated.current ||= typeof location === 'object';
      if (!isLocated.current || location !== LM_STATUS.UNAVAILABLE) showLMAlert(location);
      onUserLocation?.(location);
    },
    SHARING_STATUS_CHANGED(change) {
      // An answer about shared rides names them; one about the live position names none, or 0.
      if (!change?.vid || !Array.isArray(change.rid) || change.rid[0]) return;
      onLiveShareChange?.(!!change.share, change.vid);
    },
  });
  useBackKey(() => {
    onSharePress();
    return true;
  }, isOpen);
  if (!vehicle) return null;

  const stopColor = share ? theme.ErrorPrimary : theme.DisabledSecondary;
  const shareLabel = getLabel(share ? 'SHARE_LINK' : 'SHARE_TEXT');
  return (
    <View pointerEvents="box-none" style={styles.layer}>
      {isOpen && (
        <Pressable aria-hidden tabIndex={-1} onPress={onSharePress} style={styles.backdrop} />
      )}
      {isDrawn && (
        <Animated.View style={[styles.menu, { transform: [{ translateY: offset }] }]}>
          <View style={styles.row}>
            <Icon name="link" size={21} color={theme.TextSecondary} />
            <Text accessibilityRole="header" style={Typography.l}>
              {getLabel('SHARE_LIVE_TEXT')}
            </Text>
          </View>
          <EndsLater style={styles.note} />
          <View style={styles.row}>
            <Touchable
              disabled={!share}
              onPress={() => way && share && askToStop(way, share)}
              style={styles.button}
            >
              <Icon name="stopshare" size={20} color={stopColor} />
              <Text style={{ color: stopColor }}>{getLabel('UNSHARE_TEXT')}</Text>
            </Touchable>
            <Touchable
              onPress={() => (share ? sendLink(share) : start(vehicle, ask))}
              style={styles.button}
            >
              <Icon name="startshare" size={20} color={theme.Primary} />
              <Text style={{ color: theme.Primary }}>{shareLabel}</Text>
            </Touchable>
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    layer: { ...FILL, overflow: 'hidden', justifyContent: 'flex-end' },
    backdrop: { ...FILL, backgroundColor: theme.ShadowOverlay },
    menu: {
      gap: 16,
      padding: 16,
      borderTopWidth: 1,
      borderColor: theme.BorderPrimary,
      backgroundColor: theme.StatusBackground,
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
    note: { ...Typography.m, color: theme.TextSecondary },
    button: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 48,
    },
  });
