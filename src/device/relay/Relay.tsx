/*
 * Draws the slider that locks an engine when its thumb goes right and unlocks it when it goes
 * left. Relay asks EngineLocks for the lock of a device, and Lock subscribes to that object, so
 * two sliders for one device share their state. Gestures and the cancel mark only call lock.set;
 * what is shown afterwards comes back through the lock's three stores. EngineLocks must have been
 * started before the first render.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { getLabel, type Values } from '../../store';
import { trackerIn } from '../../store/trackers';
import { ActionSlider, type ActionSliderHandle, Icon, Spinner, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { showDeviceSleepModal } from './deviceSleep';
import type { EngineLock } from './EngineLock';
import { EngineLocks } from './EngineLocks';
import { sideOf } from './rules';

const LOCKED = '#5FA04F';
const UNLOCKED = '#C14646';

/**
 * Kept at module level because a component created inside Lock would be a new type on each render,
 * and React would remount the whole track. The props are spread last, so that a style or children
 * handed in reach the gradient.
 */
function Track(props: ViewProps) {
  const { theme } = useTheme();
  return (
    <LinearGradient
      colors={[theme.Relay1, theme.Relay2]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      {...props}
    />
  );
}

/** Which way the thumb can be drawn. */
function Arrows({ isLocked }: { isLocked: boolean }) {
  const { theme, styles } = useTheme(makeStyles);
  // Built anew on each render, so reverse() may change it in place. Each colour is also the key of
  // its arrow, so the three have to differ within a theme.
  const colors = [theme.RelayArrow1, theme.RelayArrow2, theme.RelayArrow3];
  return (
    <View style={styles.arrows}>
      {(isLocked ? colors.reverse() : colors).map((color) => (
        <Icon key={color} name={isLocked ? 'arrbigleft' : 'arrbigright'} size={14} color={color} />
      ))}
    </View>
  );
}

/**
 * A long label shrinks instead of wrapping, because the track has a fixed height.
 */
function Words({ text }: { text: string }) {
  const { styles } = useTheme(makeStyles);
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.words}>
      {text}
    </Text>
  );
}

/**
 * Right stands for locked throughout: waiting('right') gives WAITING_LOCK, just as a thumb
 * released on the right calls lock.set(true).
 */
const waiting = (side: 'left' | 'right') =>
  getLabel(side === 'right' ? 'WAITING_LOCK' : 'WAITING_UNLOCK');

/** Takes a command back; while the thumb is drawn it only shows. */
function CancelMark({ side, onPress }: { side: 'left' | 'right'; onPress?: () => void }) {
  const { theme, styles } = useTheme(makeStyles);
  // The 14 centres the icon in a square as high as the track: (48 - 20) / 2. Without onPress the
  // icon gets no label either, so it is a mere picture.
  return (
    <View style={[styles.cancel, { [side]: 14 }]}>
      <Icon
        name="cancel-1"
        size={20}
        color={theme.RelayText}
        {...(onPress && { accessibilityLabel: getLabel('CANCEL_BUTTON'), onPress })}
      />
    </View>
  );
}

