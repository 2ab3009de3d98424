import { StyleSheet, View } from 'react-native';
import { didWork } from '../../../net';
import { getLabel } from '../../../store';
import { currentUser } from '../../../store/selected';
import { showWorkDialog } from '../../../ui/dialogs';
import { PrimaryTextInput, StarRating, Text } from '../../../ui/kit';
import { Typography } from '../../../ui/theme';
import { addRatings } from '../api';

interface AddRatingsProps {
  onRate: (rating: number) => void;
  onComment: (comment: string) => void;
}

const AddRatings = ({ onRate, onComment }: AddRatingsProps) => (
  <View style={styles.form}>
    <Text style={styles.text}>{getLabel('EMER_ALERT_HOPE_OKAY')}</Text>
    <Text style={styles.caption}>{getLabel('ADD_RATE')}</Text>
    <StarRating onPress={onRate} />
    <PrimaryTextInput
      noLabel
      placeholder={getLabel('LEAVE_COM')}
      maxLength={256}
      onChangeText={onComment}
    />
  </View>
);

/** Asks how the help was. Who chooses no star says nothing. */
export function askForRating(): void {
  let rating = 0;
  let comment = '';
  showWorkDialog({
    mkey: 'ratingsModalKey',
    title: getLabel('EMER_ALERT_CANCEL_REQ'),
    no: getLabel('CLOSE_VIEW'),
    yes: getLabel('SEND_RATING'),
    body: () => (
      <AddRatings
        onRate={(stars) => {
          rating = stars;
        }}
        onComment={(text) => {
          comment = text;
        }}
      />
    ),
    async work() {
      if (!rating) return true;
      const uid = currentUser()?.idx;
      return didWork(await addRatings({ rating, ...(comment && { comment }), uid }));
    },
  });
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  text: Typography.m,
  caption: { ...Typography.m, ...Typography.bold },
});
