import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { Button, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { DeliveryAddress } from '../../users';
import { AddressCard } from './AddressCard';

interface SelectAddressProps {
  addresses: readonly DeliveryAddress[];
  onRemoved: (idx: number) => void;
  onChosen: (address: DeliveryAddress) => void;
  onNew: () => void;
}

/** The saved addresses to choose from. */
export function SelectAddress({ addresses, onRemoved, onChosen, onNew }: SelectAddressProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [chosenId, choose] = useState<number>();
  const events = CL.analyticsEvents.button_click;
  const goOn = () => {
    CL.logCustom(events.continueWithSelAdd_Selectaddress);
    const chosen = addresses.find(({ idx }) => idx === chosenId);
    if (chosen) onChosen(chosen);
    else showToast(getLabel('CHOOSE_ADDRESS'));
  };
  return (
    <View style={styles.page}>
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
        <View accessibilityRole="radiogroup" style={styles.cards}>
          {addresses.map((address) => (
            <AddressCard
              key={address.idx}
              address={address}
              isSelected={address.idx === chosenId}
              onPress={() => choose(address.idx === chosenId ? undefined : address.idx)}
              onRemoved={() => onRemoved(address.idx)}
            />
          ))}
        </View>
      </ScrollView>
      <Button title={getLabel('Continue_Address')} onPress={goOn} style={styles.button} />
      <Text style={styles.or}>{getLabel('OR_TEXT')}</Text>
      <Button
        title={getLabel('Add_Address')}
        customId={events.addNewAddBtn_SelectAddress}
        onPress={onNew}
        titleStyle={{ color: theme.Primary }}
        style={[styles.button, styles.outlined]}
      />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 12 },
    list: { maxHeight: 400 },
    cards: { gap: 12 },
    button: { height: 48 },
    outlined: { backgroundColor: theme.Transparent },
    or: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
  });
