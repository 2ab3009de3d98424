import { useReducer, useState } from 'react';
import {
  Animated,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_TYPES, useEvents } from '../../app/bus';
import { selectedVehicle } from '../../app/lib/selected';
import { CL, EE } from '../../app/services';
import { getLabel, Realm, type Row } from '../../store';
import { vehConventions } from '../../store/constants';
import { useTables } from '../../ui/hooks';
import { Icon, Text, Touchable, touchableBackground } from '../../ui/kit';
import { openPage, useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { GreetingMessage } from './GreetingMessage';
import { closedHeight, listHeight, ROW } from './measures';
import { SingleVehicle } from './SingleVehicle';
import { useDropDown } from './useDropDown';

/** A greeting has been seen to its end since the application started. */
let isGreeted = false;

/** The other vehicles, those with a tracker first. */
function vehiclesBeside(selected: number): Row<'Bikes'>[] {
  const others = Realm.objects('Bikes').filtered('idx != $0', selected);
  return [
    ...others.filtered('did != null'),
    ...others.filtered('did == null && typ != $0', vehConventions.publicTransport),
  ];
}

interface VehicleSwitcherProps {
  /** Users without a tracker get no notifications. */
  freeUser?: boolean;
}

/** The selected vehicle at the top of home, from which the user's other vehicles drop down. */
export function VehicleSwitcher({ freeUser = false }: VehicleSwitcherProps) {
  useTables('User', 'Bikes', 'DevSubscriptions');
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEvents({ UPDATE_MWC: redraw });
  const selected = selectedVehicle();
  return selected && <Panel selected={selected} freeUser={freeUser} />;
}

function Panel({ selected, freeUser }: { selected: Row<'Bikes'>; freeUser: boolean }) {
  const { theme, styles } = useTheme(makeStyles);
  const { reset } = useNavigation();
  const { top } = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  const [hasGreeted, setGreeted] = useState(isGreeted);
  const events = CL.analyticsEvents.button_click;

  const others = vehiclesBeside(selected.idx);
  const list = listHeight(others.length, windowHeight);
  const closed = closedHeight(top);
  const open = closed + list;
  const { isOpen, send, along, panHandlers } = useDropDown({
    closed,
    open,
    scrolls: list < (others.length + 2) * ROW,
    onChange: (opens, cause) =>
      CL.logCustom(events.vehSwitcher_toggle, { action: `${cause}_${opens ? 'Open' : 'Close'}` }),
  });

  const leaveFor = (cause: string, event: string, page: string, params?: object) => () => {
    CL.logCustom(event);
    send(false, cause);
    openPage(page, { ...params });
  };
  const select = (vehicle: Row<'Bikes'>) => {
    CL.logCustom(events.vehSwitcher_change);
    EE.emitEvent(EVENT_TYPES.BIKE_SELECTED, vehicle, 'VehicleSwitcher', () => reset('Bike'));
  };
  const close = () => send(false, 'selVehicle');
  const appearing = along(0, 1);

  return (
    <View style={[styles.layer, isOpen ? styles.full : { height: closed }]}>
      {isOpen && (
        <Pressable
          aria-hidden
          focusable={false}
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
        <Animated.View
          aria-hidden={!isOpen}
          style={[styles.list, { top: closed, opacity: appearing }, !isOpen && styles.still]}
        >
          <View style={styles.header}>
            <Text accessibilityRole="header" style={[Typography.l, Typography.bold]}>
              {getLabel('MY_GARAGE')}
            </Text>
            <Icon
              name="setting"
              size={16}
              color={theme.TextPrimary}
              accessibilityLabel={getLabel('MY_GARAGE')}
              onPress={leaveFor('garage', events.vehSwitcher_garage, 'Garage')}
            />
          </View>
          <ScrollView bounces={false}>
            {others.map((vehicle) => (
              <SingleVehicle
                key={vehicle.idx}
                vehicle={vehicle}
                planOpacity={appearing}
                onPress={() => select(vehicle)}
              />
            ))}
            <Animated.View
              style={{
                opacity: others.length ? appearing : along(0, 1, [1.65 * closed, open]),
              }}
            >
              <Touchable
                hitSlop={8}
                style={styles.add}
                onPress={leaveFor('addNew', events.vehSwitcher_addNew, 'ElectOption', {
                  from: 'VehicleSwitcher',
                  addingFreshVeh: true,
                })}
              >
                <Icon name="add-1" size={16} color={theme.Primary} />
                <Text style={[Typography.m, Typography.bold, { color: theme.Primary }]}>
                  {getLabel('ADD_NEW_VEH')}
                </Text>
              </Touchable>
            </Animated.View>
          </ScrollView>
        </Animated.View>
        <Animated.View style={[styles.arrow, { opacity: appearing }, !isOpen && styles.still]}>
          <Icon
            name="up-arrow"
            size={8}
            color={theme.TextSecondary}
            accessibilityLabel={getLabel('CLOSE')}
            onPress={() => send(false, 'arrow')}
          />
        </Animated.View>
        <Animated.View style={[styles.handle, { opacity: along(1, 0, [closed, open / 2]) }]} />
        {!isOpen && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={getLabel('MY_GARAGE')}
            style={[styles.opener, { height: closed }]}
            onPress={() => send(true, 'press')}
          />
        )}
      </Animated.View>
      <View style={[styles.top, { height: closed }, hasGreeted ? styles.through : styles.clipped]}>
        <GreetingMessage
          greetingShown={hasGreeted}
          isExpanded={isOpen}
          onReady={() => {
            isGreeted = true;
            setGreeted(true);
          }}
        >
          <Animated.View style={{ transform: [{ translateY: along(0, 40) }] }}>
            <Animated.View
              style={[StyleSheet.absoluteFill, styles.highlight, { opacity: appearing }]}
            />
            <SingleVehicle selected vehicle={selected} planOpacity={appearing} onPress={close} />
          </Animated.View>
        </GreetingMessage>
        {!freeUser && (
          <Animated.View
            style={[styles.bell, { top: top + 10, opacity: along(1, 0) }, isOpen && styles.still]}
          >
            <Touchable
              accessibilityLabel={getLabel('NOTIF_HEADER')}
              ripple={touchableBackground(theme.Quaternary, true)}
              style={styles.bellButton}
              onPress={() => {
                CL.logCustom(events.vehSwitcher_notifs);
                openPage('Notifications');
              }}
            >
              <Icon name="bell-1" size={22} color={theme.TextPrimary} />
            </Touchable>
          </Animated.View>
        )}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    layer: {
      position: 'absolute',
      zIndex: 1,
      top: 0,
      left: 0,
      right: 0,
      pointerEvents: 'box-none',
    },
    full: { bottom: 0 },
    still: { pointerEvents: 'none' },
    through: { pointerEvents: 'box-none' },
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
    list: { position: 'absolute', left: 0, right: 0, bottom: 0 },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: ROW,
      paddingHorizontal: 16,
    },
    add: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      height: ROW,
    },
    arrow: { position: 'absolute', bottom: 10, alignSelf: 'center' },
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
    clipped: { overflow: 'hidden' },
    highlight: { backgroundColor: theme.CardSelected },
    bell: { position: 'absolute', right: 16, height: ROW, justifyContent: 'center' },
    bellButton: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  });
