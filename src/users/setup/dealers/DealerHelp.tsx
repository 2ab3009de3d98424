/*
 * Lists a phone number and an e-mail address as rows to tap, each of which passes a tel: or
 * mailto: address to openAddress.
 */
import { StyleSheet, View } from 'react-native';
import { openAddress } from '../../../platform';
import { getLabel } from '../../../store/labels';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Users } from '../../account';

/** Where dealers and their customers get help. */
export function DealerHelp() {
  const { theme, styles } = useTheme(makeStyles);
  // Read afresh on each render and not watched for changes. The details have to be there by then,
  // as taking null or undefined apart would throw.
  const { dealerNumber, emailId } = Users.instance.reachUsDetails;
  // The icon name also serves as the React key, so a further way needs an icon of its own.
  const ways = [
    { icon: 'dialer', text: dealerNumber, address: `tel:${dealerNumber}` },
    { icon: 'mail-1', text: emailId, address: `mailto:${emailId}` },
  ];
  return (
    <View>
      <Text style={styles.heading}>{getLabel('REACH_OUT')}</Text>
      {ways.map(({ icon, text, address }) => (
        <Touchable
          key={icon}
          accessibilityRole="link"
          onPress={() => openAddress(address)}
          style={styles.way}
        >
          <Icon name={icon} size={20} color={theme.TextSecondary} />
          <Text style={styles.text}>{text}</Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The minimum height keeps each row easy to hit, however short its text.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    heading: { ...Typography.l, marginBottom: 8 },
    way: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
    text: { ...Typography.m, color: theme.TextSecondary },
  });
