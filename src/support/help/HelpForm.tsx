/*
 * Holds one card with two forms, of which one is shown at a time; they share the typed text, the
 * message and the send button. `send` checks the two fields and hands over to `reportIssue` or
 * `sendSuggestion`, which return the label of a fault or undefined. A report leaves for the
 * booking page and its text is cleared only when the list of issues shows one for that vehicle. A
 * suggestion goes straight to the server and is cleared when the server has accepted it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { wordsOf } from '../../net';
import { bookCall } from '../../shop';
import { getLabel, type LabelKey, Realm } from '../../store';
import { ownVehicles, selectedVehicle } from '../../store/selected';
import { getVehicleName } from '../../texts/vehicleNames';
import { PickerComponent } from '../../ui/choosers';
import { Button, FloatingLabel, Text, Touchable } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { card, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Users } from '../../users';
import { thankForSuggestion } from './thankForSuggestion';
import { useUserIssues } from './useUserIssues';

/** What there is to say, each with its texts and with its analytics events. */
const FORMS = {
  issue: {
    name: 'REPORT_PROBLEM_HEADER',
    header: 'REPORT_PROBLEM_DESC',
    choice: 'V_ISSUE',
    text: 'REPORT_PROBLEM_DESCRIPTION_PLACEHOLDER',
    send: 'SEL_CALL_SLOT',
    shown: 'issue_section',
    sent: 'req_callback',
  },
  suggestion: {
    name: 'SUGG_HELP',
    header: 'ENTER_SUG',
    choice: 'SUG_TYPE',
    text: 'ENTER_FEEDBACK',
    send: 'UPLOAD_TEXT',
    shown: 'suggestion_section',
    sent: 'suggestionButton',
  },
} as const;
type FormName = keyof typeof FORMS;
/**
 * The order of the keys in `FORMS` is the order of the tabs. The cast is needed because
 * `Object.keys` is typed as plain strings.
 */
const NAMES = Object.keys(FORMS) as FormName[];

/** By their numbers on the server, from 1. */
const SUGGESTION_TYPES = ['SUG_TYPE_ONE', 'SUG_TYPE_TWO', 'OTHER_LABEL'] as const;

const EMPTY = { subject: '', text: '' };

/**
 * Both forms give the same shape, so one picker serves them. The place counts from 0 and the
 * server's numbers from 1: the second suggestion type has place 1 and goes out as 2.
 */
const choicesOf = (form: FormName) =>
  form === 'issue'
    ? ownVehicles().map((vehicle) => ({ idx: vehicle.idx, nm: getVehicleName(vehicle) }))
    : SUGGESTION_TYPES.map((label, place) => ({ idx: place + 1, nm: getLabel(label) }));

