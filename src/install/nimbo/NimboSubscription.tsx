import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel, type LabelKey } from '../../store';
import { dataPlanOf, selectedVehicle } from '../../store/selected';
import { stampToDate } from '../../texts/dateTime';
import { Text, Touchable } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { useGoOn } from '../../users';
import { Devices } from '../../vehicles';
import { StepScreen } from '../steps/StepScreen';
import { useLead } from '../steps/useStep';

const SIM_CHOICE = { PRE_INST: 1, OWN: 2 } as const;

const CARDS = [
  { choice: SIM_CHOICE.PRE_INST, texts: ['PRE_INS_HEADER', 'PRE_INST_TEXT'] },
  { choice: SIM_CHOICE.OWN, texts: ['OWN_SIM_HEADER', 'OWN_SIM_TEXT1', 'OWN_SIM_TEXT2'] },
] as const satisfies readonly { choice: number; texts: readonly LabelKey[] }[];

/** After this stage nothing of the installation is left. */
const LAST_STAGE = 3;

/** How long the application can be used with a tracker, and whose SIM card is in it. */
export function NimboSubscription() {
  const { styles } = useTheme(makeStyles);
  const { goBack } = useNavigation();
  const lead = useLead('NimboSubscription');
  const goOn = useGoOn('NimboSubscription');
  const [chosen, setChosen] = useState<number>(SIM_CHOICE.PRE_INST);
  const [plan] = useState(() => dataPlanOf(selectedVehicle()?.did)?.toJSON());
  const isOwn = chosen === SIM_CHOICE.OWN;
  const press = async () => {
    const vid = selectedVehicle()?.idx;
    if (!vid) return;
    if (!isOwn) lead('SimActivation');
    else if (await Devices.instance.updateInstallationStage(vid, LAST_STAGE)) goOn();
  };
  const date = (caption: 'START_DATE' | 'EXPIRY_DATE', time?: number | null) => (
    <View style={styles.date}>
      <Text style={styles.note}>{getLabel(caption)}</Text>
      <Text style={Typography.m}>{time ? stampToDate(time, false, false, true) : '–'}</Text>
    </View>
  );
  return (
    <StepScreen
      title={getLabel('APP_SIM_SUBS')}
      button={{ title: getLabel(isOwn ? 'LETS_START' : 'CONT_TO_PAY'), onPress: press }}
      help=""
      onBack={goBack}
    >
      <Text style={styles.heading}>{getLabel('APP_SUBS')}</Text>
      <View style={styles.dates}>
        {date('START_DATE', plan?.sst)}
        {date('EXPIRY_DATE', plan?.sed)}
      </View>
      <Text style={styles.heading}>{getLabel('SIM_ACT')}</Text>
      <View accessibilityRole="radiogroup" style={styles.cards}>
        {CARDS.map(({ choice, texts: [title, ...texts] }) => (
          <Touchable
            key={choice}
            accessibilityRole="radio"
            aria-checked={choice === chosen}
            onPress={() => setChosen(choice)}
            style={[styles.card, choice === chosen && styles.chosen]}
          >
            <Text style={[Typography.m, Typography.bold]}>{getLabel(title)}</Text>
            {texts.map((text) => (
              <Text key={text} style={styles.note}>
                {getLabel(text)}
              </Text>
            ))}
          </Touchable>
        ))}
      </View>
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    heading: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    dates: { flexDirection: 'row', gap: 16 },
    date: { flex: 1, gap: 4 },
    note: { ...Typography.s, color: theme.TextSecondary },
    cards: { gap: 12 },
    card: {
      gap: 4,
      padding: 16,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: theme.TextSecondary,
    },
    chosen: { borderColor: theme.Primary },
  });
