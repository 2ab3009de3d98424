/*
 * Shows a link to the tracker's store page with a rating below, and opens that page when pressed.
 * Mounting calls getDevBuyPath on the Services instance, and a press reads devBuyUrls from the
 * same instance, so Services must have been started before this is shown.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { openAddress } from '../../../platform';
import { getLabel } from '../../../store/labels';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { AmazonIcon } from '../../../ui/pictures';
import { Typography, useTheme } from '../../../ui/theme';
import { Services } from '../Services';

interface BuyTarvoFooterProps {
  /** The page that shows it. */
  from: 'LandingPage' | 'EditMobNumber';
  /** It lies on the landing picture. */
  landing?: boolean;
}

/** Leads to the tracker in an online store, with what its buyers say. */
export function BuyTarvoFooter({ from, landing = false }: BuyTarvoFooterProps) {
  const { theme } = useTheme();
  useEffect(() => Services.instance.getDevBuyPath(), []);
  const open = () => {
    // The page's name is part of the event's key, as in buy_tarvo_LandingPage, so a new value of
    // "from" needs an event to match. The press is logged even when there is no address to open.
    CL.logCustom(CL.analyticsEvents.button_click[`buy_tarvo_${from}`]);
    // Read at the press and not while rendering, so addresses that were set since then count.
    const { devBuyUrls } = Services.instance;
    if (devBuyUrls) openAddress(devBuyUrls.amazon);
  };
  // This colour follows "from", while the grey of the last text follows "landing".
  const color = from === 'EditMobNumber' ? theme.TextPrimary : theme.ConstantWhite;
  return (
    <Touchable accessibilityRole="link" activeOpacity={1} onPress={open} style={styles.block}>
      <View style={styles.row}>
        <Text style={[Typography.medium, { color: theme.Primary }]}>
          {getLabel('BUY_TARVO_DEV')}
        </Text>
        <AmazonIcon color={color} />
      </View>
      <View style={styles.row}>
        <Text style={{ color }}>4.4</Text>
        <Icon name="filledstar" size={14} color={theme.ConstantTarvoYellow} />
        <Text
          style={[Typography.s, { color: landing ? theme.ConstantLightGrey : theme.TextSecondary }]}
        >
          {getLabel('HAP_USERS', '55000+')}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 4, padding: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
