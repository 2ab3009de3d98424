/*
 * Explains what deleting the account means, takes an optional reason and asks for confirmation
 * before anything is sent. The page's button only opens the dialog; the dialog's work calls
 * deleteAccount, which marks the session as leaving, asks the server and shows its words. The
 * reason travels from the input to the request through a ref.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { didWork, wordsOf } from '../../net';
import { getLabel } from '../../store';
import { showWorkDialog } from '../../ui/dialogs';
import { Button, DynamicLabel, SimpleList, Text, TextInput } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Sessions, Users } from '../../users';

/** The account goes on the server; this phone only shows what the server answers. */
async function deleteAccount(reason: string): Promise<boolean> {
  CL.logCustom(CL.analyticsEvents.button_click.delete_account);
  // Set before the request, so that it already holds while the answer is on its way.
  Sessions.instance.isLeaving = true;
  const answer = await Users.instance.deleteAccount(reason);
  // Only a refusal takes the mark back. After any other failure it stays, because such a failure
  // doesn't tell that the account still exists.
  if (!answer.ok && answer.isRefused) Sessions.instance.isLeaving = false;
  // This comes after the mark is settled, so an early return can't leave it set after a refusal.
  // The false goes back to the dialog as the outcome of its work.
  if (!didWork(answer)) return false;
  // An answer of "Gone for good." or { msg: "Gone for good." } is shown in those words; one
  // without words, such as { idx: 1 }, falls back to the label.
  showToast(wordsOf(answer.data) ?? getLabel('ACC_DELETED'));
  return true;
}

export function DeleteAccount() {
  const { theme, styles } = useTheme(makeStyles);
  // A ref and not state, as nothing on the page depends on the text and typing needn't render it
  // again. It stays an empty string if the user gives no reason.
  const reason = useRef('');
  const confirm = () => {
    // Logged when the dialog is asked for; deleteAccount logs another event once the user has
    // confirmed, so the two tell apart those who turned back.
    CL.logCustom(CL.analyticsEvents.button_click.click_del_button);
    showWorkDialog({
      mkey: 'DEL_ACC_CNF',
      text: getLabel('DELETE_CONFIRMATION'),
      dismissable: true,
      yes: getLabel('DELETE_HEADER'),
      yesStyle: { color: theme.Error },
      // The ref is read when the work starts, not when the dialog opens.
      work: () => deleteAccount(reason.current),
    });
  };
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <DynamicLabel
        name="DEL_ACC_GREETING"
        dynamicArr={[Users.instance.userInRealm?.fn ?? '']}
        dynamicContentProps={{ style: styles.name }}
        style={styles.greeting}
      />
      <Text style={styles.sorrow}>{getLabel('DEL_ACC_SORROW')}</Text>
      <Text style={styles.note}>{`${getLabel('NOTE_LABEL')}:`}</Text>
      <SimpleList
        config={{
          type: 'ul',
          items: [{ text: getLabel('DEL_ACC_DESC2') }, { text: getLabel('DEL_ACC_DESC1') }],
        }}
      />
      <Text style={styles.question}>{getLabel('REASON_TO_DEL_DESC')}</Text>
      <TextInput
        accessibilityLabel={getLabel('REASON_TO_DEL_DESC')}
        placeholder={getLabel('OPT_EXPLAINATION')}
        placeholderTextColor={theme.InputPlaceholder}
        multiline
        numberOfLines={6}
        textAlignVertical="top"
        onChangeText={(text) => {
          reason.current = text;
        }}
        style={styles.reason}
      />
      <Button
        title={getLabel('DELETE_ACC')}
        titleStyle={{ color: theme.ErrorSecondary }}
        rippleColor={theme.RippleBackground}
        onPress={confirm}
        style={styles.button}
      />
      <DynamicLabel
        name="DEL_ACC_WARN_DESC"
        dynamicArr={[getLabel('DEL_ACC_TERMINATED')]}
        dynamicContentProps={{ style: { color: theme.Error } }}
        style={styles.warning}
      />
    </ScrollView>
  );
}

/**
 * The reason's minHeight holds the six lines asked for by numberOfLines, plus the padding of 12
 * above and below: with a line height of 20 it would be 6 * 20 + 24 = 144. Change the three
 * together.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { paddingHorizontal: 16, paddingVertical: 32 },
    greeting: { ...Typography.l, color: theme.TextSecondary },
    name: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    sorrow: { ...Typography.l, marginTop: 8, color: theme.TextSecondary },
    note: { ...Typography.l, marginTop: 24, marginBottom: 8, color: theme.Error },
    question: { ...Typography.m, marginTop: 40, marginBottom: 8, color: theme.TextSecondary },
    reason: {
      ...Typography.m,
      minHeight: 6 * Typography.m.lineHeight + 24,
      padding: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: theme.UnfilledInputStroke,
      color: theme.TextPrimary,
    },
    button: {
      marginTop: 24,
      marginBottom: 16,
      backgroundColor: theme.DelButtonBg,
      borderColor: theme.Error,
    },
    warning: { ...Typography.m, lineHeight: 20, color: theme.TextPrimary },
  });
