import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { showQuestion } from '../../../ui/dialogs';
import { SimpleList, Text } from '../../../ui/kit';
import { Typography } from '../../../ui/theme';

const Doubt = () => (
  <View style={styles.body}>
    <Text style={[styles.text, Typography.bold]}>{getLabel('FULL_TANK_DESC1')}</Text>
    <Text style={styles.text}>{getLabel('FULL_TANK_DESC2')}</Text>
    <SimpleList
      config={{
        type: 'ul',
        items: [{ text: getLabel('PREV_INCRCT_FUEL') }, { text: getLabel('HAVENT_USED_FUEL') }],
      }}
    />
    <Text style={styles.text}>{getLabel('FULL_TANK_DESC3')}</Text>
  </View>
);

/** Asks about a full tank that does not fit the way since the last one; `save` hears whether it was. */
export const askAboutFullTank = (save: (isFull: boolean) => void): void =>
  showQuestion({
    mkey: 'incorrectOdoKey',
    title: getLabel('NOTE_LABEL'),
    dismissable: false,
    body: () => <Doubt />,
    no: getLabel('SAVE_ANYWAY'),
    onNo: () => save(true),
    yes: getLabel('SAVE_WITHOUT_FULL_TANK'),
    onYes: () => save(false),
  });

const styles = StyleSheet.create({
  body: { gap: 12 },
  text: { ...Typography.m, lineHeight: 20 },
});
