import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { didWork, wordsOf } from '../../net';
import { openAddress } from '../../platform';
import { getLabel } from '../../store';
import { Button, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Users } from '../../users';
import { vehicleFor } from '../vehicleFor';
import { salesMail } from './rules';

/**
 * Leads to people who answer questions about a tracker or its delivery: for a vehicle, or else the
 * selected one.
 */
export function HelpContact({ vid: wanted }: { vid?: unknown }) {
  const { theme, styles } = useTheme(makeStyles);
  const [isAsking, setAsking] = useState(false);
  const isBusy = useRef(false);
  const { reqCallBackBtn_HelpContact, emailUs_HelpContact } = CL.analyticsEvents.button_click;
  const requestCall = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    setAsking(true);
    const { idx: vid, vmk: make, mo: model } = vehicleFor(wanted) ?? {};
    const answer = await Users.instance.requestCallbackForSales({ vid, make, model });
    if (didWork(answer)) showToast(wordsOf(answer.data) ?? getLabel('CALL_REQUESTED'), true);
    isBusy.current = false;
    setAsking(false);
  };
  const writeMail = () => {
    const { reachUsDetails, userInRealm } = Users.instance;
    openAddress(salesMail(reachUsDetails.salesEmail, userInRealm?.cmob));
  };
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('TARVO_HELP_OPT')}
      </Text>
      <View style={styles.row}>
        <Button
          title={getLabel('REQ_FOR_CALL')}
          customId={reqCallBackBtn_HelpContact}
          disabled={isAsking}
          onPress={requestCall}
          containerStyle={styles.half}
          titleStyle={!isAsking && { color: theme.Primary }}
          style={[styles.button, !isAsking && { backgroundColor: theme.Transparent }]}
        />
        <Button
          title={getLabel('EMAIL_US')}
          customId={emailUs_HelpContact}
          onPress={writeMail}
          containerStyle={styles.half}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    block: { gap: 16, paddingHorizontal: 16 },
    title: { ...Typography.l, ...Typography.bold, textAlign: 'center', color: theme.Primary },
    row: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
    half: { flex: 1, maxWidth: 164 },
    button: { height: 'auto', minHeight: 48, padding: 8 },
  });
