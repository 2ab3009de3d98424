/*
 * Opens the insurer's terms in a web view and offers a link that does so. The link passes its
 * provider and place on at each tap, so the check for an address and the analytics event both sit
 * in `openTerms`, which can also be called without the link.
 */
import { StyleSheet } from 'react-native';
import { CL } from '../../../base/services';
import { openInsuranceWebview } from '../../../shop';
import { getLabel } from '../../../store';
import { Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { InsuranceConstants } from '../api';

/** Shows the insurer's terms, once it is known where they are; `place` is for analytics. */
export function openTerms(provider: InsuranceConstants['provider'], place: string): void {
  // The link is drawn even while the address is unknown; a tap then ends here, before the event,
  // so nothing is logged that did not open.
  if (!provider?.terms) return;
  CL.logCustom(`${CL.analyticsEvents.button_click.ins_viewTerms}_${place}`);
  openInsuranceWebview(provider.terms);
}

/** Leads to the insurer's terms. */
export function TermsLink(props: { provider: InsuranceConstants['provider']; place: string }) {
  const { styles } = useTheme(makeStyles);
  return (
    <Touchable
      accessibilityRole="link"
      onPress={() => openTerms(props.provider, props.place)}
      style={styles.area}
    >
      <Text style={styles.link}>{getLabel('TNC_LINK')}</Text>
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    area: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 12 },
    link: { ...Typography.m, ...Typography.underline, color: theme.TextSecondary },
  });
