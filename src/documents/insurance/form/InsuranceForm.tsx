/*
 * Collects the insured person and the nominee in one state object and hands it to the review page;
 * nothing is sent from here. Each field merges its own part into that object through change, and
 * the button opens once the object is complete and the terms are agreed to. The page leaves by
 * itself when the stage shows that the details are already known.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { PickerComponent } from '../../../ui/choosers';
import { useToday } from '../../../ui/hooks';
import { FloatingLabelText, LabelledCheckbox, Text, VelmarButton } from '../../../ui/kit';
import { useLeaveWhen, useNavigation, useParams } from '../../../ui/navigation';
import { FloatingLabelDate } from '../../../ui/pickers';
import { Typography } from '../../../ui/theme';
import { GradientLabel } from '../parts/GradientLabel';
import { TermsLink } from '../parts/TermsLink';
import {
  type Choice,
  GENDERS,
  type Insured,
  isComplete,
  latestBirth,
  NOBODY,
  RELATIONS,
  trimmed,
} from '../rules';
import { useInsurance, useInsuranceConstants } from '../useInsurance';
import { DetailsPage } from './DetailsPage';

function Group({ title, note, children }: { title: string; note: string; children: ReactNode }) {
  return (
    <View style={shape.group}>
      <View>
        <Text accessibilityRole="header" style={shape.title}>
          {title}
        </Text>
        <GradientLabel style={Typography.s}>{note}</GradientLabel>
      </View>
      {children}
    </View>
  );
}

interface ChooserProps {
  title: string;
  choices: readonly Choice[];
  /**
   * Gets the first part of the chosen pair, the value that is stored and sent, not the label that
   * the user reads.
   */
  onChoose: (text: string) => void;
}

/**
 * Each choice is a pair of value and label key. The picker shows the translated nm, while text
 * travels along unseen and is what comes back; idx counts from 1, so the second choice has idx 2.
 */
const Chooser = ({ title, choices, onChoose }: ChooserProps) => (
  <PickerComponent
    floating
    required
    title={title}
    rowData={choices.map(([text, label], place) => ({ idx: place + 1, text, nm: getLabel(label) }))}
    itemLabel="nm"
    onValueChange={({ text }) => onChoose(text)}
    style={shape.field}
  />
);

/** Asks for whom the insurance is, and who gets its money. */
export function InsuranceForm() {
  const { navigate } = useNavigation();
  // This page does not use replace itself; it passes it on to the review, which decides by it how
  // to leave.
  const { replace } = useParams<'InsuranceForm'>();
  const { stage } = useInsurance();
  // Another phone of the user has told it.
  useLeaveWhen(stage === 'applied' || stage === 'issued');
  // Only the link to the terms needs the provider, so the form can be filled in before it arrives,
  // or if it never does.
  const { provider } = useInsuranceConstants('provider').data ?? {};
  const today = useToday();
  // Starts from NOBODY, so the text fields have a value from the first render, and isComplete
  // decides when enough has been filled in.
  const [insured, setInsured] = useState(NOBODY);
  const [isAgreed, setAgreed] = useState(false);
  // Merges into the newest state, not into the one of this render, so two changes that come before
  // the next render both survive.
  const change = (changes: Partial<Insured>) => setInsured((now) => ({ ...now, ...changes }));

  // The names are trimmed only on the way out, as trimming while typing would swallow the space
  // between two words. The key replace is left out altogether when it is not set, since spreading
  // undefined adds nothing.
  const submit = () => {
    CL.logCustom(CL.analyticsEvents.button_click.ins_formSubmit);
    navigate('InsuranceReview', { formData: trimmed(insured), ...(replace && { replace }) });
  };
  // The two names are shown from the state, but the date and the choosers are handed no value:
  // they only report, so changing insured from elsewhere would not show in them. The latest birth
  // date is worked out from today times 1000, so 1,700,000,000 goes in as 1,700,000,000,000.
  return (
    <DetailsPage text={getLabel('FEW_STEPS_GENERATE_POLICY')}>
      <Group title={getLabel('POLICYHOLDER_DETAILS')} note={getLabel('DETAILS_AS_IN_AADHAR')}>
        <FloatingLabelText
          required
          title={getLabel('FULL_NAME')}
          autoCapitalize="words"
          value={insured.nm}
          onChangeText={(nm) => change({ nm })}
          containerStyle={shape.field}
        />
        <FloatingLabelDate
          required
          title={getLabel('DOB_PLACEHOLDER')}
          maxDate={latestBirth(today * 1000)}
          onChange={(dob) => change({ dob })}
          containerStyle={shape.field}
        />
        <Chooser
          title={getLabel('GENDER_LABEL')}
          choices={GENDERS}
          onChoose={(gender) => change({ gender })}
        />
      </Group>
      <Group title={getLabel('NOMINEE_DETAILS')} note={getLabel('NOMINEE_NAME_NOTE')}>
        <FloatingLabelText
          required
          title={getLabel('NOMINEE_NAME')}
          autoCapitalize="words"
          value={insured.nomNm}
          onChangeText={(nomNm) => change({ nomNm })}
          containerStyle={shape.field}
        />
        <Chooser
          title={getLabel('RELATION_WITH_NOMINEE')}
          choices={RELATIONS}
          onChoose={(nomRltn) => change({ nomRltn })}
        />
      </Group>
      <LabelledCheckbox
        size={16}
        textB={getLabel('INSURANCE_TNC')}
        styleB={Typography.s}
        boxStyle={shape.box}
        onChange={setAgreed}
      />
      <View>
        <VelmarButton disabled={!isAgreed || !isComplete(insured)} onPress={submit}>
          {getLabel('SUBMIT_DETAILS')}
        </VelmarButton>
        {provider && <TermsLink provider={provider} place="form" />}
      </View>
    </DetailsPage>
  );
}

/**
 * The basis of 44 is the height of a field, as its group is a column; without growing or shrinking
 * it keeps that height.
 */
const shape = StyleSheet.create({
  group: { gap: 16 },
  title: { ...Typography.l, ...Typography.bold },
  // Fields fill their box by themselves.
  field: { flexGrow: 0, flexShrink: 0, flexBasis: 44 },
  box: { marginRight: 8 },
});
