/*
 * Shows a card about an unsettled issue and lets the user book a new slot, open a chat, mark the
 * issue as resolved or just close the card. openPendingIssueAlert puts the card into a dialog
 * without buttons of its own, so each way out is a control on the card and ends in the shared
 * close function. Rescheduling and chatting close the dialog at once, while resolving waits for
 * the server's answer first. After a success the issue is updated in memory and an event tells the
 * rest of the app.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { didWork } from '../../net';
import { openChat } from '../../platform';
import { updateIssueSlot } from '../../shop';
import { getLabel } from '../../store';
import { closeDialog, showDialog } from '../../ui/dialogs';
import { Button, GradientText, Icon, Text, TextButton, TouchableScale } from '../../ui/kit';
import { openPage } from '../../ui/navigation';
import { PendingIssueSVG } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { type PendingIssue, Users } from '../../users';

/**
 * The dialog is opened and closed by this one key; with two different values, close would not
 * reach the card.
 */
const KEY = 'ISSUE_MODAL';
const close = () => closeDialog(KEY);

/** Without an answer the question stays open, for another try. */
async function resolve(idx: number): Promise<void> {
  // Logged before the request, so it counts presses and not successes.
  CL.logCustom(CL.analyticsEvents.button_click.resolve_issue_popup);
  const answer = await Users.instance.markIssueResolved(
    idx,
    'Resolved ticket from issue popup',
    'resolvingIssueFrmPopup',
  );
  // There are three outcomes. A success updates the memory, sends the event and closes the card. A
  // refusal only closes it, leaving the issue in memory as it was. Any other failure returns early
  // and keeps the card open.
  if (didWork(answer)) {
    Users.instance.updateInMemIssueAsResolved(idx);
    // Comes after the update in memory, so a listener that reads the issues on this event finds
    // this one already resolved.
    EE.emitEvent(EVENT_TYPES.PENDING_ISSUE_RESOLVED, idx);
  } else if (!answer.isRefused) return;
  close();
}

/**
 * Gets the fields of a PendingIssue as its props, which is why the opener can spread the whole
 * object into it. A missing model or registration is shown as empty text, so the brackets stay
 * even without a registration.
 */
function PendingIssueCard({ userIssue, vehicle }: PendingIssue) {
  const { theme, styles } = useTheme(makeStyles);
  const events = CL.analyticsEvents.button_click;
  // The card is closed before the next page opens, so that it isn't left lying over that page. The
  // chat below keeps the same order.
  const reschedule = () => {
    close();
    CL.logCustom(events.resched_issue_popup);
    updateIssueSlot(openPage, userIssue);
  };
  const chat = () => {
    close();
    CL.logCustom(events.chat_issue_popup);
    // The number is read at the press, not when the card is drawn, so a change in between still
    // counts.
    openChat(Users.instance.reachUsDetails.whatsappNumber);
  };
  return (
    <View style={styles.card}>
      <View style={styles.cross}>
        <Icon
          name="error"
          size={20}
          color={theme.TextSecondary}
          accessibilityLabel={getLabel('CLOSE_VIEW')}
          onPress={close}
        />
      </View>
      <PendingIssueSVG />
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('ASSIST_OPEN_ISSUE')}
      </Text>
      <Text style={styles.text}>
        {`${getLabel('ASSIST_ISSUE_DESC')} ${getLabel('ASSIST_ISSUE_DESC1')}`}
      </Text>
      <Text style={styles.vehicle}>{`${vehicle.mo ?? ''} (${vehicle.reg ?? ''})`}</Text>
      <TouchableScale activeScale={0.97} disableBg onPress={reschedule} style={styles.wide}>
        <LinearGradient
          colors={[theme.VelmarBackground1, theme.VelmarBackground2]}
          style={styles.reschedule}
        >
          <GradientText colors={[theme.VelmarLabel1, theme.VelmarLabel2]} style={styles.label}>
            {getLabel('RESCHEDULE_APPT')}
          </GradientText>
        </LinearGradient>
      </TouchableScale>
      <Button
        title={getLabel('CHAT_WITH_US')}
        prefix={<Icon name="whatsapp" size={18} color={theme.TextPrimary} />}
        onPress={chat}
        containerStyle={styles.wide}
        style={styles.chat}
        titleStyle={{ color: theme.TextPrimary }}
      />
      <TextButton
        title={getLabel('MARK_RESOLVED_BUT')}
        titleColor={theme.TextPrimary}
        titleStyle={Typography.bold}
        onPress={() => resolve(userIssue.idx)}
      />
    </View>
  );
}

/** Asks how to go on with an issue whose booked call should have taken place by now. */
export const openPendingIssueAlert = (pending: PendingIssue): void =>
  showDialog({
    noButtons: true,
    canWait: true,
    body: { renderable: <PendingIssueCard {...pending} /> },
    butConfig: { mkey: KEY },
  });

/**
 * These are functions of the theme because the chat button takes its border and background from
 * it; the gradient's colours are set in the card itself.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { alignItems: 'center', gap: 12 },
    cross: { alignSelf: 'flex-end' },
    heading: { ...Typography.l, ...Typography.bold, textAlign: 'center' },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
    vehicle: { ...Typography.m, ...Typography.bold, textAlign: 'center' },
    wide: { alignSelf: 'stretch' },
    reschedule: {
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: 44,
      paddingHorizontal: 12,
      borderRadius: 8,
    },
    label: { ...Typography.m, ...Typography.bold, textAlign: 'center' },
    chat: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      height: 44,
      borderRadius: 8,
      borderColor: theme.BorderPrimary,
      backgroundColor: theme.Transparent,
    },
  });
