/*
 * Draws the main page of the insurance, from what the user can do now down to coverage, hospitals
 * and the insurer's name. The stage from useInsurance decides whether buying is offered, while the
 * constants fill in the other parts as they arrive. Pressing a buy button goes through the payment
 * hook to Insurance.buy, and the hook's second callback reopens this page so that it starts again
 * at the top.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { subjects, usePayment } from '../../../payments';
import { getLabel } from '../../../store';
import { price as inRupees } from '../../../texts/units';
import { Accordion, Fetched, Spinner, Text, VelmarButton } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Insurance } from '../Insurance';
import { GradientLabel } from '../parts/GradientLabel';
import { HospitalsCard } from '../parts/HospitalsCard';
import { InsurancePage } from '../parts/InsurancePage';
import { openTerms, TermsLink } from '../parts/TermsLink';
import { useInsurance, useInsuranceConstants } from '../useInsurance';
import { StateCard } from './StateCard';

/** As long as the servers name no other price. */
const USUAL_PRICE = 399;

/** What the insurance covers. Who has none buys it here, and then says for whom it is. */
export function InsuranceBenefits() {
  const { theme, styles } = useTheme(makeStyles);
  const { isFocused, reset } = useNavigation();
  const { policy, stage } = useInsurance();
  // Until the answer is there, facts.data is undefined and every fact is too, except coverage,
  // which falls back to an empty list so that its length can be read below.
  const facts = useInsuranceConstants('coverage', 'provider', 'hospitals', 'plans', 'prefix');
  const { coverage = [], provider, hospitals, plans, prefix } = facts.data ?? {};
  const payment = usePayment(subjects.insurance);

  const events = CL.analyticsEvents.button_click;
  // A plan of 450 gives 450; without plans, or without accInsurance among them, it is 399. The
  // buttons wait for plans, but StateCard shows this price at once.
  const price = plans?.accInsurance?.amount ?? USUAL_PRICE;
  // An insurance that has ended can be bought again, so both stages bring up the buttons.
  const isOffered = stage === 'offered' || stage === 'ended';
  // Goes by the policy and not by the stage: with an ended policy the page still sells, yet its
  // terms are logged as benefits_post.
  const position = policy ? 'post' : 'pre';
  const terms = `benefits_${position}`;

  // The place only changes the name in the log; both buttons start the same payment.
  const buy = (place: 'top' | 'bottom') => {
    CL.logCustom(`${events.ins_payment}_insurance_${place}`);
    // The focus is checked when the callback runs, not when the button is pressed, so a user who
    // has gone on to another page is not pulled back here.
    payment.begin(
      (close) => Insurance.instance.buy(close),
      // What is to be done next stands at the top.
      () => isFocused() && reset('InsuranceBenefits'),
    );
  };
  // Both buttons read the one payment stage, so paying with either disables the two of them, and
  // an unconfirmed payment changes the words on both.
  const buyButton = (place: 'top' | 'bottom') => (
    <VelmarButton disabled={payment.stage === 'paying'} onPress={() => buy(place)}>
      {payment.stage === 'unconfirmed'
        ? getLabel('CHECK_PAYMENT')
        : getLabel('BUY_NOW_AT', inRupees(price))}
    </VelmarButton>
  );
  const showHospitals = () => {
    CL.logCustom(`${events.ins_viewHospitals}_benefits${position}`);
    Insurance.instance.openInsuranceWebview('whitelisted_hospital');
  };

  // The link to the terms stands in one place at a time: in the sentence under the lower button
  // while buying is offered, otherwise in the footer.
  return (
    <InsurancePage>
      <View style={styles.top}>
        <StateCard price={price} />
        {isOffered && plans && buyButton('top')}
      </View>
      <View style={styles.coverage}>
        <GradientLabel accessibilityRole="header" style={styles.heading}>
          {getLabel('INSURANCE_COVERAGE')}
        </GradientLabel>
        <Fetched of={facts} waiting={<Spinner color={theme.Primary} />}>
          {() => coverage.length > 0 && <Accordion sections={coverage} />}
        </Fetched>
      </View>
      <HospitalsCard hospitals={hospitals} onPress={showHospitals} />
      {isOffered && plans && (
        <View>
          {buyButton('bottom')}
          <Text style={styles.agreement}>
            {`${getLabel('PROCEEDING_AGREE')} `}
            <Text
              accessibilityRole="link"
              onPress={() => openTerms(provider, terms)}
              style={styles.link}
            >
              {getLabel('TNC_LINK').toLowerCase()}
            </Text>
          </Text>
        </View>
      )}
      {provider && (
        <View style={styles.footer}>
          <Text style={styles.text}>{getLabel('POWERED_BY')}</Text>
          {prefix && provider.image && (
            <Image
              source={{ uri: `${prefix}/${provider.image}` }}
              resizeMode="contain"
              style={styles.logo}
            />
          )}
          {!isOffered && <TermsLink provider={provider} place={terms} />}
        </View>
      )}
    </InsurancePage>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    top: { gap: 16 },
    coverage: { gap: 8 },
    heading: { ...Typography.l, ...Typography.bold, fontFamily: 'Exo2' },
    agreement: {
      ...Typography.s,
      marginTop: 12,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    link: { ...Typography.underline, color: theme.TextPrimary },
    footer: { alignItems: 'center', gap: 8 },
    text: { ...Typography.s, color: theme.TextSecondary },
    logo: { width: '50%', aspectRatio: 8.5 },
  });
