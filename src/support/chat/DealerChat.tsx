/*
 * Puts the chat with one dealer on an overlay page: the list of messages above, the bar for
 * writing below. DealerChat fixes vehicle and dealer when it is mounted, reports the chat as open
 * to DealerCustomer, and gives both parts the same send and the same voices. What is sent goes
 * through DealerCustomer into the store, and the list draws it from there, so nothing is passed
 * from the bar to the list.
 */
import { Fragment, useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { CL, MC } from '../../base/services';
import { showToast } from '../../host';
import { localFile, mayUseFiles } from '../../platform';
import { getLabel } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { stampToDate } from '../../texts/dateTime';
import { AudioRecorder, type VoiceNote } from '../../ui/audio';
import { pickContacts } from '../../ui/contacts';
import { useTables } from '../../ui/hooks';
import { Icon, Text } from '../../ui/kit';
import { OverlayPage } from '../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { choosePicture, type OnUpload, takePicture } from '../../ui/uploader';
import type { Voices } from './Attached';
import { AttachMenu } from './AttachMenu';
import type { Attachment } from './attachments';
import { Bubble } from './Bubble';
import { chatWith, conversationWith, writtenAt } from './conversations';
import { DealerCustomer } from './DealerCustomer';
import { Field } from './Field';
import { openPreview } from './openPreview';
import { CONTACT, REMINDER, recordIn } from './received';
import { SendButton } from './SendButton';
import { ServiceReminderModal } from './ServiceReminderModal';
import { tickOf } from './ticks';

const CHAT = 'DEALER_CHAT';
const CONTACTS = 'contactModal';

/**
 * Resolves to true once the message is written down, not once it has reached the dealer. False
 * means it was not kept.
 */
type Send = (text: string, attachment?: Attachment) => Promise<boolean>;

/** One voice is heard at a time. */
function useVoices(): Voices {
  // The initializer of useState runs once, so the map and both functions stay the same through all
  // renders, and players noted earlier are still found. The map goes from the idx of a message to
  // the function that pauses its voice.
  const [voices] = useState(() => {
    const playing = new Map<number, () => void>();
    return {
      getPause(idx: number, pause?: () => void) {
        if (pause) playing.set(idx, pause);
        else playing.delete(idx);
      },
      // Loops over a copy, as a pause may lead back to getPause and change the map meanwhile. With
      // voices 3 and 5 noted, stopActivity(5) pauses only 3, and stopActivity() pauses both.
      stopActivity(except?: number) {
        for (const [idx, pause] of [...playing]) if (idx !== except) pause();
      },
    };
  });
  return voices;
}

/** All messages, with a line where another day begins. */
function Messages({ dealerId, send, voices }: { dealerId: number; send: Send; voices: Voices }) {
  useTables('DealerCustMsgs', 'DealerCustConversations');
  const { styles } = useTheme(makeStyles);
  const list = useRef<ScrollView>(null);
  // False until the first scroll, so the chat opens at its end with a jump, and later changes
  // glide there.
  const isOpened = useRef(false);
  const toEnd = () => {
    list.current?.scrollToEnd({ animated: isOpened.current });
    isOpened.current = true;
  };
  const messages = chatWith(dealerId).map((row) => row.toJSON());
  const conversation = conversationWith(dealerId);
  // Gives undefined for a place outside the list. For place 0 the comparison with place -1
  // therefore always differs, and the first message gets a day line. With the days 4, 4 and 5,
  // lines appear at places 0 and 2.
  const dayOf = (place: number) => {
    const message = messages[place];
    return message && stampToDate(writtenAt(message) * 1000);
  };
  return (
    <ScrollView
      ref={list}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={toEnd}
      // The keyboard takes room, too.
      onLayout={toEnd}
      onScrollEndDrag={() =>
        CL.logCustom(CL.analyticsEvents.button_click.onScrollOfChatContainer_DealerChat)
      }
      contentContainerStyle={styles.list}
    >
      {!messages.length && <Text style={styles.note}>{getLabel('ASK_DEALER')}</Text>}
      {messages.map((message, place) => {
        const [first] = message.atchmnts;
        // The key joins idx and appTs because both together name a message, just as rowOf in
        // DealerCustomer compares both before it takes a row for the one that is meant.
        return (
          <Fragment key={`${message.idx} ${message.appTs}`}>
            {dayOf(place) !== dayOf(place - 1) && <Text style={styles.day}>{dayOf(place)}</Text>}
            {first?.type === REMINDER ? (
              <View style={styles.reminder}>
                <ServiceReminderModal viewInChat notifDetail={recordIn(first.nm)} send={send} />
              </View>
            ) : (
              <Bubble
                message={message}
                tick={tickOf(message.idx, place, messages.length, conversation)}
                voices={voices}
              />
            )}
          </Fragment>
        );
      })}
    </ScrollView>
  );
}

/** Writes, speaks, and adds pictures and contacts. */
function Writing({ send, voices }: { send: Send; voices: Voices }) {
  const { theme, styles } = useTheme(makeStyles);
  const [text, setText] = useState('');
  const [isChoosing, setChoosing] = useState(false);
  const { button_click } = CL.analyticsEvents;

  // Clears only what was sent, and only if it was kept. If "Hello" is sent while the field grows
  // to "Hello you", " you" remains; if the beginning was changed meanwhile, the field is left as
  // it is. A text of blanks brings up the send button, but stops at the first check.
  const write = async () => {
    CL.logCustom(button_click.sendOrRecIconClicked_DealerChat);
    if (!text.trim() || !(await send(text))) return;
    // Whoever types on meanwhile loses nothing.
    setText((now) => (now.startsWith(text) ? now.slice(text.length) : now));
  };
  // A failure to get the recording as a file rejects this promise, and onNote below logs it and
  // tells the user. A message that is not kept is already reported by send itself.
  const sendNote = async ({ nm, uri, type, dur }: VoiceNote) => {
    const file = await localFile(uri, nm, type);
    await send('', { nm, type, dur, file });
  };
  // The caption written in the preview becomes the text of the message, so picture and caption go
  // out as one. The result of send is handed back to openPreview.
  const preview: OnUpload = (file) =>
    openPreview(file, (picture, caption) =>
      send(caption, { nm: picture.name, type: picture.type, file: picture }),
    );
  // Used by the menu and, for CAMERA, by the icon in the field, so both take the same road. The
  // gallery opens only if mayUseFiles agrees.
  const ways = {
    GALLERY: async () => {
      if (await mayUseFiles()) choosePicture(preview);
    },
    CAMERA: () => takePicture(preview),
    CONTACT() {
      Keyboard.dismiss();
      pickContacts(CONTACTS, 1, ([contact]) => {
        if (!contact) return;
        // Only these two fields of the picked contact go into the message. They travel as JSON in
        // nm, where recordIn reads them again for the contact card.
        const { fullName, number } = contact;
        send('', { type: CONTACT, nm: JSON.stringify({ fullName, number }) });
      });
    },
  };
  return (
    <>
      <View style={styles.bar}>
        <Field
          value={text}
          placeholder={getLabel('SAY_SMTHNG')}
          onChangeText={(typed) => {
            CL.logCustom(button_click.onTextChange_getInputView_DealerChat);
            setText(typed);
          }}
        >
          {!text && (
            <>
              <Icon
                name="camera-1"
                size={20}
                color={theme.TextSecondary}
                accessibilityLabel={getLabel('CAMERA')}
                onPress={() => {
                  CL.logCustom(button_click.onCameraIconPress_DealerChat);
                  ways.CAMERA();
                }}
              />
              <Icon
                name="attach-file"
                size={20}
                color={theme.TextSecondary}
                accessibilityLabel={getLabel('ADD_TO_MESSAGE')}
                onPress={() => {
                  CL.logCustom(button_click.onPressAttchFile_DealerChat);
                  setChoosing(true);
                }}
              />
            </>
          )}
        </Field>
        {text ? (
          <SendButton onPress={write} />
        ) : (
          <AudioRecorder
            stopActivity={() => voices.stopActivity()}
            onNote={(note) => {
              sendNote(note).catch((error) => {
                CL.logException('A voice note is not kept', error);
                showToast(getLabel('SOMETHING_WRONG'), true);
              });
            }}
          />
        )}
      </View>
      {isChoosing && <AttachMenu ways={ways} onClose={() => setChoosing(false)} />}
    </>
  );
}

/** The chat with the dealer of the vehicle that was selected when it was opened. */
function DealerChat({ dealerName }: { dealerName?: string }) {
  const { styles } = useTheme(makeStyles);
  const voices = useVoices();
  // The vehicle is read once and kept for as long as this chat is mounted, so a later change of
  // the selection can't send a half-written text to another dealer. A dealerId of 0 or null
  // becomes undefined, the one value that the code below takes for "no dealer".
  const [{ vid, dealerId }] = useState(() => {
    const vehicle = selectedVehicle();
    return { vid: vehicle?.idx ?? 0, dealerId: vehicle?.dealerId || undefined };
  });
  // openChat returns the function that leaves the chat, and the effect passes it on as its
  // cleanup. Closing the page thus ends the time in which news of this dealer counts as read.
  useEffect(
    () => (dealerId === undefined ? undefined : DealerCustomer.instance.openChat(dealerId)),
    [dealerId],
  );
  // The one place that tells the user about a message that was not kept. Callers get the result as
  // well, so that they can hold on to their input.
  const send: Send = async (text, attachment) => {
    const isKept = await DealerCustomer.instance.onNewChatMsgFromUI(vid, text, attachment);
    if (!isKept) showToast(getLabel('SOMETHING_WRONG'), true);
    return isKept;
  };
  return (
    <OverlayPage title={dealerName || getLabel('CHAT_WTH_DLR')} onBackPress={() => MC.close(CHAT)}>
      {dealerId === undefined ? (
        <Text style={styles.note}>{getLabel('NO_DEALER_YET')}</Text>
      ) : (
        <>
          <Messages dealerId={dealerId} send={send} voices={voices} />
          <Writing send={send} voices={voices} />
        </>
      )}
    </OverlayPage>
  );
}

/**
 * DealerChat reads the vehicle only when it mounts, so its React key has to change with the
 * vehicle. With an unchanged key the old vid, dealerId and typed text would stay.
 */
export const openDealerChat = (dealerName?: string): void =>
  MC.open({
    key: CHAT,
    style: { padding: 0 },
    // The chat of another vehicle may be open; it gives way.
    content: <DealerChat key={selectedVehicle()?.idx} dealerName={dealerName} />,
  });

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    list: { gap: 10, paddingVertical: 16 },
    day: {
      ...Typography.s,
      ...Typography.bold,
      marginTop: 6,
      textAlign: 'center',
      color: theme.TextPrimary,
    },
    note: { ...Typography.m, padding: 32, textAlign: 'center', color: theme.TextSecondary },
    reminder: { width: '75%' },
    bar: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, padding: 8 },
  });