/** Reports a problem, about which a call is booked, or sends a suggestion. */
export function HelpForm() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate, isFocused } = useNavigation();
  const issues = useUserIssues();
  const [form, setForm] = useState<FormName>('issue');
  const [typed, setTyped] = useState(EMPTY);
  // Each form keeps its own choice, so changing tabs loses neither. The selected vehicle is only
  // the first value, read once when the form appears; no type of suggestion is chosen beforehand.
  const [chosen, setChosen] = useState<Partial<Record<FormName, number>>>(() => ({
    issue: selectedVehicle()?.idx,
  }));
  const [message, setMessage] = useState('');
  const [isSending, setSending] = useState(false);
  /** What was taken to the booking page. It stays here until the vehicle has its issue. */
  const taken = useRef<typeof typed & { vid: number }>(null);

  // Runs whenever the list of issues changes. A report on vehicle 7 stays in `taken` while only
  // vehicle 8 gets an issue, and is settled once an issue with `vid` 7 is there.
  useEffect(() => {
    const report = taken.current;
    if (!report || !issues.some(({ vid }) => vid === report.vid)) return;
    taken.current = null;
    // Clears the fields only if they still hold exactly what was reported. Whatever the user has
    // typed since then stays.
    setTyped((now) => (now.subject === report.subject && now.text === report.text ? EMPTY : now));
  }, [issues]);

  // The text and the message belong to the form that is left, so both are cleared. `taken` stays,
  // since a booking may still be going on.
  const show = (next: FormName) => {
    CL.logCustom(CL.analyticsEvents.button_click[FORMS[next].shown]);
    setForm(next);
    setTyped(EMPTY);
    setMessage('');
  };

  const reportIssue = (): LabelKey | undefined => {
    // Looks the vehicle up anew, so a choice that is missing or no longer in the store ends in a
    // request to choose one.
    const vehicle = Realm.objectForPrimaryKey('Bikes', chosen.issue);
    if (!vehicle) return 'PLEASE_SELECT_BIKE_TEXT';
    const { idx: vid, did } = vehicle;
    // A vehicle that already has an issue in the list gets no second one. This comes before
    // `taken` is set, so a refused report leaves nothing behind to wait for.
    if (issues.some((issue) => issue.vid === vid)) return 'VEH_ISSUE_CREATE_ERR';
    // Set before the booking page opens, so that the effect above can recognise the issue whenever
    // it turns up.
    taken.current = { ...typed, vid };
    bookCall(navigate, { label: typed.subject, descp: typed.text, vid, did });
    return undefined;
  };

  const sendSuggestion = (): LabelKey | undefined => {
    const { suggestion: sType } = chosen;
    // The numbers begin at 1, so a falsy value can only mean that nothing was chosen.
    if (!sType) return 'SEL_FEED_TYPE';
    const send = async () => {
      setSending(true);
      const answer = await Users.instance.saveSuggestion({
        sub: typed.subject,
        desc: typed.text,
        sType,
      });
      setSending(false);
      // The text stays in the fields after a failure, and since sending has ended the user can
      // press the button again.
      if (!answer.ok) {
        setMessage(answer.text);
        return;
      }
      setTyped(EMPTY);
      showToast(wordsOf(answer.data) ?? getLabel('SUCCESS_SUG'));
      // The user may have gone to another page while the answer was on its way; then the toast is
      // all they get.
      if (isFocused()) thankForSuggestion(navigate);
    };
    // Not awaited: `send` below first clears the old message, and a failure writes its own when
    // the answer comes.
    send();
    return undefined;
  };

  const send = () => {
    CL.logCustom(CL.analyticsEvents.button_click[FORMS[form].sent]);
    const isFilled = typed.subject.trim() && typed.text.trim();
    // Blanks alone don't count as filled, yet the text goes out untrimmed. The checks of the form
    // itself run only once both fields are filled.
    const fault = isFilled
      ? (form === 'issue' ? reportIssue : sendSuggestion)()
      : 'FILL_SUBJECT_AND_TEXT';
    setMessage(fault ? getLabel(fault) : '');
  };

  const texts = FORMS[form];
  const choices = choicesOf(form);
  // A chosen number that is not among the choices finds nothing, and the picker shows its
  // placeholder.
  const choice = choices.find(({ idx }) => idx === chosen[form]);
  return (
    <View style={styles.card}>
      <View accessibilityRole="tablist" style={styles.forms}>
        {NAMES.map((name) => (
          <Touchable
            key={name}
            accessibilityRole="tab"
            aria-selected={name === form}
            disabled={isSending}
            onPress={() => show(name)}
            style={[styles.form, name === form && styles.shown]}
          >
            <Text style={[styles.name, name === form && { color: theme.Primary }]}>
              {getLabel(FORMS[name].name)}
            </Text>
          </Touchable>
        ))}
      </View>
      <Text style={styles.header}>{getLabel(texts.header)}</Text>
      {choices.length > 1 && (
        <PickerComponent
          key={form}
          rowData={choices}
          itemLabel="nm"
          title={getLabel(texts.choice)}
          labelText={getLabel(texts.choice)}
          placeholder={choice?.nm ?? getLabel('SEL_TYPE')}
          selectedItem={choice?.idx}
          showNoError
          onValueChange={({ idx }) => setChosen({ ...chosen, [form]: idx })}
        />
      )}
      <FloatingLabel
        key={`${form} subject`}
        value={typed.subject}
        onChangeText={(subject) => setTyped({ ...typed, subject })}
      >
        {getLabel('ISSUE_SUBJECT')}
      </FloatingLabel>
      <FloatingLabel
        key={`${form} text`}
        multiline
        maxLength={200}
        value={typed.text}
        onChangeText={(text) => setTyped({ ...typed, text })}
      >
        {getLabel(texts.text)}
      </FloatingLabel>
      {message !== '' && (
        <Text accessibilityRole="alert" style={styles.message}>
          {message}
        </Text>
      )}
      <Button
        title={getLabel(texts.send)}
        disable={isSending}
        onPress={send}
        containerStyle={styles.send}
        style={styles.button}
      />
    </View>
  );
}

/**
 * A tab has its bottom border at all times, transparent until it is the shown one, so changing
 * tabs moves no text.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { ...card(theme), gap: 16 },
    forms: { flexDirection: 'row', gap: 16 },
    form: {
      flex: 1,
      minHeight: 44,
      justifyContent: 'center',
      borderBottomWidth: 2,
      borderBottomColor: theme.Transparent,
    },
    shown: { borderBottomColor: theme.Primary },
    name: {
      ...Typography.m,
      ...Typography.bold,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    header: { ...Typography.m, lineHeight: 20 },
    message: { ...Typography.s, color: theme.Error },
    send: { alignSelf: 'flex-end' },
    button: { minWidth: 120, paddingHorizontal: 20 },
  });
