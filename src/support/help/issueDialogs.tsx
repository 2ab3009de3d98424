/*
 * Takes a user through an issue they have raised with support: asking for a call back, reading the
 * details, closing it and rating it. From showDetails the button goes one of two ways: an open
 * issue passes through a confirming question to closeIssue, a closed one goes straight to the
 * rating dialog. closeIssue ends in that same rating dialog, so both ways meet there.
 * scheduleCallback stands apart from this path and keeps the time of its last success in the Realm
 * key-value store.
 */
import { StyleSheet, View } from 'react-native';
import { alertDialog } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { secondsToHms } from '../../texts/dateTime';
import { closeDialog, showDialog, showQuestion, showWorkDialog } from '../../ui/dialogs';
import { Button, Text } from '../../ui/kit';
import { type UserIssue, Users } from '../../users';
import { Comment } from './Comment';
import { IssueTileRow } from './IssueTileRow';
import { waitForCall } from './rules';
import { showFeedBackModal } from './showFeedBackModal';

const { LAST_SCHEDULED_CALLBACK } = REALM_KEY_VALUE_KEYS;
const DETAILS = 'issuedetails';

const note = (text: string): void => alertDialog({ title: getLabel('NOTE_LABEL'), body: { text } });

/** Asks support for a call, once a day at most, whatever it is about. */
export async function scheduleCallback({ idx }: UserIssue): Promise<void> {
  // A null from the store counts as no earlier request. One made 23 hours ago leaves 3,600,000 ms,
  // which the note below gets as 3600 seconds.
  const wait = waitForCall(Realm.getValueFromKeyValue(LAST_SCHEDULED_CALLBACK), Date.now());
  if (wait) {
    note(getLabel('CB_SCHEDULE_TIMEOUT', secondsToHms(Math.floor(wait / 1000))));
    return;
  }
  const answer = await Users.instance.scheduleIssueCallback(idx);
  // The time is kept only after a success, so a failed request doesn't use up the day's call.
  if (answer.ok) Realm.setKeyValue(LAST_SCHEDULED_CALLBACK, Date.now());
  note(answer.ok ? getLabel('SUPPORT_TEAM_CB_LABEL') : answer.text);
}

/** Has the user say how an issue was resolved; a closed one then waits for their rating. */
function closeIssue(issue: UserIssue): void {
  // confirmClosing leaves the details open; they go only here, once the user has said yes.
  closeDialog(DETAILS);
  // This is a plain function, not a component, so it can't use hooks. What is typed and the last
  // error live in these variables, shared by body and work.
  let comment = '';
  let error = '';
  // Gives the error to show, or an empty text when the issue is closed. A missing comment is
  // caught before any request is made.
  const close = async (): Promise<string> => {
    if (!comment) return getLabel('ISSUE_CLOSE_ERR');
    const answer = await Users.instance.markIssueResolved(issue.idx, comment);
    return answer.ok ? '' : answer.text;
  };
  showWorkDialog({
    mkey: 'closeIssue',
    title: `${getLabel('CLOSE_ISSUE_BUT')}: ${issue.idx}`,
    no: getLabel('CLOSE_VIEW'),
    yes: getLabel('CLOSE_ISSUE_BUT'),
    // A function rather than a finished element, so that each call reads the error as it is by
    // then.
    body: () => (
      <>
        <Text>{getLabel('ISSUE_CLOSE_REASON')}</Text>
        <Comment
          maxLength={200}
          error={error}
          onChange={(text) => {
            comment = text;
          }}
        />
      </>
    ),
    async work() {
      error = await close();
      // With false the work counts as not done; the issue stays as it is in memory and no rating
      // is asked for.
      if (error) return false;
      Users.instance.updateInMemIssueAsResolved(issue.idx);
      showFeedBackModal(issue);
      return true;
    },
  });
}

const confirmClosing = (issue: UserIssue): void =>
  showQuestion({
    mkey: 'resolveConfirmation',
    title: getLabel('NOTE_LABEL'),
    text: getLabel('ISSUE_CLOSE_CONFIRM'),
    onYes: () => closeIssue(issue),
  });

function rate(issue: UserIssue): void {
  closeDialog(DETAILS);
  showFeedBackModal(issue);
}

/** All that support says about an issue, and its next step. */
export function showDetails(issue: UserIssue): void {
  // The value of closed picks both the button's title and its handler, so the two must keep to the
  // same condition.
  const { idx, assignedTo, desc, status, closed } = issue;
  const renderable = (
    <View style={styles.details}>
      <IssueTileRow caption="Assigned to" value={assignedTo} />
      <IssueTileRow caption={getLabel('ISSUE_DESC_LABEL')} value={desc} />
      <IssueTileRow caption={getLabel('STATUS_LABEL')} value={status} />
      <Button
        title={getLabel(closed ? 'GIVE_FEEDBACK_BUT' : 'MARK_RESOLVED_BUT')}
        onPress={() => (closed ? rate : confirmClosing)(issue)}
        containerStyle={styles.button}
      />
    </View>
  );
  showDialog({
    title: `${getLabel('ISSUE_ID_LABEL')}: ${idx}`,
    body: { renderable },
    dismissable: false,
    butConfig: { mkey: DETAILS, buttons: [{ title: getLabel('CLOSE_VIEW') }] },
  });
}

const styles = StyleSheet.create({
  details: { gap: 12 },
  button: { marginTop: 8 },
});
