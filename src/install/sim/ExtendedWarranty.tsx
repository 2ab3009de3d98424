import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { price } from '../../texts/units';
import { Icon, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { Offer } from './prices';

interface ExtendedWarrantyProps {
  comboDetails: Offer;
  isCheckBoxChecked: boolean;
  setIsCheckBoxChecked: (isChecked: boolean) => void;
}

const GLOW = ['#733AD0B2', '#733AD000'] as const;
const MONTHS = 12;

/** Offers a longer warranty together with the SIM card. */
export function ExtendedWarranty({
  comboDetails: { off, month = MONTHS, toPay = 0, mrp },
  isCheckBoxChecked,
  setIsCheckBoxChecked,
}: ExtendedWarrantyProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.card}>
      {off ? (
        <LinearGradient
          colors={GLOW}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.strip}
        >
          <Text style={[Typography.s, Typography.bold]}>
            {getLabel('WELCOME_OFFER', `${off}%`)}
          </Text>
        </LinearGradient>
      ) : null}
      <Touchable
        accessibilityRole="checkbox"
        aria-checked={isCheckBoxChecked}
        activeOpacity={0.8}
        onPress={() => setIsCheckBoxChecked(!isCheckBoxChecked)}
        style={styles.row}
      >
        <Icon name={isCheckBoxChecked ? 'tickbox' : 'untick'} size={18} color={theme.Primary} />
        <View style={styles.texts}>
          <Text style={Typography.m}>
            {getLabel('EXTENDED_WARRANTY', month / MONTHS, price(toPay))}
            {mrp ? ' ' : null}
            {mrp ? <Text style={styles.before}>{price(mrp)}</Text> : null}
          </Text>
          <Text style={styles.note}>{getLabel('FREE_REPLACEMENT')}</Text>
        </View>
      </Touchable>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      alignSelf: 'stretch',
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: theme.CardTertiary,
    },
    strip: { paddingVertical: 6, paddingHorizontal: 16 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
    texts: { flex: 1, gap: 4 },
    before: { textDecorationLine: 'line-through', color: theme.TextSecondary },
    note: { ...Typography.s, color: theme.TextSecondary },
  });
