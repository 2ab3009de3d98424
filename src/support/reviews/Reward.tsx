/*
 * Shows the sentences about the reward and, while the screenshot is still missing, a way to write
 * the review after all. Both bodies draw their sentence with RewardText, which takes the reward's
 * name from the popup's details.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { DynamicLabel, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { visitShop } from './actions';
import type { Popup } from './stages';

/** Names the reward within a sentence. */
export function RewardText({
  popup,
  name,
}: {
  popup: Popup;
  name: 'REWARD_IS_NEAR' | 'REWARD_COMES';
}) {
  // Without details the sentence is still drawn, with an empty name for the reward.
  const { styles } = useTheme(makeStyles);
  return (
    <DynamicLabel
      name={name}
      dynamicArr={[popup.details?.reward.nm ?? '']}
      dynamicContentProps={{ style: styles.reward }}
      style={styles.text}
    />
  );
}

export const RewardComes = ({ popup }: { popup: Popup }) => (
  <RewardText popup={popup} name="REWARD_COMES" />
);

/** A screenshot of the review is all that is missing; whoever has written none still can. */
export function RewardIsNear({ popup }: { popup: Popup }) {
  const { styles } = useTheme(makeStyles);
  // The order lets the shop open before the popup goes. visitShop also notes the visit, so the
  // next automatic question about the tracker begins with the upload; no new reminder is set here.
  // Without details the popup just closes.
  const write = () => {
    visitShop(popup);
    popup.close();
  };
  return (
    <View style={styles.near}>
      <RewardText popup={popup} name="REWARD_IS_NEAR" />
      <Text style={styles.text}>
        {`${getLabel('NOT_REVIEWED_YET')} `}
        <Text accessibilityRole="button" onPress={write} style={styles.write}>
          {getLabel('DROP_REVIEW_NOW')}
        </Text>
      </Text>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    near: { gap: 12 },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextPrimary },
    reward: { ...Typography.m, ...Typography.bold, color: theme.Primary },
    write: { ...Typography.m, ...Typography.bold },
  });
