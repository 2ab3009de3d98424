/*
 * Draws the body of the reminder dialog for a given step and keeps no state of its own. The step
 * selects the picture, the texts and whether there is an input, an address with an edit icon, or
 * neither. Typing and the edit icon are reported through callbacks, and whoever owns the dialog
 * decides what to draw next.
 */
import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { EML_VERIF_STEPS } from '../../../store/constants';
import { getLabel } from '../../../store/labels';
import { Icon, Text, TextInput } from '../../../ui/kit';
import { type ThemeName, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { EmailStep } from '../../account';
import { EmailSentIcon, EmailVerifiedIcon, EmailVerifyIcon } from './pictures';

const { ADD_EMAIL, VERIFY_EMAIL, EMAIL_SENT, VERIFICATION_DONE, EDIT_EMAIL } = EML_VERIF_STEPS;

type StepPicture = ComponentType<{ theme: ThemeName; style?: StyleProp<ViewStyle> }>;
/**
 * The Record type demands an entry for each step, so a new step without one fails to compile.
 * Undefined says outright that a step has no picture.
 */
const PICTURES: Readonly<Record<EmailStep, StepPicture | undefined>> = {
  [ADD_EMAIL]: EmailVerifyIcon,
  [VERIFY_EMAIL]: EmailVerifyIcon,
  [EMAIL_SENT]: EmailSentIcon,
  [VERIFICATION_DONE]: EmailVerifiedIcon,
  [EDIT_EMAIL]: undefined,
};

/** What each step says, above the address and below it. */
const texts = (): Readonly<Record<EmailStep, readonly [above: string, below?: string]>> => ({
  [ADD_EMAIL]: [getLabel('EMAIL_MISSING')],
  [VERIFY_EMAIL]: [getLabel('VER_EMAIL')],
  [EMAIL_SENT]: [`${getLabel('MAIL_SENT_TEXT')} ✅`, getLabel('CLICK_VER_LINK')],
  [VERIFICATION_DONE]: [`${getLabel('CONGRATS_TEXT')} 🎉`, getLabel('SUCC_EMAIL_VER')],
  [EDIT_EMAIL]: [getLabel('EDIT_EMAIL')],
});

interface ReminderStepProps {
  step: EmailStep;
  /**
   * The stored address, which fills the input in EDIT_EMAIL and is shown as text in VERIFY_EMAIL
   * and EMAIL_SENT.
   */
  address: string;
  /**
   * Empty when there is nothing to complain about.
   */
  error: string;
  /**
   * Gets the whole text after each change, blanks included; trimming is up to the receiver.
   */
  onType: (text: string) => void;
  onEdit: () => void;
}

/** One step of the e-mail reminder, as the body of its dialog. */
export function ReminderStep({ step, address, error, onType, onEdit }: ReminderStepProps) {
  const { theme, themeName, styles } = useTheme(makeStyles);
  const StepPicture = PICTURES[step];
  // The labels are looked up on each render and not once at loading. Steps with a single text
  // leave below undefined, and its line is left out.
  const [above, below] = texts()[step];
  // These two steps share the input but start it differently: ADD_EMAIL empty, EDIT_EMAIL with the
  // present address.
  const isTyping = step === ADD_EMAIL || step === EDIT_EMAIL;
  // React applies defaultValue only when the input is first mounted, so the caller has to key this
  // component by step; otherwise going from ADD_EMAIL to EDIT_EMAIL would keep the old text. The
  // error line is rendered even when empty, so that the live region already exists when a message
  // arrives and screen readers can announce it.
  return (
    <View style={styles.step}>
      {StepPicture && <StepPicture theme={themeName} style={styles.picture} />}
      <Text style={styles.text}>{above}</Text>
      {isTyping && (
        <View>
          <TextInput
            accessibilityLabel={getLabel('EMAIL_PLACEHOLDER')}
            placeholder={getLabel('EMAIL_PLACEHOLDER')}
            placeholderTextColor={theme.InputPlaceholder}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            defaultValue={step === EDIT_EMAIL ? address : ''}
            onChangeText={onType}
            style={styles.input}
          />
          <Text accessibilityLiveRegion="polite" style={styles.error}>
            {error}
          </Text>
        </View>
      )}
      {(step === VERIFY_EMAIL || step === EMAIL_SENT) && (
        <View style={styles.address}>
          <Text style={[styles.text, Typography.bold]}>{address}</Text>
          <Icon
            name="edit"
            size={20}
            color={theme.Primary}
            accessibilityLabel={getLabel('EDIT_EMAIL')}
            onPress={onEdit}
          />
        </View>
      )}
      {below && <Text style={styles.text}>{below}</Text>}
    </View>
  );
}

/**
 * The minimum height of the error line reserves its space, so the dialog does not jump when a
 * one-line message appears.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    step: { gap: 12 },
    picture: { alignSelf: 'center', marginVertical: 25 },
    text: { fontSize: 17, lineHeight: 24, textAlign: 'center' },
    address: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
    input: {
      ...Typography.l,
      minHeight: 44,
      color: theme.TextPrimary,
      borderBottomWidth: 1,
      borderBottomColor: theme.BorderPrimary,
    },
    error: { ...Typography.s, minHeight: 16, marginTop: 4, color: theme.Error },
  });
