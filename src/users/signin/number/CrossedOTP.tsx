/*
 * Shows a page that makes no request of its own: it explains the situation, names a helpline
 * number and an e-mail address, and leads back. `EditMobNum` opens it when `nextStep` answers
 * 'noMoreCodes'.
 */
import { StyleSheet } from 'react-native';
import { getLabel } from '../../../store/labels';
import { DynamicLabel, Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { reachUsDetails } from '../../account';
import { AuthPage } from '../components/AuthPage';
import { TextLink } from '../components/TextLink';

/** Tells somebody that no more codes go out, and who can help. */
export function CrossedOTP() {
  const { styles } = useTheme(makeStyles);
  // Both the page's back action and the link for editing the number use this, so the link returns
  // to the number page already in the stack and does not open a second one.
  const { goBack } = useNavigation();
  // The label takes these by position: the number first, then the address.
  const { helplineNumber, emailId } = reachUsDetails();
  return (
    <AuthPage onBack={goBack}>
      <Text accessibilityRole="header" style={styles.text}>
        {getLabel('TRY_SIGNUP_ANOTHER')}
      </Text>
      <DynamicLabel
        name="CONTACT_US_ON"
        dynamicArr={[helplineNumber, emailId]}
        dynamicContentProps={{ style: styles.contact }}
        style={styles.help}
      />
      <TextLink text={getLabel('EDIT_MOBILE_NUM')} onPress={goBack} />
    </AuthPage>
  );
}

/**
 * `contact` has the primary colour, which sets the number and the address apart from the secondary
 * text around them.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    text: { ...Typography.l, lineHeight: 24, textAlign: 'center', color: theme.TextSecondary },
    help: {
      ...Typography.m,
      lineHeight: 22,
      marginVertical: 24,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    contact: { color: theme.TextPrimary },
  });
