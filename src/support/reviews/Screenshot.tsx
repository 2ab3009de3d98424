/*
 * Shows the picture that is about to be claimed with, and lets the user replace it. It draws the
 * preview, while the file beside it in the popup's state is what claim uploads.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { TextButton } from '../../ui/kit';
import { chooseScreenshot } from './actions';
import { RewardText } from './Reward';
import type { Popup } from './stages';

const HEIGHT = 120;

/** The chosen picture of the review, which can still be another one. */
export function Screenshot({ popup }: { popup: Popup }) {
  // The new choice moves to DEV_REVIEW_CLAIM, where the popup already is, so only the picture
  // changes. If none is chosen, the old one stays.
  const change = () => {
    CL.logCustom(CL.analyticsEvents.button_click.feedback_dev_reupload_screenshot);
    chooseScreenshot(popup);
  };
  return (
    <View style={styles.whole}>
      <RewardText popup={popup} name="REWARD_IS_NEAR" />
      <Image
        source={{ uri: popup.screenshot?.preview }}
        resizeMode="contain"
        style={styles.picture}
      />
      <TextButton title={getLabel('CHANGE_IMAGE')} onPress={change} />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { alignItems: 'center', gap: 8 },
  picture: { height: HEIGHT, width: (HEIGHT * 12) / 11 },
});
