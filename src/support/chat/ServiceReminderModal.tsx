/*
 * Draws a service reminder as a card with two answers, either among the messages of the chat or
 * alone. openServiceReminder hands the lone form to MC, with a full-size Pressable behind the card
 * that closes it when pressed. Both buttons close the reminder first; then one answers through
 * send, while the other also closes the chat and emits DEALER_CONNECT. viewInChat changes sizes
 * and colours, and leaves out the close icon.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { EE, MC } from '../../base/services';
import { getLabel } from '../../store';
import { Button, Icon, Text } from '../../ui/kit';
import { InstallWithMechanic } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

/**
 * Opening and closing must use the same key, as close() names the reminder by nothing else.
 */
const KEY = 'SERVICE_REM';
const CHAT = 'DEALER_CHAT';

const close = () => MC.close(KEY);

/** Whose vehicle is due for a service, and with which dealer. */
interface ReminderDetails {
  /**
   * Needs no default, since React draws nothing for undefined. vmk and reg go into a template
   * string, where undefined would be printed as a word, so the component gives them one.
   */
  dealerName?: string;
  /** The vehicle's make and registration number. */
  vmk?: string;
  reg?: string;
}

interface ServiceReminderProps {
  notifDetail: ReminderDetails;
  /** Stands among the messages, not alone. */
  viewInChat?: boolean;
  /** Answers the dealer in the chat. */
  send: (text: string) => void;
}

/** A dealer reminds the user of a service, who books it now or says that it has time. */
export function ServiceReminderModal({
  notifDetail: { dealerName, vmk = '', reg = '' },
  viewInChat = false,
  send,
}: ServiceReminderProps) {
  const { theme, styles } = useTheme(makeStyles);
  const bookLater = () => {
    close();
    // This text goes out as it stands, whatever language the title of the button is in.
    send('Book Later');
  };
  const bookNow = () => {
    close();
    MC.close(CHAT);
    // Goes out last, after both closings have been asked for.
    EE.emitEvent(EVENT_TYPES.DEALER_CONNECT);
  };
  // Comes last in the style arrays, where later entries win: in the chat its white replaces the
  // TextPrimary of outlinedTitle. Otherwise it is false, which React Native skips.
  const ink = viewInChat && styles.light;
  // Called as a plain function, because a component defined in here would be a new type on each
  // render and be mounted afresh.
  const badge = (name: 'bell' | 'cogs') => (
    <View style={[styles.badge, viewInChat && styles.smallBadge]}>
      <Icon name={name} size={viewInChat ? 18 : 27} color={theme.TextInverted} />
    </View>
  );
  return (
    <View style={[styles.card, viewInChat && styles.inChat]}>
      {!viewInChat && (
        <View style={styles.close}>
          <Icon
            name="error"
            size={24}
            color={theme.Primary}
            accessibilityLabel={getLabel('CLOSE_VIEW')}
            onPress={close}
          />
        </View>
      )}
      <View style={styles.strip}>
        {badge('bell')}
        <InstallWithMechanic width={viewInChat ? 120 : 150} height={viewInChat ? 90 : 113} />
        {badge('cogs')}
      </View>
      <View>
        <Text accessibilityRole="header" style={[styles.title, ink]}>
          {getLabel('SRVC_RMNDR')}
        </Text>
        <Text style={[styles.text, ink]}>{dealerName}</Text>
        <Text style={[styles.text, ink]}>{`${vmk}-${reg}`}</Text>
      </View>
      <View style={styles.buttons}>
        <Button
          title={getLabel('BOOK_LATER')}
          onPress={bookLater}
          containerStyle={styles.half}
          style={styles.outlined}
          titleStyle={[styles.outlinedTitle, ink]}
        />
        <Button
          title={getLabel('BOOK_NOW')}
          onPress={bookNow}
          containerStyle={styles.half}
          titleStyle={styles.buttonTitle}
        />
      </View>
    </View>
  );
}

/** Shows the reminder alone, over whatever is open. */
export const openServiceReminder = (
  notifDetail: ReminderDetails,
  send: ServiceReminderProps['send'],
): void =>
  MC.open({
    key: KEY,
    style: { padding: 0 },
    content: (
      <>
        <Pressable aria-hidden tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
        <ServiceReminderModal notifDetail={notifDetail} send={send} />
      </>
    ),
  });

/**
 * smallBadge changes just width and height, so the radius of 24 stays; being more than half of 32,
 * it still gives a circle.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      gap: 16,
      marginHorizontal: 20,
      marginVertical: 80,
      padding: 16,
      borderRadius: 12,
      backgroundColor: theme.StatusBackground,
    },
    inChat: {
      marginHorizontal: 8,
      marginVertical: 8,
      backgroundColor: theme.StatusBackgroundSec,
    },
    /** On the ground of the chat, which is dark in both themes. */
    light: { color: theme.ConstantWhite },
    close: { position: 'absolute', top: 12, right: 12, zIndex: 1 },
    strip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
    badge: {
      width: 48,
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 24,
      backgroundColor: theme.Primary,
    },
    smallBadge: { width: 32, height: 32 },
    title: {
      ...Typography.l,
      ...Typography.bold,
      marginBottom: 4,
      textAlign: 'center',
      textTransform: 'capitalize',
    },
    text: { ...Typography.m, textAlign: 'center' },
    buttons: { flexDirection: 'row', gap: 12 },
    half: { flex: 1 },
    outlined: { borderWidth: 1, borderColor: theme.Primary, backgroundColor: theme.Transparent },
    outlinedTitle: { textTransform: 'uppercase', color: theme.TextPrimary },
    buttonTitle: { textTransform: 'uppercase' },
  });
