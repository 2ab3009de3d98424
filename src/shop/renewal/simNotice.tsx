import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { counted } from '../../texts/counted';
import { DynamicLabel, Text } from '../../ui/kit';
import { SimBlocked, SimDisable } from '../../ui/pictures';
import { showBottomSheet } from '../../ui/sheet';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { closeSubscriptionRenewal } from '../web/openers';

/** Both notices about a SIM card share a key: one takes the place of the other. */
export const SIM_NOTICE = 'simDeactivatedPopup';

const PICTURE = { width: 189, height: 115 };

function Warning({ days, isBlocked }: { days: number; isBlocked: boolean }) {
  const { theme, themeName, styles } = useTheme(makeStyles);
  const left = counted(days, 'day');
  const bold = [Typography.l, Typography.bold];
  return (
    <View style={styles.body}>
      {isBlocked ? <SimBlocked {...PICTURE} /> : <SimDisable theme={themeName} {...PICTURE} />}
      <DynamicLabel
        name="SIM_BLOCKED_WARNING"
        // It says what comes next.
        dynamicArr={[getLabel(isBlocked ? 'DEACTIVATED' : 'BLOCKED_LABEL'), left]}
        style={styles.warning}
        dynamicStyleArr={[
          [...bold, { color: theme.Error }],
          [...bold, { color: theme.Primary }],
        ]}
      />
      <Text style={styles.note}>
        {`*${getLabel(isBlocked ? 'SIM_ACTIVATE_DAYS' : 'SIM_BLOCK_CHARGE')}`}
      </Text>
    </View>
  );
}

/** Says what happens to the SIM card of a tracker when its data plan is not renewed, and in how many days. */
export const showSimDeactivatedPopup = (days: number, isBlocked = false): void =>
  showBottomSheet({
    body: { renderable: <Warning days={days} isBlocked={isBlocked} /> },
    butConfig: {
      mkey: SIM_NOTICE,
      horizontal: true,
      buttons: [
        { title: getLabel('NO_THANKS'), outline: true, onPress: closeSubscriptionRenewal },
        { title: getLabel('RENEW_NOW'), positive: true },
      ],
    },
  });

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    body: { alignItems: 'center', gap: 16 },
    warning: { ...Typography.l, ...Typography.bold, textAlign: 'center' },
    note: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
  });
