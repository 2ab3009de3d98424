/*
 * Asks a question on two lines, the second in bold, and offers a button that hands the given
 * contact to the dialer. The caller chooses the contact, so nothing here depends on the catalogue.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { openDialer } from '../../../platform';
import { getLabel } from '../../../store';
import { Button, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/** For whoever can't decide alone. */
export function CallUs({ contact }: { contact: string }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.block}>
      <View>
        <Text style={styles.question}>{getLabel('NOT_ABLE_TO_DECIDE_WHICH_PRODUCT_IS')}</Text>
        <Text style={[styles.question, styles.end]}>{getLabel('BEST_FOR_YOU?')}</Text>
      </View>
      <Button
        title={getLabel('CALL_US')}
        customId={CL.analyticsEvents.button_click.makeCall_HomeDemo}
        onPress={() => openDialer(contact)}
        titleStyle={{ color: theme.Primary }}
        style={styles.button}
      />
    </View>
  );
}

/**
 * The radius of 22 is half the height of 44, which makes the ends of the button round; change both
 * together. The two lines share one style, and end only overrides weight and colour.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    block: { alignItems: 'center', gap: 16 },
    question: {
      fontSize: 18,
      lineHeight: 24,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    end: { ...Typography.bold, color: theme.TextPrimary },
    button: {
      height: 44,
      paddingHorizontal: 32,
      borderRadius: 22,
      backgroundColor: theme.Transparent,
    },
  });
