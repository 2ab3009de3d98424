/*
 * Shows the policy that `useInsurance` picks, so the parent has nothing to pass. The number can be
 * copied, and the coverage and the claim open in the web view, each at its own page. Every tap is
 * logged before it acts. Only an issued policy can be claimed on; an ended one keeps its facts but
 * loses the note and the button.
 */
import * as Clipboard from 'expo-clipboard';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { stampToDate } from '../../../texts/dateTime';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Insurance } from '../Insurance';
import { GradientButton } from '../parts/GradientButton';
import { Ground } from '../parts/Ground';
import { useInsurance } from '../useInsurance';

/** The policy: its number, until when it is valid, and what can be done with it. */
export function PolicyCard() {
  const { theme, styles } = useTheme(makeStyles);
  const { policy, stage } = useInsurance();
  // With no policy the empty object keeps this from failing: the number is empty, and the date and
  // the provider are undefined and appear as dashes.
  const { policyNo = '', validTill, provider } = policy ?? {};
  const events = CL.analyticsEvents.button_click;
  const copyNumber = () => {
    CL.logCustom(events.policy_copyNumber);
    // The default above steps in for undefined only; this also turns a null into an empty text.
    Clipboard.setStringAsync(policyNo ?? '');
  };
  const showDetails = () => {
    CL.logCustom(events.policy_viewDetails);
    Insurance.instance.openInsuranceWebview('policy');
  };
  // Within reach only while the stage is 'issued'. As the last day counts whole, that includes the
  // day of `validTill` up to its end.
  const claim = () => {
    CL.logCustom(events.policy_claimNow);
    Insurance.instance.openInsuranceWebview('claim');
  };
  // A policy without `validTill` shows a dash for the date but can still be claimed on, since
  // `stageOf` takes its end to be infinitely far away.
  return (
    <Ground style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('ACCIDENT_INSURANCE')}
      </Text>
      <Touchable onPress={copyNumber} style={styles.number}>
        <Text style={styles.text}>{`${getLabel('POLICY_NUMBER_PLACEHOLDER')}: ${policyNo}`}</Text>
        <Icon name="copy" size={14} color={theme.TextSecondary} />
      </Touchable>
      <View style={styles.columns}>
        <View style={styles.column}>
          <Text style={styles.caption}>{getLabel('VALID_TILL')}</Text>
          <Text style={styles.text}>{validTill ? stampToDate(validTill, false, true) : '-'}</Text>
        </View>
        <Touchable onPress={showDetails} style={styles.column}>
          <Text style={styles.caption}>{getLabel('COVERS')}</Text>
          <Text style={styles.link}>{getLabel('VIEW_COVERAGE')}</Text>
        </Touchable>
        <View style={styles.column}>
          <Text style={styles.caption}>{getLabel('PROVIDER')}</Text>
          <Text style={styles.text}>{provider ?? '-'}</Text>
        </View>
      </View>
      {stage === 'issued' && (
        <>
          <Text style={styles.note}>{getLabel('CLAIM_BILL_INSURANCE')}</Text>
          <GradientButton title={getLabel('CLAIM_NOW')} onPress={claim} />
        </>
      )}
    </Ground>
  );
}

/**
 * The number is 44 high so that it is easy to tap, but its margins of -8 above and below let it
 * take up only 28 in the card, which keeps the lines close together. The three columns share the
 * width equally, however long their texts are.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { gap: 12, borderWidth: StyleSheet.hairlineWidth, borderColor: theme.BorderSecondary },
    title: { ...Typography.l, ...Typography.bold, fontFamily: 'Exo2' },
    number: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 44,
      marginVertical: -8,
    },
    columns: { flexDirection: 'row', gap: 12 },
    column: { flex: 1, gap: 4 },
    caption: { ...Typography.s, color: theme.TextSecondary },
    text: { ...Typography.m, flexShrink: 1 },
    link: { ...Typography.m, color: theme.Primary },
    note: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
  });
