/*
 * Lets the user change the password in a dialog. openChangePassword creates one plain object for
 * what is entered; Form writes into it, and save reads it when the user confirms. findFault looks
 * at the entries first, so the server is asked only when they pass. Whatever goes wrong, here or
 * there, ends up as one message under the fields.
 */
import { StyleSheet } from 'react-native';
import { showToast } from '../../host';
import { getLabel, type LabelKey } from '../../store';
import { PassVal } from '../../texts/validation';
import { showWorkDialog } from '../../ui/dialogs';
import { LabelledCheckbox, Text, TextInput } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Users } from '../../users';

/**
 * The keys name the entries of Passwords and the order here is the order of the inputs, so a field
 * added here appears in the form and in the type, but findFault must be taught about it.
 */
const FIELDS = {
  present: 'OLD_PWD_TEXT',
  wanted: 'NEW_PWD_TEXT',
  repeated: 'CNF_NEW_PWD_TEXT',
} as const satisfies Record<string, LabelKey>;

type Passwords = Record<keyof typeof FIELDS, string>;

/** What keeps these from being sent, if anything. */
export function findFault({ present, wanted, repeated }: Passwords): LabelKey | undefined {
  // The order decides which fault is told when there are several: "short", "longest", "Longest"
  // gives STRONG_PWD_MSG, not PWD_DIFFERENT_MSG.
  if (!present || !wanted || !repeated) return 'MANDATORY_FIELD_ERROR';
  // The repeated password needs no check of its own, since the next line demands that it equal the
  // wanted one.
  if (!PassVal(present) || !PassVal(wanted)) return 'STRONG_PWD_MSG';
  if (wanted !== repeated) return 'PWD_DIFFERENT_MSG';
  if (present === wanted) return 'OLD_NEW_PWD_SAME_ERROR';
  return undefined;
}

interface FormProps {
  /** What the user has entered so far; the form writes into it. */
  entered: Passwords & { logoutAll: boolean };
  message: string;
}

function Form({ entered, message }: FormProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <>
      {Object.entries(FIELDS).map(([field, label]) => (
        <TextInput
          key={field}
          accessibilityLabel={getLabel(label)}
          placeholder={getLabel(label)}
          placeholderTextColor={theme.InputPlaceholder}
          secureTextEntry
          autoCapitalize="none"
          onChangeText={(text) => {
            // Written straight into the shared object, with no state: typing causes no render
            // here, and the inputs keep their own text.
            entered[field as keyof Passwords] = text;
          }}
          style={styles.input}
        />
      ))}
      <LabelledCheckbox
        textB={getLabel('LOGOUT_ALL')}
        size={20}
        containerStyle={styles.box}
        onChange={(isTicked) => {
          entered.logoutAll = isTicked;
        }}
      />
      <Text style={styles.note}>{getLabel('LOGOUT_ELSEWHERE_DELETES')}</Text>
      <Text accessibilityRole="alert" style={styles.message}>
        {message}
      </Text>
    </>
  );
}

export function openChangePassword(): void {
  // Made afresh for each opening, so nothing typed earlier comes back.
  const entered = { present: '', wanted: '', repeated: '', logoutAll: false };
  let message = '';
  // Gives the text of what went wrong, or an empty string when the password was changed.
  const save = async () => {
    const fault = findFault(entered);
    if (fault) return getLabel(fault);
    const { present: pwd, wanted: nwpd, logoutAll } = entered;
    const answer = await Users.instance.changePassword({ pwd, nwpd, logoutAll });
    return answer.ok ? '' : answer.text;
  };
  showWorkDialog({
    mkey: 'changePwdKey',
    title: getLabel('CHANGE_PWD_TEXT'),
    // A function, so that each call reads the message as it is then; an element made once would
    // keep the empty one.
    body: () => <Form entered={entered} message={message} />,
    dismissable: true,
    yes: getLabel('SAVE_BUTTON'),
    // Resolves to true only when there is no message left to show.
    async work() {
      message = await save();
      if (!message) showToast(getLabel('PWD_CHANGED_MSG'));
      return !message;
    },
  });
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    input: {
      ...Typography.m,
      minHeight: 44,
      marginBottom: 12,
      borderBottomWidth: 1,
      borderBottomColor: theme.InputPlaceholder,
      color: theme.TextPrimary,
    },
    box: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
    note: { ...Typography.s, marginTop: 4, marginLeft: 40, color: theme.TextSecondary },
    message: { ...Typography.m, marginTop: 10, textAlign: 'center', color: theme.Error },
  });
