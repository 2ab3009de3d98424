/*
 * Turns the stage of the user's insurance into the one card that fits it. An offer gets a BlurCard
 * with the price; the other stages get a GradientCard whose button, if there is one, leads to the
 * form or to the policy. The stage comes from useInsurance, so the card changes when that hook
 * gives another one, and only the price is handed in from outside.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { stampToDate } from '../../../texts/dateTime';
import { BlurCard, Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { Insured, ShieldTick } from '../../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { GradientCard } from '../parts/GradientCard';
import { GradientLabel } from '../parts/GradientLabel';
import { WORKING_DAYS } from '../rules';
import { useInsurance } from '../useInsurance';

/** What the insurance is for, and what it costs. */
function Offer({ price }: { price: number }) {
  const { styles } = useTheme(makeStyles);
  return (
    <BlurCard
      headerContent={
        <GradientLabel accessibilityRole="header" style={styles.offer}>
          {getLabel('SAFEGUARD_ACC_INSURANCE_AT', price)}
        </GradientLabel>
      }
      mainContent={
        <>
          <Insured width={115} height={100} style={styles.picture} />
          <View style={styles.words}>
            <Text style={styles.title}>{getLabel('YOUR_PEACE_OUR_PRIORITY')}</Text>
            <Text style={styles.text}>{getLabel('BUY_INSURANCE_BENEFITS')}</Text>
          </View>
        </>
      }
    />
  );
}

/** How far the user's insurance is, and what is to be done about it. */
export function StateCard({ price }: { price: number }) {
  const { policy, stage } = useInsurance();
  const { navigate, replace } = useNavigation();
  // Navigating leaves the benefits page beneath the form, which is where InsuranceReview can pop
  // back to once the details are sent.
  const addDetails = () => {
    CL.logCustom(CL.analyticsEvents.button_click.ins_addDetails);
    navigate('InsuranceForm');
  };
  // There is no default, so a stage that is added later needs its own case here, or the function
  // returns undefined and no card is drawn.
  switch (stage) {
    case 'offered':
      return <Offer price={price} />;
    // The card has no button: from here the user cannot reach the form until the stage moves on to
    // 'bought'.
    case 'paid':
      return (
        <GradientCard
          title={getLabel('INSURANCE_DETAILS')}
          description={getLabel('INSURANCE_TO_COME')}
        >
          <ShieldTick height={50} />
        </GradientCard>
      );
    // The one stage whose card opens the form, as the insurer still has to hear for whom the
    // insurance is.
    case 'bought':
      return (
        <GradientCard
          title={getLabel('INSURANCE_DETAILS')}
          description={getLabel('FEW_STEPS_GENERATE_POLICY')}
          button={getLabel('ADD_DETAILS')}
          onPress={addDetails}
        >
          <Insured width={103} height={90} />
        </GradientCard>
      );
    // The details are sent and the user can only wait, so again there is no button. WORKING_DAYS
    // is also what the success message names, which keeps the two promises alike.
    case 'applied':
      return (
        <GradientCard
          title={getLabel('POLICY_OTW')}
          description={getLabel('ACC_POLICY_GENERATE_WAIT', WORKING_DAYS)}
          footer={getLabel('INSURANCE_AFTER_THIS')}
        >
          <ShieldTick height={50} />
        </GradientCard>
      );
    // The policy takes the place of this page instead of lying on top of it, so going back from
    // there does not lead here.
    case 'issued':
      return (
        <GradientCard
          title={getLabel('POLICY_READY')}
          description={getLabel('YOU_ARE_COVERED')}
          button={getLabel('VIEW_POLICY')}
          onPress={() => replace('InsuranceDetails')}
        >
          <ShieldTick height={50} />
        </GradientCard>
      );
    // Here the policy is opened on top, so that the user can come back to the buttons that
    // InsuranceBenefits shows in this stage. Without a policy the date would be made from 0.
    case 'ended':
      return (
        <GradientCard
          title={getLabel('INSURANCE_ENDED')}
          description={`${getLabel('VALID_TILL')}: ${stampToDate(policy?.validTill ?? 0, false, true)}`}
          button={getLabel('VIEW_POLICY')}
          onPress={() => navigate('InsuranceDetails')}
        >
          <Insured width={103} height={90} />
        </GradientCard>
      );
  }
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    offer: {
      ...Typography.bold,
      fontFamily: 'Exo2',
      fontSize: 18,
      lineHeight: 24,
      paddingTop: 16,
      paddingHorizontal: 16,
      textAlign: 'center',
    },
    picture: { marginLeft: 12 },
    words: { flex: 1, gap: 4, paddingHorizontal: 12, paddingVertical: 8 },
    title: { ...Typography.l, ...Typography.bold, fontFamily: 'Exo2' },
    text: { ...Typography.s, color: theme.TextQuinary },
  });
