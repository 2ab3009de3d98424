import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { closeDialog, showDialog } from '../../ui/dialogs';
import { Button, Icon, Text } from '../../ui/kit';
import { openPage } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Vehicles } from '../../vehicles';
import { Relay } from './Relay';

const TEST = 'RELAY_MODAL';
/** Whoever has the lock needs no offer for it, so one takes the place of the other. */
const ENABLE = 'ENABLE_RELAY';

function Card({ modal, children }: { modal: string; children: ReactNode }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.card}>
      <View style={styles.close}>
        <Icon
          name="error"
          size={20}
          color={theme.TextSecondary}
          accessibilityLabel={getLabel('CLOSE_VIEW')}
          onPress={() => closeDialog(modal)}
        />
      </View>
      {children}
    </View>
  );
}

const open = (modal: string, content: ReactNode) =>
  showDialog({
    noButtons: true,
    butConfig: { mkey: modal },
    body: { renderable: <Card modal={modal}>{content}</Card> },
  });

function Test() {
  const { styles } = useTheme(makeStyles);
  const { selVeh } = Vehicles.instance;
  return (
    <>
      <Text style={styles.text}>{getLabel('TRY_LOCK_VEH')}</Text>
      {selVeh && <Relay hideHeader hideFooter tappedVeh={selVeh} deviceId={selVeh.did} />}
    </>
  );
}

/** Lets the user try the lock while it is being installed. */
export const openRelayModal = (): void => open(TEST, <Test />);

const SHOWN_FOR = 3000;

function Congratulations() {
  const { theme, styles } = useTheme(makeStyles);
  useEffect(() => {
    const timer = setTimeout(() => closeDialog(ENABLE), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, []);
  return (
    <>
      <Icon name="circletick" size={56} color={theme.SuccessSecondary} />
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('CONGRATS')}
      </Text>
      <Text style={styles.text}>{getLabel('RELAY_READY')}</Text>
    </>
  );
}

/** Says that the engine can be locked from now on. */
export const showCongratulationsModal = (): void => open(ENABLE, <Congratulations />);

function Offer() {
  const { theme, styles } = useTheme(makeStyles);
  const { garage_veh_later_relay, garage_veh_enable_relay } = CL.analyticsEvents.button_click;
  const leave = () => {
    CL.logCustom(garage_veh_later_relay);
    closeDialog(ENABLE);
  };
  const install = () => {
    leave();
    CL.logCustom(garage_veh_enable_relay);
    openPage('InstallWithMech', { fromProfile: true });
  };
  return (
    <>
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('RELAY_DISABLED_DESC')}
      </Text>
      <Text style={styles.text}>{getLabel('REMAININD_TWO_WIRE_DES')}</Text>
      <Button title={getLabel('COMPLETE_INST')} onPress={install} containerStyle={styles.button} />
      <Button
        title={getLabel('VISIT_MECHANIC_LATER')}
        onPress={leave}
        containerStyle={styles.button}
        style={{ backgroundColor: theme.Transparent, borderColor: theme.Primary }}
        titleStyle={{ color: theme.Primary }}
      />
    </>
  );
}

/** Says what a tracker with four wires still needs before it can lock the engine. */
export const openRelayEnableModal = (): void => open(ENABLE, <Offer />);

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { alignItems: 'center', gap: 16, paddingBottom: 8 },
    close: { alignSelf: 'flex-end' },
    title: { ...Typography.l, ...Typography.bold, textAlign: 'center' },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextSecondary },
    button: { alignSelf: 'stretch' },
  });
