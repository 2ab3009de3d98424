/*
 * Shows either the user's policy or, while there is none to show, the benefits of the insurance,
 * by the stage from `useInsurance`. The policy's page fetches the insurer's constants once and
 * hands them out to the hospitals, the features, the contact and the terms, while `PolicyCard`
 * finds its policy by itself. When the policy is over, hospitals and features go, but the policy,
 * the contact and the terms stay. Taps are logged first, then they open a web view or another app.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { openAddress, openDialer } from '../../../platform';
import { getLabel } from '../../../store';
import { Fetched, Spinner, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { InsuranceConstants } from '../api';
import { InsuranceBenefits } from '../benefits/InsuranceBenefits';
import { Insurance } from '../Insurance';
import { HospitalsCard } from '../parts/HospitalsCard';
import { InsurancePage } from '../parts/InsurancePage';
import { TermsLink } from '../parts/TermsLink';
import { useInsurance, useInsuranceConstants } from '../useInsurance';
import { FeatureCard } from './FeatureCard';
import { PolicyCard } from './PolicyCard';

type Contact = NonNullable<InsuranceConstants['contact']>;

/** Who helps when something has to be claimed. */
function ClaimContact({ name, contact, mail }: Contact) {
  const { styles } = useTheme(makeStyles);
  const events = CL.analyticsEvents.button_click;
  // A plain function that returns elements, not a component: a component defined in here would be
  // a new type at each render, and React would mount its content anew each time.
  const way = (title: string, text: string, open: () => void) => (
    <Touchable accessibilityRole="link" onPress={open} style={styles.way}>
      <Text style={styles.caption}>{title}</Text>
      <Text style={styles.link}>{text}</Text>
    </Touchable>
  );
  const call = () => {
    CL.logCustom(events.ins_callContact);
    openDialer(contact);
  };
  const write = () => {
    CL.logCustom(events.ins_mailContact);
    openAddress(`mailto:${mail}`);
  };
  // Each way is drawn only if the contact has a text for it, so `call` and `write` can't run
  // without a number or an address. A single one grows to the full width.
  return (
    <View style={styles.contact}>
      <View>
        <Text style={styles.caption}>{getLabel('INSURANCE_CLAIM_CONTACT')}</Text>
        <Text style={styles.name}>{name}</Text>
      </View>
      <View style={styles.ways}>
        {contact && way(getLabel('PHONE_NUMBER'), contact, call)}
        {mail && way(getLabel('EMAIL'), mail, write)}
      </View>
    </View>
  );
}

function Policy({ isOver }: { isOver: boolean }) {
  const { theme, styles } = useTheme(makeStyles);
  const facts = useInsuranceConstants('benefits', 'contact', 'provider', 'hospitals', 'prefix');
  // Until the data is here the empty object stands in: `benefits` is an empty list and the others
  // are undefined, so the hospitals draw nothing, the contact is left out and the link to the
  // terms does not react yet.
  const { benefits = [], contact, provider, hospitals, prefix } = facts.data ?? {};
  const events = CL.analyticsEvents.button_click;
  const showHospitals = () => {
    CL.logCustom(`${events.ins_viewHospitals}_policy`);
    Insurance.instance.openInsuranceWebview('hospital');
  };
  // The place counts from 0 and serves the log alone: the third card logs an event that ends in
  // `_2`, but every card opens the same page.
  const openFeature = (place: number) => {
    CL.logCustom(`${events.ins_feature}_${place}`);
    Insurance.instance.openInsuranceWebview('home');
  };
  // Only the features are inside `Fetched`, so the spinner stands in their place while the policy
  // above is already readable. A benefit is spread last into its card and would override what
  // stands before it, so its fields must not be called `i`, `prefix` or `onPress`.
  return (
    <InsurancePage>
      <PolicyCard />
      {!isOver && (
        <HospitalsCard hospitals={hospitals} variant="secondary" onPress={showHospitals} />
      )}
      <Fetched of={facts} waiting={<Spinner color={theme.Primary} />}>
        {() =>
          !isOver &&
          benefits.length > 0 && (
            <View style={styles.features}>
              <Text accessibilityRole="header" style={styles.heading}>
                {getLabel('WELLNESS_HEALTHCARE')}
              </Text>
              {benefits.map((benefit, i) => (
                <FeatureCard
                  // biome-ignore lint/suspicious/noArrayIndexKey: its place is all that tells it apart
                  key={i}
                  i={i}
                  prefix={prefix}
                  onPress={openFeature}
                  {...benefit}
                />
              ))}
            </View>
          )
        }
      </Fetched>
      {contact && <ClaimContact {...contact} />}
      <TermsLink provider={provider} place="policy" />
    </InsurancePage>
  );
}

/** The policy and what comes with it; what the insurance is for, as long as there is no policy. */
export function InsuranceDetails() {
  const { stage } = useInsurance();
  const isOver = stage === 'ended';
  // All other stages lead to the benefits, also that of a user who has paid again after the end:
  // `stageOf` then says 'paid', and the old policy is no longer shown.
  return isOver || stage === 'issued' ? <Policy isOver={isOver} /> : <InsuranceBenefits />;
}

/**
 * Whatever can be tapped is at least 44 high. The ways of contact wrap, so a long mail address
 * moves below the number instead of squeezing it.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    features: { gap: 12, marginTop: 16 },
    heading: { ...Typography.l, ...Typography.bold },
    contact: {
      gap: 16,
      padding: 16,
      borderWidth: StyleSheet.hairlineWidth,
      borderRadius: 12,
      borderColor: theme.BorderPrimary,
    },
    name: { ...Typography.l, ...Typography.bold },
    caption: { ...Typography.s, color: theme.TextSecondary },
    ways: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
    way: { flexGrow: 1, justifyContent: 'center', gap: 2, minHeight: 44 },
    link: { ...Typography.m, color: theme.Primary },
  });
