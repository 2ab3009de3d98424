/*
 * Asks for one ride label in a modal and hands it to the caller. The choice lives in the state of
 * Choice and leaves it only through the save button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL, MC } from '../../base/services';
import { getLabel } from '../../store';
import { Button, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Labels } from './Labels';

/**
 * Opening and closing must use the same key, or the save button would not close this modal.
 */
const KEY = 'rideLabel';

function Choice({ onSave }: { onSave: (label: string) => void }) {
  const { styles } = useTheme(makeStyles);
  const [chosen, setChosen] = useState('');
  // The button is disabled while nothing is chosen. Closing comes before onSave, so a callback
  // that throws cannot prevent it.
  const save = () => {
    CL.logCustom(CL.analyticsEvents.button_click.save_ride_tags);
    MC.close(KEY);
    onSave(chosen);
  };
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('CHOOSE_RIDE_LABEL')}
      </Text>
      <Labels role="radio" chosen={[chosen]} onPress={setChosen} />
      <Button title={getLabel('SAVE_BUTTON')} disabled={!chosen} onPress={save} />
    </View>
  );
}

/** Asks what kind of ride it was; whoever closes it without an answer has chosen nothing. */
export const openRideLabelModal = (onSave: (label: string) => void): void =>
  MC.open({ key: KEY, content: <Choice onSave={onSave} /> });

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { gap: 20, padding: 20, borderRadius: 12, backgroundColor: theme.CardTertiary },
    title: { ...Typography.l, ...Typography.bold, color: theme.TextSecondary },
  });
