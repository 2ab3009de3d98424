import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { analyticsEvents } from '../../../log';
import { getLabel } from '../../../store/labels';
import { Button, Icon, Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Users } from '../../account';
import { EmailVerifReminder } from '../email/EmailVerifReminder';

/** Greets a user who has no vehicle yet. */
export function WelcomeScreen() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  useEffect(() => Users.instance?.remindEmailVerification(EmailVerifReminder), []);
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <Icon name="hooray" size={80} color={theme.TextSecondary} />
      </View>
      <View style={styles.greeting}>
        <Text accessibilityRole="header" style={styles.hurray}>
          {getLabel('HURRAY')}
        </Text>
        <Text style={styles.text}>{getLabel('WELCOME_TEXT')}</Text>
      </View>
      <Text style={styles.text}>{getLabel('LET_US_HELP')}</Text>
      <Button
        title={getLabel('ADD_FIRST_VEH').toUpperCase()}
        customId={analyticsEvents.button_click.add_first_veh_hurray}
        onPress={() => navigate('AddVehicle', { from: 'WelcomeScreen', addingFirstVeh: true })}
      />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, gap: 16, padding: 16, paddingTop: 0, paddingBottom: 32 },
    head: {
      height: '35%',
      marginHorizontal: -16,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.PopupForeground,
    },
    greeting: { flex: 1, gap: 8, paddingTop: 16 },
    hurray: { ...Typography.xl, ...Typography.bold, fontSize: 24, lineHeight: 32 },
    text: { ...Typography.l, lineHeight: 24, color: theme.TextSecondary },
  });
