import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { showDialog } from '../../../ui/dialogs';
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
  showDialog({
    title: getLabel('NOTE_LABEL'),
    dismissable: false,
    body: { renderable: <Doubt /> },
    butConfig: {
      mkey: 'incorrectOdoKey',
      buttons: [
        { title: getLabel('SAVE_ANYWAY'), onPress: () => save(true) },
        {
          title: getLabel('SAVE_WITHOUT_FULL_TANK'),
          positive: true,
          onPress: () => save(false),
        },
      ],
    },
  });

const styles = StyleSheet.create({
  body: { gap: 12 },
  text: { ...Typography.m, lineHeight: 20 },
});
