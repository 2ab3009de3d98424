/*
 * Draws the selected vehicle over a panel that can be pulled or sent down to show the others.
 * `useDropDown` owns the one animated height, and the fades and shifts here are derived from it,
 * so they follow a finger as well as a spring. Presses go through `send` with a cause, which also
 * ends up in the analytics. `isOpen` decides what reacts to touch and keyboard, while `isOut`
 * keeps the list mounted until the panel is up again. Until the greeting has ended, it takes the
 * place of the selected vehicle.
 */
import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL } from '../../base/services';
import { getLabel, type Row } from '../../store';
import { useSelectedVehicle, useTables } from '../../ui/hooks';
import { Icon, Touchable } from '../../ui/kit';
import { openPage, useNavigation } from '../../ui/navigation';
import { covered } from '../../ui/overlay/covered';
import { useHeldFocus } from '../../ui/overlay/focus';
import { type ThemePalette, useTheme } from '../../ui/theme';
import { changeOver, otherVehicles } from '../selection';
import { Bell } from './Bell';
import { GarageList } from './GarageList';
import { GreetingMessage } from './GreetingMessage';
import { ARROW, closedHeight, listHeight, ROW } from './measures';
import { SingleVehicle } from './SingleVehicle';
import { useDropDown } from './useDropDown';

/** So far the selected vehicle moves down with the panel, to the title of the list. */
const SHIFT = 14;

/** A greeting has been seen to its end since the application started. */
let isGreeted = false;

interface VehicleSwitcherProps {
  /** Users without a tracker get no notifications. */
  freeUser?: boolean;
}

/** The selected vehicle at the top of home, below which the user's other vehicles drop down. */
export function VehicleSwitcher({ freeUser = false }: VehicleSwitcherProps) {
  useTables('Device', 'DevSubscriptions');
  const selected = useSelectedVehicle();
  // `Panel` is a component of its own so that its hooks run only when there is a vehicle; hooks
  // can't follow an early return.
  return selected && <Panel selected={selected} freeUser={freeUser} />;
}

/** Keeps the keyboard within the open panel, unless something lies over that. */
function HeldFocus({ layer, onEscape }: { layer: RefObject<View | null>; onEscape: () => void }) {
  const isCovered = useSyncExternalStore(covered.subscribe, covered.get);
  const isFocused = useIsFocused();
  useHeldFocus(layer, isFocused && !isCovered, onEscape);
  // Draws nothing. As a component it can be mounted only while the panel is open, which a bare
  // hook in `Panel` could not.
  return null;
}

