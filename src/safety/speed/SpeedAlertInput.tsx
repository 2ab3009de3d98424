/*
 * Shows the form that makes a speed alert or changes one. The whole alert is held in one state
 * object, `input`, filled from the alert handed over by navigation or from defaults. Each field,
 * the menu of durations and the dialog of vehicles write only their own part of it, on top of the
 * latest state. Nothing is checked here: `save` gives the object to `SpeedAlertBL.upsert`, which
 * refuses a faulty one, and the page closes only when that worked.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { CUSTOM_ALERT_TYPES, type GlyphName } from '../../store/constants';
import { getVehiclesList, showDialog } from '../../ui/dialogs';
import { Button, Icon, Text, TextInput, Touchable } from '../../ui/kit';
import { showMenu } from '../../ui/menu';
import { useNavigation, useParams } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { type SpeedAlert, SpeedAlertBL } from '../triggers/customAlert';
import { ticked } from '../triggers/ticked';

/** For how many seconds a vehicle may be too fast before its user is told. */
const DURATIONS = [10, 60, 180, 300];

/**
 * A function, so that label and time are read when the form opens. There is no `idx`, which makes
 * `upsert` insert instead of update. The empty `vehIdArr` is refused on saving until a vehicle is
 * chosen.
 */
const newAlert = (): SpeedAlert => ({
  spdLmt: 60,
  thrshld: 10_000,
  title: getLabel('FIRST_ALERT_TITLE'),
  vehIdArr: [],
  ts: Date.now(),
  typ: CUSTOM_ALERT_TYPES.SPEED_ALERT,
});

/**
 * Takes seconds, while `thrshld` is in ms: 10_000 has to be divided by 1000 first, to show 10.
 */
const seconds = (count: number) => `${count} ${getLabel('SEC_TEXT')}`;

interface FieldProps {
  glyph: GlyphName;
  /**
   * Only shown beside the control and not tied to it, so the text inputs repeat it as their
   * `accessibilityLabel`.
   */
  name: string;
  children: ReactNode;
}

function Field({ glyph, name, children }: FieldProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.field}>
      <Icon name={glyph} size={16} color={theme.TextSecondary} />
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  );
}

/** Says how fast is too fast, for how long, and for which vehicles. */
export function SpeedAlertInput() {
  const { theme, styles } = useTheme(makeStyles);
  const { goBack } = useNavigation();
  const { alert } = useParams<'SpeedAlertInput'>();
  // Read once, when the page is first drawn. Changes go to copies, so the alert in the list behind
  // stays as it was if the user leaves without saving.
  const [input, setInput] = useState(() => alert ?? newAlert());
  const [isSaving, setSaving] = useState(false);
  const duration = useRef<View>(null);
  const { title, spdLmt, thrshld, vehIdArr } = input;
  // Merges into the state of that moment, not of the drawing that made the callback, so a menu
  // opened earlier cannot undo newer input.
  const change = (changes: Partial<SpeedAlert>) => setInput((now) => ({ ...now, ...changes }));

  // The texts are the keys of the menu, so two equal durations would become one entry. Choosing
  // 180 stores 180_000 ms.
  const chooseDuration = () =>
    showMenu({
      actions: Object.fromEntries(
        DURATIONS.map((count) => [seconds(count), () => change({ thrshld: count * 1000 })]),
      ),
      ref: duration,
    });
  // Starts from the latest list because the dialog keeps the `toggle` it was opened with. From
  // [7], ticking 8 and then 9 gives [7, 8, 9]; built on the `vehIdArr` of that drawing, the second
  // tick would give [7, 9].
  const toggle = (vid: number, isTicked: boolean) =>
    setInput((now) => ({ ...now, vehIdArr: ticked(now.vehIdArr, vid, isTicked) }));
  const chooseVehicles = () =>
    showDialog({
      title: getLabel('SEL_VEH_FOR_SPD_ALERT'),
      body: {
        renderable: getVehiclesList({
          value: vehIdArr,
          theme,
          onChange: toggle,
          isOffered: () => true,
        }),
      },
    });
  const save = async () => {
    CL.logCustom(CL.analyticsEvents.button_click.submit_button_speed_alert_input);
    setSaving(true);
    const answer = await SpeedAlertBL.upsert(input);
    // After a success the button stays disabled while the page closes, so a second press cannot
    // send the alert again. After a failure it is enabled, and the input is still there for
    // another try.
    if (didWork(answer)) goBack();
    else setSaving(false);
  };

  // The field with this name stores a number at once: "45" becomes 45, while "abc" and "0" become
  // an empty text, which `upsert` refuses as a limit not entered.
  const limit = `${getLabel('SPEED_LIMIT')} (${getLabel('KMPH')})`;
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <View style={styles.card}>
        <Field glyph="attention" name={getLabel('ALERT_TITLE')}>
          <TextInput
            accessibilityLabel={getLabel('ALERT_TITLE')}
            value={title}
            onChangeText={(text) => change({ title: text })}
            style={[styles.title, styles.input]}
          />
        </Field>
        <Field glyph="meter" name={limit}>
          <TextInput
            accessibilityLabel={limit}
            keyboardType="phone-pad"
            value={String(spdLmt)}
            onChangeText={(text) => change({ spdLmt: Number(text) || '' })}
            style={[styles.value, styles.input]}
          />
        </Field>
        <Field glyph="cstopwatch" name={getLabel('SPEED_DURATION')}>
          <View ref={duration} style={styles.value}>
            <Touchable onPress={chooseDuration} style={styles.choice}>
              <Text style={styles.chosen}>{seconds(thrshld / 1000)}</Text>
              <Icon name="dropdown" size={12} color={theme.Primary} />
            </Touchable>
          </View>
        </Field>
        <Field glyph="vehicle" name={getLabel('ALERT_VEHICLES')}>
          <Touchable onPress={chooseVehicles} style={[styles.value, styles.choice]}>
            <Text style={styles.chosen}>{getLabel('VEHICLE_SELECTED', vehIdArr.length)}</Text>
            <Icon name="redirect" size={12} color={theme.Primary} />
          </Touchable>
        </Field>
      </View>
      <Button title={getLabel('SUBMIT_BUTTON')} disabled={isSaving} onPress={save} />
    </ScrollView>
  );
}

/**
 * `name` takes the width that the icon, the gaps and a control of 45% or 65% leave over.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 24, padding: 16 },
    card: { paddingHorizontal: 16, borderRadius: 12, backgroundColor: theme.CardTertiary },
    field: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60 },
    name: { ...Typography.m, flex: 1, color: theme.TextSecondary },
    value: { width: '45%' },
    title: { width: '65%' },
    input: {
      ...Typography.l,
      height: 44,
      textAlign: 'right',
      borderBottomWidth: 1,
      borderColor: theme.UnfilledInputStroke,
      color: theme.TextPrimary,
    },
    choice: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: 8,
      minHeight: 44,
    },
    chosen: { ...Typography.l, flexShrink: 1, textAlign: 'right', color: theme.Primary },
  });
