/*
 * Shows a notice in which calling the helpline is the main action, and the ways past it depend on
 * the vehicles of the user. showSimBlockedPopup opens it under SIM_NOTICE, and closing goes by
 * that same key. Notice may close it as well, once the plan has a later end or its subscription
 * row is gone.
 */
import { StyleSheet } from 'react-native';
import { CL, MC } from '../../base/services';
import { openDialer } from '../../platform';
import { getLabel } from '../../store';
import { ownVehicles, selectedVehicle } from '../../store/selected';
import { Button, DynamicLabel, Text, TextButton } from '../../ui/kit';
import { BlockedSim } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Users } from '../../users';
import { type DuePlan, openSelVehPopup } from '../../vehicles';
import { LateLink, Notice } from './Notice';
import { SIM_NOTICE } from './simNotice';

/** The SIM card of a tracker no longer works; only our staff can activate it. */
function SimBlocked({ plan }: { plan: DuePlan }) {
  const { theme, styles } = useTheme(makeStyles);
  const events = CL.analyticsEvents.button_click;
  // No vehicle at all counts like a single one: there is nothing to change to, so Notice offers
  // the settings instead.
  const isOnlyVehicle = ownVehicles().length < 2;
  // Is false when nothing is selected, as an undefined did does not equal that of the plan.
  const isOwn = selectedVehicle()?.did === plan.did;
  // The notice stays open behind the dialer, because a call by itself changes nothing about the
  // plan.
  const call = () => {
    CL.logCustom(events.call_sim_blocked);
    openDialer(Users.instance.reachUsDetails.helplineNumber);
  };
  // Closes nothing here, but hands the key of this notice on to the popup.
  const chooseVehicle = () => {
    CL.logCustom(events.change_veh_sim_blocked);
    openSelVehPopup({ modalKey: SIM_NOTICE });
  };
  const doLater = () => {
    CL.logCustom(events.do_later_sim_blocked);
    MC.close(SIM_NOTICE);
  };
  // With one vehicle there is only the call button. With several, a blocked tracker that is the
  // selected one gets the link to change vehicle, which opens after 10 seconds; a blocked one that
  // is not selected can be put off at once.
  const foot = (
    <>
      <Button title={getLabel('CALL_NOW').toUpperCase()} onPress={call} style={styles.button} />
      {!isOnlyVehicle && isOwn && (
        <LateLink text={getLabel('CHANGE_VEH')} onPress={chooseVehicle} />
      )}
      {!isOnlyVehicle && !isOwn && <TextButton title={getLabel('DO_LATER')} onPress={doLater} />}
    </>
  );
  return (
    <Notice plan={plan} modalKey={SIM_NOTICE} hasSettings={isOnlyVehicle} foot={foot}>
      <BlockedSim theme={theme} width={240} height={146} />
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('SIM_BLOCKED')}
      </Text>
      <DynamicLabel
        name="SIM_BLOCKED_DESC"
        dynamicArr={[plan.bikeModel || plan.bikeReg]}
        style={styles.text}
        dynamicContentProps={{ style: styles.name }}
      />
      <Text style={styles.call}>{getLabel('CALL_FOR_SIM_ACTIVATION')}</Text>
    </Notice>
  );
}

/**
 * The padding is taken away so that the notice, which keeps to the safe area itself, can reach the
 * edges.
 */
export const showSimBlockedPopup = (plan: DuePlan): void =>
  MC.open({ key: SIM_NOTICE, style: { padding: 0 }, content: <SimBlocked plan={plan} /> });

/**
 * name styles only the model or registration inside the sentence, text the words around it.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    title: { ...Typography.xl, ...Typography.bold, textAlign: 'center' },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
    name: { ...Typography.m, ...Typography.bold, color: theme.Primary },
    call: { ...Typography.m, ...Typography.bold, textAlign: 'center' },
    button: { height: 48 },
  });
