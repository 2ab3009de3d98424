/*
 * Collects the fields of a new account and hands them to `signUp` when they pass. Two tests stand
 * in the way: `isComplete` enables the button as soon as no field is empty, and `firstFault` looks
 * at the contents only on submit, naming one field at a time. The handle is the exception, as
 * `useHandleCheck` asks the server about it during typing and keeps its own error text. What the
 * server says to the whole form appears above the button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store/labels';
import { Button, InputWithIcon, PrimaryTextInput, SelectCityBtn, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { openSelectCity } from '../city/SelectCity';
import { AuthPage } from '../components/AuthPage';
import { useKeyboardUp } from '../components/useKeyboardUp';
import { type Field, type Form, firstFault, isComplete } from './form';
import { HandleRules } from './HandleRules';
import { useHandleCheck } from './useHandleCheck';

interface SignUpFormProps {
  /** What is known of the name already. */
  fullName: string;
  /** Gives the reason when it fails. */
  signUp: (form: Form) => Promise<string>;
}

/** Asks for what a new account needs. */
export function SignUpForm({ fullName, signUp }: SignUpFormProps) {
  const { styles } = useTheme(makeStyles);
  // The name is only a starting value: a later change of the `fullName` prop does not reach the
  // form.
  const [form, setForm] = useState<Form>({ uh: '', pwd: '', nm: fullName, eml: '', city: null });
  const [isReady, setReady] = useState(false);
  const [fault, setFault] = useState<Field>();
  const [refusal, setRefusal] = useState('');
  const [hasRules, setRules] = useState(false);
  const handle = useHandleCheck();
  const isKeyboardUp = useKeyboardUp();

  // The new form is built first and used twice, because `form` still holds the old values until
  // the next render. Testing `form` here would leave the button one keystroke behind.
  const change = (part: Partial<Form>) => {
    const next = { ...form, ...part };
    setForm(next);
    setReady(isComplete(next));
  };
  // Gives a handler that takes back the error of its own field only. If `pwd` is at fault,
  // entering the name field leaves that error in place.
  const forgive = (field: Field) => () => setFault(fault === field ? undefined : fault);

  const submit = async () => {
    // A form can be complete and still fail here, for instance with a single letter as its e-mail
    // address. Faults come in the order of the checks, so a bad name is told before a bad
    // password.
    const found = firstFault(form);
    setFault(found);
    // The handle field takes its error from `handle.status`, not from `fault`, so it has to be set
    // there as well.
    if (found === 'uh') handle.refuse();
    // Success gives an empty string, which also clears the refusal of an earlier try.
    if (!found) setRefusal(await signUp(form));
  };

  // The old city is dropped as soon as the choice begins. Someone who comes back without one can
  // still press the button, and then `firstFault` gives "city" and the field shows its error.
  const chooseCity = () => {
    forgive('city')();
    // The button stays as it is, so that it can say what is missing when no city is chosen.
    setForm({ ...form, city: null });
    // The callback keeps the form of the render in which the button was tapped, so the chosen city
    // joins the values that were there at that moment.
    openSelectCity((city) => {
      change({ city });
      return true;
    });
  };

  return (
    <AuthPage
      footer={
        !isKeyboardUp && (
          <>
            <Text accessibilityRole="alert" style={styles.refusal}>
              {refusal}
            </Text>
            <Button title={getLabel('CONTINUE')} disabled={!isReady} onPress={submit} />
          </>
        )
      }
    >
      <View style={styles.form}>
        <InputWithIcon
          userHandle
          labelName={getLabel('USERNAME_PLACEHOLDER')}
          placeholder={getLabel('CREATE_USERNAME')}
          iconName="info"
          iconLabel={getLabel('RULE_HEADER')}
          iconOnPress={() => setRules(true)}
          showError={handle.status.isError}
          errorText={handle.status.text}
          onFocus={() => setRules(false)}
          onChange={(uh) => {
            change({ uh });
            // Each keystroke starts a check; the hook drops answers about handles that are no
            // longer the newest.
            handle.check(uh);
          }}
        />
        {hasRules && <HandleRules onClose={() => setRules(false)} />}
        <InputWithIcon
          inputType="password"
          labelName={getLabel('PWD_PLACEHOLDER')}
          placeholder={getLabel('CREATE_PASS')}
          showError={fault === 'pwd'}
          errorText={getLabel('PWRD_RULE')}
          onFocus={forgive('pwd')}
          onChange={(pwd) => change({ pwd })}
        />
        <PrimaryTextInput
          labelName={getLabel('NAME_PLACEHOLDER')}
          placeholder={getLabel('ENTER_NM')}
          autoCapitalize="words"
          value={form.nm}
          error={fault === 'nm'}
          errorText={getLabel('FULL_NAME_ERROR')}
          onFocus={forgive('nm')}
          onChangeText={(nm) => change({ nm })}
        />
        <PrimaryTextInput
          labelName={getLabel('EMAIL')}
          placeholder={getLabel('ENTER_EM')}
          autoCapitalize="none"
          keyboardType="email-address"
          value={form.eml}
          error={fault === 'eml'}
          errorText={getLabel('INVALID_EML_MSG')}
          onFocus={forgive('eml')}
          onChangeText={(eml) => change({ eml: eml.trim() })}
        />
        <SelectCityBtn cityDetails={form.city} isError={fault === 'city'} onPress={chooseCity} />
      </View>
    </AuthPage>
  );
}

/**
 * The minimum height keeps room for one line, so the button does not jump when a refusal appears.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    form: { gap: 10 },
    refusal: { ...Typography.s, minHeight: 20, textAlign: 'center', color: theme.Error },
  });