function Panel({ selected, freeUser }: { selected: Row<'Bikes'>; freeUser: boolean }) {
  const { theme, styles } = useTheme(makeStyles);
  const { reset } = useNavigation();
  const { top } = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  // The module's variable outlives this component, so a later mount starts out greeted; the state
  // is what makes the current one redraw.
  const [hasGreeted, setGreeted] = useState(isGreeted);
  const events = CL.analyticsEvents.button_click;

  const others = otherVehicles();
  // In a window 800 high, three others need 300 and get it. Ten would need 720, more than 80 % of
  // the window (640), so they get 640 - 136 = 504. With a status bar of 24, `closed` is 108, and
  // three others make `open` 408.
  const list = listHeight(others.length, windowHeight);
  const closed = closedHeight(top);
  const open = closed + list;
  // The list is lower than its full height only when `listHeight` has capped it, so this
  // comparison tells whether it scrolls. If it does, the open panel can be dragged only at its
  // lower edge, or the drag would compete with the scrolling.
  const { isOpen, isOut, send, close, along, panHandlers } = useDropDown({
    closed,
    open,
    scrolls: list < (others.length + 2) * ROW,
    // Yields actions such as `garage_Close` or `drag_Open`. It runs only when the state really
    // changes, so a drag that springs back logs nothing.
    onChange: (opens, cause) =>
      CL.logCustom(events.vehSwitcher_toggle, { action: `${cause}_${opens ? 'Open' : 'Close'}` }),
  });
  const layer = useRef<View>(null);
  const appearing = along(0, 1);
  const leaving = along(1, 0);

  // Unlike the two handlers below, this does not send the panel up; the reset to `Bike` is handed
  // to `changeOver` as a callback.
  const select = (vehicle: Row<'Bikes'>) => {
    CL.logCustom(events.vehSwitcher_change);
    changeOver(vehicle, 'VehicleSwitcher', () => reset('Bike'));
  };
  // The panel is sent up before the page opens, so that it isn't still down when the user comes
  // back.
  const openGarage = () => {
    CL.logCustom(events.vehSwitcher_garage);
    send(false, 'garage');
    openPage('Garage');
  };
  const addVehicle = () => {
    CL.logCustom(events.vehSwitcher_addNew);
    send(false, 'addNew');
    openPage('ElectOption', { from: 'VehicleSwitcher', addingFreshVeh: true });
  };
  // Runs only when the slide has finished. A greeting cut short by unmounting does not count, and
  // the next mount starts it anew.
  const endGreeting = () => {
    isGreeted = true;
    setGreeted(true);
  };

  // The panel always has its full open height and is moved by a transform, since the native driver
  // can't animate a height. With 108 closed and 408 open it starts at -300, which leaves its
  // lowest 108 in view. The layer spans the screen only while open, so that the overlay catches
  // presses beside the panel and the page stays usable otherwise.
  return (
    <View ref={layer} style={[styles.layer, isOpen ? styles.full : { height: closed }]}>
      {isOpen && <HeldFocus layer={layer} onEscape={close} />}
      {isOpen && (
        <Pressable
          aria-hidden
          tabIndex={-1}
          style={[StyleSheet.absoluteFill, styles.overlay]}
          onPress={() => send(false, 'overlay')}
        />
      )}
      <Animated.View
        {...panHandlers}
        style={[
          styles.panel,
          { height: open, transform: [{ translateY: along(closed - open, 0) }] },
        ]}
      >
        {/* One button, so that it still has the focus when the panel is open, and closed again. */}
        <Touchable
          activeOpacity={isOpen ? undefined : 1}
          accessibilityLabel={getLabel(isOpen ? 'CLOSE_VIEW' : 'MY_GARAGE')}
          style={isOpen ? styles.arrow : [styles.opener, { height: closed }]}
          onPress={() => send(!isOpen, isOpen ? 'arrow' : 'press')}
        >
          {isOpen && <Icon name="up-arrow" size={8} color={theme.TextSecondary} />}
        </Touchable>
        {isOut && (
          <Animated.View
            style={[styles.list, { top: closed, opacity: appearing }, !isOpen && styles.still]}
          >
            <GarageList
              vehicles={others}
              planOpacity={appearing}
              addOpacity={others.length ? appearing : along(0, 1, [1.65 * closed, open])}
              onSelect={select}
              onGarage={openGarage}
              onAdd={addVehicle}
            />
          </Animated.View>
        )}
        <Animated.View style={[styles.handle, { opacity: along(1, 0, [closed, open / 2]) }]} />
      </Animated.View>
      <View style={[styles.top, { height: closed }, hasGreeted ? styles.through : styles.clipped]}>
        <GreetingMessage greetingShown={hasGreeted} isExpanded={isOpen} onReady={endGreeting}>
          <Animated.View style={{ transform: [{ translateY: along(0, SHIFT) }] }}>
            <Animated.View style={[styles.highlight, { opacity: appearing }]} />
            <SingleVehicle
              selected
              focusable={isOpen}
              vehicle={selected}
              planOpacity={appearing}
              onPress={() => send(false, 'selVehicle')}
            />
          </Animated.View>
        </GreetingMessage>
        {!freeUser && (
          <Animated.View
            style={[styles.corner, { top: top + 10, opacity: leaving }, isOpen && styles.still]}
          >
            <Bell focusable={!isOpen} />
          </Animated.View>
        )}
      </View>
    </View>
  );
}

/**
 * The `pointerEvents` here decide who gets a touch. `top` lies over the panel, so it needs
 * `box-none` once the greeting is over; otherwise it would swallow presses meant for the opener
 * beneath it. `clipped` hides the vehicle's row, which waits below the greeting until it slides
 * in.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    layer: {
      position: 'absolute',
      zIndex: 1,
      top: 0,
      left: 0,
      right: 0,
      pointerEvents: 'box-none',
      // A mouse that drags the panel would select the texts on its way, and lose the panel.
      userSelect: 'none',
    },
    full: { bottom: 0 },
    still: { pointerEvents: 'none' },
    through: { pointerEvents: 'box-none' },
    clipped: { overflow: 'hidden' },
    overlay: { backgroundColor: theme.ShadowOverlay },
    panel: {
      position: 'absolute',
      left: 0,
      right: 0,
      borderBottomLeftRadius: 20,
      borderBottomRightRadius: 20,
      backgroundColor: theme.CardTertiary,
      boxShadow: `0 2px 8px ${theme.ShadowOverlay}`,
    },
    list: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
    // Wide, since it has to be low.
    arrow: {
      position: 'absolute',
      bottom: 0,
      alignSelf: 'center',
      alignItems: 'center',
      justifyContent: 'center',
      width: 120,
      height: ARROW,
    },
    handle: {
      position: 'absolute',
      bottom: 3,
      alignSelf: 'center',
      width: 50,
      height: 3,
      borderRadius: 3,
      backgroundColor: theme.DisabledTertiary,
    },
    opener: { position: 'absolute', left: 0, right: 0, bottom: 0 },
    top: { position: 'absolute', top: 0, left: 0, right: 0 },
    // Up to the edge of the screen and beyond.
    highlight: {
      ...StyleSheet.absoluteFill,
      top: -100,
      backgroundColor: theme.CardSelected,
    },
    corner: { position: 'absolute', right: 16, height: ROW, justifyContent: 'center' },
  });
