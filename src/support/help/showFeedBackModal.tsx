/*
 * Opens a dialog that collects a star rating and an optional comment for an issue and sends them
 * to support. The inputs write into a plain object, send checks and posts it, and work turns the
 * result into either an error under the comment or a finished dialog. Only after a success is the
 * issue updated in memory and the user thanked.
 */
import { StyleSheet, View } from 'react-native';
import { alertDialog } from '../../base/services';
import { getLabel } from '../../store';
import { showWorkDialog } from '../../ui/dialogs';
import { StarRating, Text } from '../../ui/kit';
import { Typography } from '../../ui/theme';
import { type UserIssue, Users } from '../../users';
import { Comment } from './Comment';
import { IssueTileRow } from './IssueTileRow';
import { vehicleOf } from './rules';

/** Asks how support has dealt with a resolved issue; with the answer the issue is done with. */
export function showFeedBackModal(issue: UserIssue): void {
  const { idx, desc } = issue;
  // A rating of 0 means that no star has been chosen yet. The comment may stay empty, the rating
  // may not.
  const given = { rating: 0, com: '' };
  let error = '';
  // An empty text stands for success, as work expects; anything else is shown as the error.
  const send = async (): Promise<string> => {
    if (!given.rating) return getLabel('RATING_ERR');
    // The spread takes rating and comment as they are at the moment of sending.
    const answer = await Users.instance.sendIssueFeedback({ idx, ...given });
    // A rated issue is gone: an earlier rating has arrived, and its answer got lost.
    return answer.ok || answer.isGone ? '' : answer.text;
  };
  showWorkDialog({
    mkey: 'feedbackModal',
    title: getLabel('GIVE_FEEDBACK_BUT'),
    no: getLabel('CLOSE_VIEW'),
    yes: getLabel('UPLOAD_TEXT'),
    body: () => (
      <View style={styles.form}>
        <Text style={styles.question}>{getLabel('FEEDBACK_REASON')}</Text>
        <IssueTileRow caption={getLabel('ISSUE_DESC_LABEL')} value={desc} />
        <IssueTileRow caption={getLabel('VEHICLE')} value={vehicleOf(issue)} />
        <Text style={styles.caption}>{getLabel('ADD_RATE')}</Text>
        <StarRating
          onPress={(stars) => {
            given.rating = stars;
          }}
        />
        <Comment
          maxLength={300}
          error={error}
          onChange={(text) => {
            given.com = text;
          }}
        />
      </View>
    ),
    async work() {
      error = await send();
      if (error) return false;
      // The second argument sets this apart from the call in closeIssue, where the rating is still
      // to come.
      Users.instance.updateInMemIssueAsResolved(idx, true);
      alertDialog({ body: { text: getLabel('FEEDBACK_THANKS') } });
      return true;
    },
  });
}

const styles = StyleSheet.create({
  form: { gap: 8 },
  question: { ...Typography.m, ...Typography.bold },
  caption: { ...Typography.m, ...Typography.bold, marginTop: 8 },
});
