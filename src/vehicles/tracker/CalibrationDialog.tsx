/*
 * Asks the user to calibrate the tracker, with two illustrated steps as the body of a question.
 * Only the yes button has a handler here, the `goToSettings` that the caller passes in, so this
 * code needs to know nothing of navigation.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { showQuestion } from '../../ui/dialogs';
import { SimpleList, Text } from '../../ui/kit';
import { AngleCalib, BluetoothBike } from '../../ui/pictures';
import { Typography } from '../../ui/theme';

/**
 * The pictures are list items of their own, given as `renderable` instead of `text`, so that each
 * stands beneath the step it belongs to.
 */
const CalibrationSteps = () => (
  <View style={styles.steps}>
    <Text style={[Typography.m, Typography.bold]}>{getLabel('NOT_CALIBRATED_DESC')}</Text>
    <SimpleList
      config={{
        items: [
          {
            text: getLabel('NOT_CALIBRATED_STEP_ONE'),
            sub: {
              type: 'ul',
              items: [
                { text: getLabel('NOT_CALIBRATED_STEP_ONE_POINT_ONE') },
                { text: getLabel('NOT_CALIBRATED_STEP_ONE_POINT_TWO') },
                { text: getLabel('NOT_CALIBRATED_STEP_ONE_POINT_THREE') },
                { renderable: <BluetoothBike width={142} height={120} style={styles.picture} /> },
              ],
            },
          },
          {
            text: getLabel('NOT_CALIBRATED_STEP_TWO'),
            sub: {
              items: [
                { renderable: <AngleCalib width={200} height={100} style={styles.picture} /> },
              ],
            },
          },
        ],
      }}
    />
  </View>
);

/** Explains how the tracker learns about its vehicle, and leads there. */
export const openCalibrationDialog = (goToSettings: () => void): void =>
  showQuestion({
    mkey: 'clbModal',
    title: getLabel('NOT_CALIBRATED'),
    // A function, so the steps are built when the dialog calls it, whereas the title and button
    // labels are looked up as soon as the dialog is requested.
    body: () => <CalibrationSteps />,
    dismissable: false,
    no: getLabel('LATER_BUTT'),
    yes: getLabel('GO_TO_V_SETT'),
    onYes: goToSettings,
  });

const styles = StyleSheet.create({
  steps: { gap: 12 },
  picture: { marginVertical: 8 },
});
