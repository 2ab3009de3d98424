/*
 * Shows and edits what belongs to a fence besides its place and size: its kind, vehicles, name and
 * contact. The panel keeps no state; it draws the draft it is given and sends each change back as
 * a function of the draft. Vehicles and contact are chosen in dialogs, which may answer long after
 * the render that opened them. Saving is left to the owner of the draft.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel, Realm } from '../../store';
import { counted } from '../../texts/counted';
import { getVehiclesList, showDialog } from '../../ui/dialogs';
import { Button, Icon, Text, TextInput, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { ticked } from '../triggers/ticked';
import { selectContact } from './ContactModal';
import { FENCE_KINDS } from './kinds';
import { type FenceDraft, isComplete, withKind } from './rules';

/** The one vehicle by its model, or how many there are. */
function vehiclesText(vids: readonly number[]): string {
  // A single vehicle is shown by its model, or by its registration if the model is missing or
  // empty. If it isn't stored here, or if there are none or several, the number is shown.
  const only = vids.length === 1 ? Realm.objectForPrimaryKey('Bikes', vids[0]) : undefined;
  return only?.mo || only?.reg || counted(vids.length, 'selectedVehicle');
}

interface FencePanelProps {
  draft: FenceDraft;
  /** Changes the draft as it is then. */
  onChange: (change: (draft: FenceDraft) => FenceDraft) => void;
  /**
   * While this is true the button is disabled, so a second tap can't send the same fence again.
   */
  isSaving: boolean;
  onSave: () => void;
}

/** All about a fence that the map does not say. */
export function FencePanel({ draft, onChange, isSaving, onSave }: FencePanelProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { title, gfTyp, vids, contact } = draft;
  // The dialog keeps this function while several vehicles are ticked in turn. Working on
  // `now.vids` lets the second tick build on the first; the `vids` of this render would lose it.
  const toggle = (vid: number, isTicked: boolean) =>
    onChange((now) => ({ ...now, vids: ticked(now.vids, vid, isTicked) }));
  const chooseVehicles = () =>
    showDialog({
      title: getLabel('GF_VEH_DESC'),
      body: { renderable: getVehiclesList({ value: vids, theme, onChange: toggle }) },
    });
  // The sheet begins with the contact known so far. Its answer replaces just the contact, so
  // whatever else has changed in the draft meanwhile is kept. If the sheet is skipped, the draft
  // stays as it was.
  const chooseContact = () =>
    selectContact(contact, (chosen) => onChange((now) => ({ ...now, contact: chosen })));
  // The radius is checked against its minimum in the screen's own `save`, with a message, and not
  // when the button is drawn here.
  const canSave = isComplete(draft) && !isSaving;
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        <Text style={styles.question}>{getLabel('SELECT_GEO_FENCE_TYPE')}</Text>
        <Touchable onPress={chooseVehicles} hitSlop={8} style={styles.vehicles}>
          <Text numberOfLines={1} style={styles.link}>
            {vehiclesText(vids)}
          </Text>
        </Touchable>
      </View>
      <View accessibilityRole="radiogroup" style={styles.kinds}>
        {FENCE_KINDS.map((kind) => {
          // Comparing with the draft keeps the group to a single choice; there is no separate
          // state for each kind that could disagree with it.
          const isChosen = kind.gfTyp === gfTyp;
          const color = isChosen ? theme.Primary : theme.TextSecondary;
          return (
            <Touchable
              key={kind.gfTyp}
              accessibilityRole="radio"
              accessibilityLabel={getLabel(kind.label)}
              aria-checked={isChosen}
              onPress={() => onChange((now) => withKind(now, kind.gfTyp))}
              style={styles.kind}
            >
              <View style={[styles.circle, isChosen && { borderColor: theme.Primary }]}>
                <Icon name={kind.glyph} size={24} color={color} />
              </View>
              <Text numberOfLines={1} style={[Typography.s, { color }]}>
                {getLabel(kind.label)}
              </Text>
            </Touchable>
          );
        })}
      </View>
      <View style={styles.row}>
        <TextInput
          accessibilityLabel={getLabel('GEO_NAME_PLACEHOLDER')}
          placeholder={getLabel('GEO_NAME_PLACEHOLDER')}
          placeholderTextColor={theme.TextSecondary}
          value={title}
          onChangeText={(text) => onChange((now) => ({ ...now, title: text }))}
          style={styles.name}
        />
        <Button
          title={getLabel('SAVE_BUTTON')}
          disabled={!canSave}
          onPress={onSave}
          titleStyle={{ color: canSave ? theme.Primary : theme.TextSecondary }}
          style={styles.save}
        />
      </View>
      <Touchable onPress={chooseContact} style={styles.contact}>
        {!contact && <Icon name="adddevice" size={16} color={theme.Primary} />}
        <Text numberOfLines={2} style={styles.contactText}>
          {contact
            ? `${getLabel('SMS_ALERT_CONTACT')}: ${contact.nm}`
            : getLabel('CONTACT_SMS_ALERT')}
        </Text>
        {contact && <Icon name="edit" size={12} color={theme.Primary} />}
      </Touchable>
    </View>
  );
}

/**
 * The circle is round because its radius of 24 is half its side of 48. Its border is there all the
 * time in the colour of the background, and a chosen kind merely recolours it, so nothing shifts
 * on a tap. The link to the vehicles is at least 28 high, and its `hitSlop` of 8 above and below
 * makes that 44 to touch.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    panel: { gap: 12, paddingHorizontal: 16, paddingTop: 16, backgroundColor: theme.CardTertiary },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
    question: { ...Typography.m, ...Typography.bold, flexShrink: 1 },
    vehicles: { maxWidth: '50%', minHeight: 28, justifyContent: 'center' },
    link: { ...Typography.m, ...Typography.medium, color: theme.Primary },
    kinds: { flexDirection: 'row', marginHorizontal: -12 },
    // Each as wide as its name needs: some languages have long ones.
    kind: { flexGrow: 1, flexShrink: 1, minWidth: 52, alignItems: 'center', gap: 4 },
    circle: {
      width: 48,
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 24,
      borderColor: theme.BackgroundQuaternary,
      backgroundColor: theme.BackgroundQuaternary,
    },
    name: {
      ...Typography.l,
      flex: 1,
      minWidth: 0,
      height: 44,
      borderBottomWidth: 1,
      borderColor: theme.UnfilledInputStroke,
      color: theme.TextPrimary,
    },
    save: {
      minWidth: 64,
      paddingHorizontal: 8,
      backgroundColor: theme.Transparent,
      borderColor: theme.Transparent,
    },
    contact: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48 },
    contactText: { ...Typography.m, flexShrink: 1 },
  });
