/*
 * Draws the text fields, the choice of type and the default mark of an address over a draft that
 * is shared with the map. It keeps no state of its own: an edit is merged into the draft, and the
 * subscription to the draft renders the form again. The map's side writes to the same draft, so
 * the name and the pin code can change while the user is typing. Nothing is checked or handed back
 * here; whoever opened the form reads the draft.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Observable } from '../../base/observable';
import { getLabel } from '../../store';
import { Icon, LabelledCheckbox, Text, TextInput, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { Draft } from './rules';

/**
 * The key goes into the draft's `type`, the value names its label. A draft that came with another
 * type, say 'other', shows neither as chosen and keeps its type until one of them is pressed.
 */
const TYPES = { home: 'ADDRESS_HOME', work: 'ADDRESS_WORK' } as const;

interface AddressFormProps {
  /** Also changes while the form is open: what the place is called is still being found out. */
  draft: Observable<Draft>;
}

/** What a map doesn't know of an address. */
export function AddressForm({ draft }: AddressFormProps) {
  const { theme, styles } = useTheme(makeStyles);
  const now = useSyncExternalStore(draft.subscribe, draft.get);
  // Merges into what the draft holds at this moment, not into `now`, which is as old as the last
  // render: a pin code found since then would be overwritten by the next key press.
  const change = (changes: Partial<Draft>) => draft.set({ ...draft.get(), ...changes });
  const field = (name: 'line' | 'pin' | 'directions', label: string) => ({
    value: now[name],
    // The text is stored as typed, the pin code too; for a new address `faultOf` judges it on
    // confirming.
    onChangeText: (text: string) => change({ [name]: text }),
    accessibilityLabel: label,
    placeholder: label,
    placeholderTextColor: theme.TextSecondary,
    style: styles.field,
  });
  return (
    <View style={styles.form}>
      <View style={styles.place}>
        <Icon name="location" size={20} color={theme.Primary} />
        <Text accessibilityRole="header" numberOfLines={2} style={styles.name}>
          {now.name || getLabel('MOVE_MAP_TO_PLACE')}
        </Text>
      </View>
      <TextInput {...field('line', getLabel('HSE_FLT_BLK'))} />
      <TextInput
        {...field('pin', getLabel('PINCODE_LABEL'))}
        keyboardType="number-pad"
        maxLength={6}
      />
      <TextInput
        {...field('directions', getLabel('DRCTN_TO_RCH'))}
        multiline
        numberOfLines={2}
        style={[styles.field, styles.tall]}
      />
      <View
        accessibilityRole="radiogroup"
        aria-label={getLabel('ADDRESS_TYPE')}
        style={styles.types}
      >
        {Object.entries(TYPES).map(([type, label]) => {
          const isChosen = now.type === type;
          return (
            <Touchable
              key={type}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => change({ type })}
              style={[styles.type, isChosen && styles.chosen]}
            >
              <Text style={{ color: isChosen ? theme.TextInverted : theme.TextPrimary }}>
                {getLabel(label)}
              </Text>
            </Touchable>
          );
        })}
      </View>
      <LabelledCheckbox
        considerCheckedProp
        checked={now.isDefault}
        onChange={() => change({ isDefault: !now.isDefault })}
        textB={getLabel('MK_DEF_ADRS')}
      />
    </View>
  );
}

/**
 * `tall` follows `field` in the style list of the directions, so its minHeight of 62 wins over 46.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    form: { gap: 12, paddingHorizontal: 2 },
    place: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 4 },
    name: { ...Typography.m, ...Typography.bold, flex: 1 },
    field: {
      ...Typography.m,
      minHeight: 46,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: theme.UnfilledInputStroke,
      color: theme.TextPrimary,
    },
    tall: { minHeight: 62, paddingVertical: 10, textAlignVertical: 'top' },
    types: { flexDirection: 'row', gap: 12 },
    type: {
      minWidth: 88,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 16,
      borderWidth: 1,
      borderRadius: 22,
      borderColor: theme.Primary,
    },
    chosen: { backgroundColor: theme.Primary },
  });
