import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL } from '../../base/services';
import { PayButton } from '../../payments';
import { openDialer } from '../../platform';
import { getLabel, type Values } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { trackerIn } from '../../store/trackers';
import * as units from '../../texts/units';
import { Button, DynamicLabel, Spinner, Text, TextButton } from '../../ui/kit';
import { BraskSIM, SimDisable } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Devices } from '../../vehicles';
import { ExtendedWarranty } from './ExtendedWarranty';
import { totalOf } from './prices';
import { useSimActivation } from './useSimActivation';

interface NimboRechargeProps {
  /** The selected one by default. */
  vehicle?: Values<'Bikes'>;
  /** The price that was named when the tracker was connected, in rupees. */
  price?: number;
  /** The SIM card works. */
  continueInstallation?: () => unknown;
}

/** Sells the data plan of the SIM card in a tracker. */
export function NimboRecharge({ price, continueInstallation, ...props }: NimboRechargeProps) {
  const { theme, themeName, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const vehicle = props.vehicle ?? selectedVehicle()?.toJSON();
  const { amount, offer, isActive, isBusy, stage, pay, goOn } = useSimActivation(
    vehicle,
    price,
    continueInstallation,
  );
  const [isCombo, setCombo] = useState(false);
  const press = () => {
    const { simRechargeWithWarranty_continue, simRecharge_continue } =
      CL.analyticsEvents.button_click;
    CL.logCustom(isCombo ? simRechargeWithWarranty_continue : simRecharge_continue);
    pay(isCombo);
  };
  const picture = { width: Math.min(width * 0.7, 280), height: 170 };
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        {trackerIn(vehicle?.idx).hasOwnSim ? (
          <SimDisable hideCross theme={themeName} {...picture} />
        ) : (
          <BraskSIM {...picture} />
        )}
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('ACT_SIM_CARD')}
        </Text>
        <DynamicLabel
          name="ACT_SIM_CARD_DESC"
          dynamicArr={[getLabel('RS_ONLY', units.price(amount))]}
          style={styles.text}
          dynamicContentProps={{ style: styles.price }}
        />
        {offer.toPay ? (
          <ExtendedWarranty
            comboDetails={offer}
            isCheckBoxChecked={isCombo}
            setIsCheckBoxChecked={setCombo}
          />
        ) : null}
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + 8 }]}>
        <Text style={styles.note}>{getLabel('ACT_SIM_CARD_NOTE')}</Text>
        {isActive ? (
          <Button
            title={getLabel('CONTINUE')}
            disabled={isBusy}
            onPress={goOn}
            style={styles.button}
          >
            {isBusy && <Spinner size={16} color={theme.TextSecondary} />}
          </Button>
        ) : (
          <PayButton
            stage={stage}
            title={getLabel('PAY', units.price(totalOf(amount, offer, isCombo)))}
            onPress={press}
            style={styles.button}
          />
        )}
        <TextButton
          title={getLabel('CONTACT_FOR_HELP')}
          onPress={() => openDialer(Devices.instance.nimboSupport)}
        />
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.Background },
    content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
    title: { ...Typography.xl, ...Typography.bold, textAlign: 'center', color: theme.TextPrimary },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextPrimary },
    price: { ...Typography.m, ...Typography.bold, color: theme.Primary },
    foot: { gap: 8, paddingHorizontal: 16 },
    note: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
    button: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 48 },
  });
