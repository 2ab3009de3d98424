/*
 * Shows the details from the form for a last look and sends them through
 * Insurance.addInsuranceDetails. If that works, a message fills the window for a while, and then
 * the user is taken back to the benefits page. While isSending is set, the button is off and the
 * automatic leaving is held back, so that the two ways out do not get in each other's way.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { didWork } from '../../../net';
import { getLabel } from '../../../store';
import { tsToDate } from '../../../texts/dateTime';
import { Text, VelmarButton } from '../../../ui/kit';
import { useLeaveWhen, useNavigation, useParams } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Insurance } from '../Insurance';
import { Ground } from '../parts/Ground';
import { type Choice, GENDERS, RELATIONS } from '../rules';
import { useInsurance } from '../useInsurance';
import { DetailsPage } from './DetailsPage';
import { hideFormSuccess, showFormSuccess } from './success';

/** How long the good news is shown, in ms. */
const NEWS = 3000;

/** What the user has read when choosing; something else stands as it is. */
function wordsOf(choices: readonly Choice[], chosen: string): string {
  // The form keeps the value of a choice, so its label is looked up again here. A value that is in
  // no pair gives undefined and is shown unchanged.
  const label = choices.find(([text]) => text === chosen)?.[1];
  return label ? getLabel(label) : chosen;
}

/**
 * An empty text becomes a dash, so the caption never stands without a value.
 */
function Entry({ title, text }: { title: string; text: string }) {
  const { styles } = useTheme(makeStyles);
  return (
    <View style={styles.entry}>
      <Text style={styles.caption}>{title}</Text>
      <Text style={styles.value}>{text || '-'}</Text>
    </View>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const { styles } = useTheme(makeStyles);
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/** Shows once more for whom the insurance is to be, before the insurer hears of it. */
export function InsuranceReview() {
  const { styles } = useTheme(makeStyles);
  const { popTo, reset, isFocused } = useNavigation();
  // The details come as parameters and are only read here; to change them, the user goes back to
  // the form.
  const { formData, replace } = useParams<'InsuranceReview'>();
  const { nm, dob, gender, nomNm, nomRltn } = formData;
  const { stage } = useInsurance();
  /** Also while the good news is shown. */
  const [isSending, setSending] = useState(false);
  // Another phone has told the insurer, or this one has, and the answer got lost.
  useLeaveWhen(!isSending && (stage === 'applied' || stage === 'issued'));

  // Runs when the time of the message is over. If another page has come on top, only isSending is
  // cleared, and useLeaveWhen can then take this page away. Otherwise it leaves by itself: with
  // replace the stack is reset to the benefits page, without it the pages above that one are
  // popped.
  const leave = () => {
    if (!isFocused()) setSending(false);
    else if (replace) reset('InsuranceBenefits');
    else popTo('InsuranceBenefits');
    // Stands outside the branches because the message must go in each case; nothing else in this
    // page closes it.
    hideFormSuccess();
  };
  const send = async () => {
    CL.logCustom(CL.analyticsEvents.button_click.ins_reviewSubmit);
    // Must come before the request: addInsuranceDetails records the step 'sent' before it returns,
    // and a stage that changes by this could close the page before the message is shown. It also
    // stops a second press from sending twice.
    setSending(true);
    const answer = await Insurance.instance.addInsuranceDetails(formData);
    // Under another page it is left as soon as the user comes back.
    if (!didWork(answer) || !isFocused()) return setSending(false);
    showFormSuccess();
    // On this path isSending stays true until leave runs, so the button remains off for these 3000
    // ms.
    setTimeout(leave, NEWS);
  };
  return (
    <DetailsPage text={getLabel('POLICY_DETAILS_REVIEW')}>
      <Ground style={styles.card}>
        <Section title={getLabel('POLICYHOLDER_DETAILS')}>
          <Entry title={getLabel('FULL_NAME')} text={nm} />
          <View style={styles.row}>
            <Entry title={getLabel('DOB_PLACEHOLDER')} text={tsToDate(dob)} />
            <Entry title={getLabel('GENDER_LABEL')} text={wordsOf(GENDERS, gender)} />
          </View>
        </Section>
        <Section title={getLabel('NOMINEE_DETAILS')}>
          <Entry title={getLabel('FULL_NAME')} text={nomNm} />
          <Entry title={getLabel('RELATION')} text={wordsOf(RELATIONS, nomRltn)} />
        </Section>
      </Ground>
      <VelmarButton disabled={isSending} onPress={send}>
        {getLabel('SUBMIT_DETAILS')}
      </VelmarButton>
    </DetailsPage>
  );
}

/**
 * The entries grow and shrink, so that birth date and gender share the width of their row and long
 * words wrap instead of pushing the other out.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { gap: 24 },
    section: { gap: 12 },
    title: { ...Typography.l, ...Typography.bold },
    row: { flexDirection: 'row', gap: 16 },
    entry: { flexGrow: 1, flexShrink: 1, gap: 2 },
    caption: { ...Typography.s, color: theme.TextSecondary },
    value: Typography.m,
  });
