/*
 * Shows the form in which a dissatisfied user writes what is wrong, and either sends the text or
 * takes it along to booking a call. The checkbox decides which of the two the main button does.
 * The text outlives the form in Ratings.instance.untold, from which the next form starts; it is
 * stored when a call is booked and emptied once the feedback was sent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL, WS_ONLINE } from '../../base/services';
import { showToast } from '../../host';
import { didWork } from '../../net';
import { bookCall } from '../../shop';
import { getLabel, Realm } from '../../store';
import { FEEDBACK_ISSUE } from '../../store/constants';
import { ownVehicles, selectedVehicle } from '../../store/selected';
import { LabelledCheckbox, SelectDropDown, Text, TextInput } from '../../ui/kit';
import { openPage } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { later } from './actions';
import { Buttons } from './Buttons';
import { Ratings } from './Ratings';
import { postpone } from './reviewKeys';
import { type Popup, STAGES } from './stages';

/**
 * A missing model or registration leaves its side of the slash empty, so the label is text in any
 * case.
 */
const optionsOf = () =>
  ownVehicles().map(({ idx, mo, reg }) => ({ value: idx, label: `${mo ?? ''} / ${reg ?? ''}` }));

/** What is not good, to be read by us or to be spoken about. */
export function FeedbackForm({ popup }: { popup: Popup }) {
  const { theme, styles } = useTheme(makeStyles);
  const events = CL.analyticsEvents.button_click;
  const [text, setText] = useState(Ratings.instance.untold);
  const [wantsCall, setWantsCall] = useState(true);
  // Passed as a function, so the vehicles are read once, when the form appears, and the options
  // stay the same while it is open.
  const [vehicles] = useState(optionsOf);
  // This is undefined when no vehicle is selected. The choice matters only for booking a call, as
  // submitFeedback is given nothing but the text.
  const [vid, setVid] = useState(selectedVehicle()?.idx);
  const [isListOpen, setListOpen] = useState(false);
  const [isSending, setSending] = useState(false);

  const book = () => {
    // The page could not come, and what was typed would be gone.
    if (!WS_ONLINE) {
      showToast(getLabel('UNABLE_TO_CONNECT'), true);
      return;
    }
    // Stored before the popup closes, because the state of this form goes with it. Whoever comes
    // back without having booked finds the text again.
    Ratings.instance.untold = text;
    popup.close();
    // The vehicle may be unknown to the store, in which case the call is booked without this
    // value.
    const did = Realm.objectForPrimaryKey('Bikes', vid)?.did;
    bookCall(openPage, { descp: text, label: FEEDBACK_ISSUE, vid, did });
  };
  // The main button is disabled from here until the answer is there, so that a second press does
  // not send the same text twice.
  const send = async () => {
    CL.logCustom(events.feedback_submit);
    setSending(true);
    const answer = await Ratings.instance.submitFeedback(text);
    // Taken back before the answer is judged: after a failure the form stays open with its text,
    // and the button can be pressed again.
    setSending(false);
    if (!didWork(answer)) return;
    // Reached only after success. A text stored by an earlier booking would otherwise stand in the
    // next form although it was sent.
    Ratings.instance.untold = '';
    postpone(30);
    popup.moveTo(STAGES.FEEDBACK_ACKNOWLEDGEMENT);
  };
  const close = () => {
    CL.logCustom(events.feedback_cancel);
    later(7)(popup);
  };
  // The vehicle is asked for only where there are at least two to choose from. While their list is
  // open, the text field beneath it takes no touches, so a press on an entry cannot land in the
  // field. A text of nothing but spaces keeps the main button disabled, for a booking as well as
  // for sending; the text itself is passed on untrimmed.
  return (
    <View style={styles.form}>
      <Text accessibilityRole="header" style={styles.header}>
        {getLabel('PLEASE_SHARE_FEEDBACK')}
      </Text>
      {vehicles.length > 1 && (
        <View style={styles.vehicle}>
          <Text style={styles.caption}>{getLabel('V_ISSUE')}</Text>
          <SelectDropDown
            options={vehicles}
            value={vid}
            onChange={setVid}
            isListOpen={isListOpen}
            setIsListOpen={setListOpen}
          />
        </View>
      )}
      <View style={isListOpen && styles.untouchable}>
        <TextInput
          accessibilityLabel={getLabel('WRITE_FEEDBACK_HERE')}
          placeholder={getLabel('WRITE_FEEDBACK_HERE')}
          placeholderTextColor={theme.InputPlaceholder}
          multiline
          numberOfLines={4}
          textAlignVertical="top"
          value={text}
          onChangeText={setText}
          style={styles.text}
        />
      </View>
      <LabelledCheckbox
        checked={wantsCall}
        considerCheckedProp
        onChange={setWantsCall}
        size={20}
        textB={getLabel('BOOK_CALL_SLOT')}
      />
      <Buttons
        second={{ title: getLabel('CLOSE_VIEW'), onPress: close }}
        first={{
          title: getLabel('CONTINUE'),
          disable: isSending || !text.trim(),
          onPress: wantsCall ? book : send,
        }}
      />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    form: { gap: 12 },
    header: { ...Typography.l, ...Typography.bold },
    // Its list hangs over the field below.
    vehicle: { gap: 6, zIndex: 1 },
    caption: { ...Typography.s, color: theme.TextSecondary },
    untouchable: { pointerEvents: 'none' },
    text: {
      ...Typography.m,
      minHeight: 96,
      padding: 12,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: theme.UnfilledInputStroke,
      color: theme.TextPrimary,
    },
  });
