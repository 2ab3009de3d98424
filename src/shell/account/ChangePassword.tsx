import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PassVal } from '../../app/lib';
import { MC } from '../../app/services';
import { showToast } from '../../host';
import { getLabel, type LabelKey } from '../../store';
import { LabelledCheckbox, Text, TextButton, TextInput } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Users } from '../../users';

const MODAL = 'changePwdKey';
const close = () => MC.close(MODAL);

const FIELDS = {
  present: 'OLD_PWD_TEXT',
  wanted: 'NEW_PWD_TEXT',
  repeated: 'CNF_NEW_PWD_TEXT',
} as const satisfies Record<string, LabelKey>;

export type Passwords = Record<keyof typeof FIELDS, string>;

/** What keeps these from being sent, if anything. */
export function findFault({ present, wanted, repeated }: Passwords): LabelKey | undefined {
  if (!present || !wanted || !repeated) return 'MANDATORY_FIELD_ERROR';
  if (!PassVal(present) || !PassVal(wanted)) return 'STRONG_PWD_MSG';
  if (wanted !== repeated) return 'PWD_DIFFERENT_MSG';
  if (present === wanted) return 'OLD_NEW_PWD_SAME_ERROR';
  return undefined;
}

function ChangePassword() {
  const { theme, styles } = useTheme(makeStyles);
  const typed = useRef<Passwords>({ present: '', wanted: '', repeated: '' }).current;
  const logoutAll = useRef(false);
  const [message, setMessage] = useState('');

  const save = async () => {
    const fault = findFault(typed);
    if (fault) {
      setMessage(getLabel(fault));
      return;
    }
    const { present: pwd, wanted: nwpd } = typed;
    const answer = await Users.instance.changePassword({
      pwd,
      nwpd,
      logoutAll: logoutAll.current,
    });
    if (!answer.ok) {
      setMessage(answer.text);
      return;
    }
    showToast(getLabel('PWD_CHANGED_MSG'));
    close();
  };

  return (
    <View style={styles.layer}>
      <Pressable aria-hidden focusable={false} style={StyleSheet.absoluteFill} onPress={close} />
      <View style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('CHANGE_PWD_TEXT')}
        </Text>
        {Object.entries(FIELDS).map(([field, label]) => (
          <TextInput
            key={field}
            accessibilityLabel={getLabel(label)}
            placeholder={getLabel(label)}
            placeholderTextColor={theme.InputPlaceholder}
            secureTextEntry
            autoCapitalize="none"
            onChangeText={(text) => {
              typed[field as keyof Passwords] = text;
            }}
            style={styles.input}
          />
        ))}
        <LabelledCheckbox
          textB={getLabel('LOGOUT_ALL')}
          size={20}
          containerStyle={styles.box}
          onChange={(isTicked) => {
            logoutAll.current = isTicked;
          }}
        />
        <Text accessibilityRole="alert" style={styles.message}>
          {message}
        </Text>
        <View style={styles.buttons}>
          <TextButton title={getLabel('CANCEL_BUTTON')} onPress={close} />
          <TextButton
            title={getLabel('SAVE_BUTTON')}
            titleColor={theme.Primary}
            titleStyle={Typography.bold}
            onPress={save}
          />
        </View>
      </View>
    </View>
  );
}

export const openChangePassword = (): void =>
  MC.open({ key: MODAL, content: <ChangePassword />, style: { padding: 0 } });

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    layer: { flex: 1, justifyContent: 'center', padding: 20 },
    card: {
      paddingHorizontal: 24,
      paddingVertical: 16,
      borderRadius: 15,
      backgroundColor: theme.PopupForeground,
    },
    title: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    input: {
      ...Typography.m,
      minHeight: 44,
      marginTop: 20,
      borderBottomWidth: 1,
      borderBottomColor: theme.InputPlaceholder,
      color: theme.TextPrimary,
    },
    box: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 16 },
    message: { ...Typography.m, marginVertical: 10, textAlign: 'center', color: theme.Error },
    buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 24 },
  });
