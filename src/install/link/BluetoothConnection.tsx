/*
 * Leads the user through linking the phone with the tracker, with a single button that connects,
 * tries again or goes on. `useConnection` owns the state, and the title, the picture, the advice
 * and the button's mark are all derived from it. Once the state is 'ready', `finish` completes the
 * step and names the next one, and `goOn` decides how to get there.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { getProtocols } from '../../device';
import { linksTracker } from '../../host';
import { getLabel, type LabelKey, Realm } from '../../store';
import { isTwoWheeler } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { Icon, Spinner, Text } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { BTConnect, BTConnectCar, BTConnected, BTError, Connecting } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { StepScreen } from '../steps/StepScreen';
import { useStep } from '../steps/useStep';
import { type Connection, useConnection } from './useConnection';

/**
 * `satisfies` demands a title for each state and checks that it is a known label, so a new state
 * of `Connection` won't compile without one.
 */
const TITLES = {
  closed: 'CONN_BT',
  asking: 'CONNECTING',
  connecting: 'CONNECTING',
  retrying: 'RETRYING',
  open: 'CONNECTED',
  ready: 'CONTINUE',
  lost: 'RETRY',
  stuck: 'RETRY',
  failed: 'CONN_BT',
} as const satisfies Record<Connection, LabelKey>;

/**
 * 'closed', 'open' and 'ready' belong neither to this group nor to the next one.
 */
const hasFailed = (state: Connection) => ['lost', 'stuck', 'failed'].includes(state);
const isConnecting = (state: Connection) => ['asking', 'connecting', 'retrying'].includes(state);

function Picture({ state }: { state: Connection }) {
  const { theme, themeName } = useTheme();
  const { height } = useWindowDimensions();
  if (hasFailed(state)) return <BTError colorPrimary={theme.Primary} />;
  if (isConnecting(state)) return <Connecting />;
  // Failures and attempts are dealt with above, so only 'open' and 'ready' get the picture of a
  // finished link.
  if (state !== 'closed') {
    return <BTConnected color={theme.SuccessSecondary} theme={themeName} />;
  }
  const isBike = isTwoWheeler(selectedVehicle()?.typ);
  // Both drawings take at most 30% of the window's height. At 700 that is 210: the one for
  // two-wheelers shrinks from 264 to 210, the other keeps its 180.
  const Meeting = isBike ? BTConnect : BTConnectCar;
  return (
    <Meeting
      colorPrimary={theme.Primary}
      colorSecondary={theme.VectorSecondary}
      // On a low screen what is to be done has to be seen, too.
      height={Math.min(isBike ? 264 : 180, height * 0.3)}
      style={{ maxWidth: '100%' }}
    />
  );
}

/** The phone and the tracker meet for the first time, or again after a break. */
export function BluetoothConnection() {
  const { theme, styles } = useTheme(makeStyles);
  const { goBack, push } = useNavigation();
  const { jumped = false, from } = useParams<'BluetoothConnection'>();
  // Looked up once, so that later renders go on with the same board and its link. It can be
  // absent, which the code below allows for.
  const [board] = useState(() =>
    getProtocols(Realm.objectForPrimaryKey('Device', selectedVehicle()?.did)),
  );
  // Whoever has jumped here with a link that is still open starts at 'ready' and needn't connect
  // again.
  const { state, connect } = useConnection(board, jumped);
  const { finish, lead } = useStep('BluetoothConnection');
  const [isBegun, setBegun] = useState(false);
  useEffect(() => CL.logCustom(CL.analyticsEvents.button_click.reached_BluetoothConnection), []);

  // The order matters: a page that was opened from elsewhere goes back there, whatever the next
  // step is. Otherwise the engine's calibration is pushed on top of this page, and the other steps
  // are left to `lead`.
  const goOn = () =>
    finish((next) => {
      // The calibration has waited below this page.
      if (from) return goBack();
      if (next === 'EngineCalib') return push(next);
      // At the end of the installation the link is closed before the page changes, since it
      // doesn't end with this page by itself.
      if (next === 'DeviceInstalled') board?.disconnectBt();
      lead(next);
    });
  // The first press also marks the step as under way, whatever comes of the attempt.
  const press = () => {
    setBegun(true);
    if (state === 'ready') return goOn();
    if (!isConnecting(state)) connect();
    return undefined;
  };
  // States without an entry show nothing behind the title.
  const marks: Partial<Record<Connection, ReactNode>> = {
    retrying: <Spinner size={16} color={theme.TextPrimary} />,
    open: <Icon name="tick" size={16} color={theme.ConstantWhite} />,
  };
  const isOpen = state === 'open' || state === 'ready';
  // A missing board counts as linkable. The button therefore stays, and pressing it leads to
  // 'failed' with its message instead of the advice about an incompatible phone.
  const canLink = !board || linksTracker(board.btInstance.isBle);
  // Incompatibility goes before the state of the link, as the button is missing then and moving to
  // the vehicle wouldn't help.
  const advice = !canLink ? 'BT_NOT_COMPAT' : isOpen ? 'BT_CONNECTED' : 'MOVE_TO_VEH';
  return (
    <StepScreen
      speech="BT_CONNECTION"
      isQuiet={!canLink}
      step="BluetoothConnection"
      jumped={jumped}
      isUnderWay={isBegun}
      heading={{ icon: 'bt', text: getLabel('BT_CONNECTION') }}
      button={
        canLink
          ? {
              title: getLabel(TITLES[state]),
              disabled: isConnecting(state),
              onPress: press,
              color: state === 'open' ? theme.SuccessTertiary : undefined,
              after: marks[state],
            }
          : undefined
      }
      help="BluetoothConnection"
    >
      <View accessibilityLiveRegion="polite" style={styles.content}>
        <Picture state={state} />
        {hasFailed(state) && <Text style={styles.failure}>{getLabel('BT_CONN_FAILED')}</Text>}
        <Text style={styles.text}>{getLabel(advice)}</Text>
        {canLink && (
          <Text style={styles.note}>{`${getLabel('NOTE_LABEL')}: ${getLabel('BT_NOTE')}`}</Text>
        )}
      </View>
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
    failure: { ...Typography.l, ...Typography.bold, textAlign: 'center', color: theme.Error },
    text: { ...Typography.l, textAlign: 'center', color: theme.TextPrimary },
    note: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
  });