function Lock({ lock }: { lock: EngineLock }) {
  const { theme, styles } = useTheme(makeStyles);
  // The subscribe and get functions are passed without their object, so they must work without
  // "this". get has to return the same value until something changes, or React would render again
  // and again.
  const state = useSyncExternalStore(lock.state.subscribe, lock.state.get);
  const isBusy = useSyncExternalStore(lock.isBusy.subscribe, lock.isBusy.get);
  const isOpen = useSyncExternalStore(lock.isOpen.subscribe, lock.isOpen.get);
  const slider = useRef<ActionSliderHandle>(null);
  const { isLocked, ordered } = state;
  const title = getLabel('UNLOCK_LOCK_BIKE_TEXT');
  const side = sideOf(state);
  const otherSide = side === 'left' ? 'right' : 'left';
  // An order to unlock is false, so only undefined means that there is none.
  const isPending = ordered !== undefined;
  // Being busy without an order turns the thumb into a spinner but offers no cancel mark, as there
  // is no order to reverse. Doubt is also held back until the change is over.
  const isChanging = isPending || isBusy;
  /** The engine may also be the other way. */
  const isUnsure = !isChanging && (state.isUnsure || isOpen);
  /** What the user may want back is then what the engine is. */
  const canCancel = isPending || isUnsure;
  const color = isLocked ? LOCKED : UNLOCKED;
  const rest = isUnsure ? <Words text={getLabel('LOCK_UNSURE')} /> : <Arrows isLocked={isLocked} />;
  // One element serves both directions, since the thumb can only leave the side it rests on. With
  // an order pending, drawing it means taking that order back, hence CANCELLING. The mark is left
  // out when the pressable one below is already there.
  const drawn = (
    <>
      <Words text={isPending ? getLabel('CANCELLING') : waiting(otherSide)} />
      {!canCancel && <CancelMark side={side} />}
    </>
  );
  // The cancel mark at the end sends the opposite of a pending order: ordered true gives
  // lock.set(false). In doubt it repeats the known state instead: isLocked false gives
  // lock.set(false), so that a lock still on its way does not prevail.
  return (
    <View>
      <ActionSlider
        ref={slider}
        accessibilityLabel={isUnsure ? `${title}: ${getLabel('LOCK_UNSURE')}` : title}
        position={side}
        isOn={isLocked}
        isChanging={isChanging}
        onSetPosition={(next) => {
          // The thumb stays where the engine is until something is known of it.
          slider.current?.handleRefresh();
          lock.set(next === 'right');
        }}
        ParentComponent={Track}
        style={styles.track}
        middleStyle={[
          styles.middle,
          isLocked && !isPending && !isUnsure && { borderColor: LOCKED },
        ]}
        middleComponent={isPending ? <Words text={waiting(side)} /> : rest}
        ltrComponent={drawn}
        rtlComponent={drawn}
        thumbComponent={
          <View style={styles.thumb}>
            {isChanging ? (
              <Spinner size="small" color={theme.Primary} />
            ) : (
              <Icon
                name={isLocked ? 'relay-lock' : 'relay-unlock'}
                size={18}
                color={isUnsure ? theme.TextSecondary : color}
              />
            )}
          </View>
        }
      />
      {canCancel && (
        <CancelMark side={otherSide} onPress={() => lock.set(isPending ? !ordered : isLocked)} />
      )}
    </View>
  );
}

function Footer({ sleeps }: { sleeps: boolean }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.footer}>
      <Text style={styles.small}>
        {getLabel(sleeps ? 'RELAY_SLEEP_WARNING' : 'RELAY_DISCLAIMER')}
      </Text>
      {sleeps && (
        <Icon
          name="outline-info"
          size={16}
          color={theme.TextSecondary}
          accessibilityLabel={getLabel('SLEEP_DESC_HEADER')}
          onPress={showDeviceSleepModal}
        />
      )}
    </View>
  );
}

interface RelayProps {
  tappedVeh: Values<'Bikes'>;
  deviceId: number | null;
  hideHeader?: boolean;
  hideFooter?: boolean;
}

/** Locks the engine of a vehicle, and unlocks it. */
export function Relay({ tappedVeh, deviceId, hideHeader, hideFooter }: RelayProps) {
  // Hooks must run in the same order on each render, so this one stays above the early return for
  // a missing device.
  const { theme, styles } = useTheme(makeStyles);
  if (deviceId === null) return null;
  return (
    <View style={styles.all}>
      {!hideHeader && (
        <View style={styles.header}>
          <Icon name="relay-lock" size={18} color={theme.TextSecondary} />
          <Text style={Typography.m}>{getLabel('UNLOCK_LOCK_BIKE_TEXT')}</Text>
        </View>
      )}
      <Lock lock={EngineLocks.instance.lockOf(deviceId)} />
      {!hideFooter && <Footer sleeps={!!trackerIn(tappedVeh.idx).sleeps} />}
    </View>
  );
}

/**
 * The thumb is 48 - 8 = 40 wide and has a margin of 4 on each side, so it fills the track exactly.
 * The same value pads the middle on both sides, which keeps the words clear of the thumb wherever
 * it rests.
 */
const HEIGHT = 48;

/**
 * The middle has its border at all times, transparent at first, so turning it to the locked colour
 * moves nothing.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    all: { alignSelf: 'stretch', gap: 12, padding: 16 },
    header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    track: { height: HEIGHT, borderRadius: HEIGHT / 2 },
    // A border of the track itself would leave the thumb too little room.
    middle: {
      paddingHorizontal: HEIGHT,
      borderWidth: 1,
      borderRadius: HEIGHT / 2,
      borderColor: theme.Transparent,
    },
    thumb: {
      width: HEIGHT - 8,
      height: HEIGHT - 8,
      margin: 4,
      borderRadius: HEIGHT / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.CardPrimary,
    },
    arrows: { flexDirection: 'row', gap: 6 },
    words: {
      ...Typography.s,
      ...Typography.bold,
      textTransform: 'uppercase',
      color: theme.RelayText,
    },
    cancel: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
    footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
    small: { ...Typography.s, flexShrink: 1, textAlign: 'center', color: theme.TextSecondary },
  });
