/*
 * Opens and closes a message over the whole window that says the policy is on its way. It is
 * opened under a fixed key and has no button, so whoever shows it must also call hideFormSuccess,
 * as InsuranceReview does after its timer.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { MC } from '../../../base/services';
import { getLabel } from '../../../store';
import { Text } from '../../../ui/kit';
import { ShieldTick } from '../../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { WORKING_DAYS } from '../rules';

/**
 * Opening and closing must use the same key, or the message would stay.
 */
const KEY = 'insFormSuccess';

function Success() {
  const { styles } = useTheme(makeStyles);
  // Follows the window when it turns: a width of 400 gives a shield 160 high.
  const { width } = useWindowDimensions();
  const wait = getLabel('ACC_POLICY_GENERATE_WAIT', WORKING_DAYS);
  return (
    <View accessibilityLiveRegion="polite" style={styles.page}>
      <ShieldTick height={width * 0.4} />
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('POLICY_OTW')}
      </Text>
      <Text style={styles.text}>{`${getLabel('ENJOY_PEACE_OF_MIND')} ${wait}`}</Text>
    </View>
  );
}

/** Fills the window with the good news, until it is taken away. */
export const showFormSuccess = (): void =>
  MC.open({
    key: KEY,
    style: { padding: 0 },
    content: <Success />,
    // Keeps the back button from closing the message early, as the timer of the review still has
    // to change the page beneath it.
    onRequestClose: () => ({ backPressNoDismiss: true }),
  });

export const hideFormSuccess = (): void => MC.close(KEY);

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 16,
      padding: 32,
      backgroundColor: theme.Background,
    },
    title: {
      ...Typography.bold,
      fontFamily: 'Exo2',
      fontSize: 24,
      lineHeight: 30,
      textAlign: 'center',
    },
    text: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
  });
