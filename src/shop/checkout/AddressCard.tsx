/*
 * Shows one saved address as a radio choice, with its removal below. Removing takes two steps
 * within the card: the first button swaps itself for a question, and only a yes sends the request.
 * The card never takes itself away; it reports success to its parent, which owns the list and the
 * selection.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { Icon, Text, TextButton, Touchable } from '../../ui/kit';
import { card, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { type DeliveryAddress, Users } from '../../users';
import { addressText } from './rules';

interface AddressCardProps {
  address: DeliveryAddress;
  isSelected: boolean;
  onPress: () => void;
  /**
   * Called after the server has confirmed the removal, not when the user says yes.
   */
  onRemoved: () => void;
}

/** A saved address, which can be chosen and removed. */
export function AddressCard({ address, isSelected, onPress, onRemoved }: AddressCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Chooses between the removal button and the question in its place.
  const [isAsking, setAsking] = useState(false);
  const [isRemoving, setRemoving] = useState(false);
  // Stops a second yes that comes before the disabled buttons are drawn; isRemoving alone would
  // let it through.
  const isBusy = useRef(false);
  const events = CL.analyticsEvents.button_click;
  // Both flags are released before the parent is told, since the card may be gone after that. When
  // the server refuses, isAsking stays true: the question remains, and the user can try again or
  // say no.
  const remove = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    setRemoving(true);
    CL.logCustom(events.popUpYesBtn_AddressCard);
    const isRemoved = didWork(await Users.instance.deleteAddress(address.idx));
    isBusy.current = false;
    setRemoving(false);
    if (isRemoved) onRemoved();
  };
  return (
    <View style={[styles.card, isSelected && { borderColor: theme.Primary }]}>
      <Touchable
        accessibilityRole="radio"
        aria-checked={isSelected}
        activeOpacity={0.8}
        onPress={() => {
          // Logged on every press, also when the address is selected already.
          CL.logCustom(events.addressCardSelected_AddressCard);
          onPress();
        }}
        style={styles.address}
      >
        <Icon
          name={isSelected ? 'radio-on' : 'radio-off'}
          size={20}
          color={isSelected ? theme.Primary : theme.TextSecondary}
        />
        <View style={styles.texts}>
          <Text style={styles.name}>{`${address.name} - ${address.mobile}`}</Text>
          <Text style={styles.text}>{addressText(address)}</Text>
        </View>
      </Touchable>
      {isAsking ? (
        <View accessibilityLiveRegion="polite" style={styles.question}>
          <Text style={styles.asked}>{getLabel('Remove_Address_Label')}</Text>
          <TextButton
            title={getLabel('NO_MSG')}
            disabled={isRemoving}
            onPress={() => {
              CL.logCustom(events.popUpCancelBtn_AddressCard);
              setAsking(false);
            }}
          />
          <TextButton
            title={getLabel('YES_MSG')}
            titleColor={theme.Error}
            disabled={isRemoving}
            onPress={remove}
          />
        </View>
      ) : (
        <TextButton
          title={getLabel('Remove_Add').toUpperCase()}
          titleColor={theme.Primary}
          titleStyle={styles.removal}
          onPress={() => {
            CL.logCustom(events.removeAddBtn_AddressCard);
            setAsking(true);
          }}
        />
      )}
    </View>
  );
}

/**
 * The removal title is indented by 32, the icon's 20 plus the gap of 12, which is where the texts
 * of the address begin.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      ...card(theme),
      gap: 4,
      paddingBottom: 8,
      borderWidth: 1,
      borderColor: theme.CardTertiary,
    },
    address: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
    texts: { flex: 1, gap: 4 },
    name: { ...Typography.m, ...Typography.bold },
    text: { ...Typography.m, textTransform: 'capitalize', color: theme.TextSecondary },
    question: { flexDirection: 'row', alignItems: 'center', gap: 16 },
    asked: { ...Typography.m, flex: 1 },
    removal: { ...Typography.s, ...Typography.bold, textAlign: 'left', paddingLeft: 32 },
  });
