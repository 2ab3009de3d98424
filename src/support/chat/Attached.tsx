/*
 * Draws the first attachment of a message according to its type: a contact card, a voice player, a
 * picture, or a line with the file name for the rest. The address comes from useAttachment and may
 * be absent; until it is there, a voice is an empty box and a picture or file can't be pressed.
 * Pictures open large on a page of their own, files go to openAddress, and a contact's number goes
 * to the dialer.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CL, MC } from '../../base/services';
import { openAddress, openDialer } from '../../platform';
import { getLabel, type Values } from '../../store';
import { AudioPlayer } from '../../ui/audio';
import { Text, Touchable } from '../../ui/kit';
import { OverlayPage } from '../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { CONTACT, recordIn } from './received';
import { useAttachment } from './useAttachment';

const VIEWER = 'Image_view';

/** Voices of which one is heard at a time. */
export interface Voices {
  /**
   * With a function, notes how to pause the voice of message idx; without one, forgets that voice.
   */
  getPause: (idx: number, pause?: () => void) => void;
  /**
   * Pauses the noted voices but the one of message except; without an argument it pauses them all.
   */
  stopActivity: (except?: number) => void;
}

interface AttachedProps {
  message: Values<'DealerCustMsgs'>;
  voices: Voices;
}

/** Pictures and voices reach to the edges of their bubble. */
export const fillsBubble = ({ atchmnts: [first] }: Values<'DealerCustMsgs'>): boolean =>
  !!first && first.type !== CONTACT;

/**
 * The page is opened and closed by the same key, so both calls have to use VIEWER.
 */
const showPicture = (uri: string) =>
  MC.open({
    key: VIEWER,
    style: { padding: 0 },
    content: (
      <OverlayPage title={getLabel('SENT_PICTURE')} onBackPress={() => MC.close(VIEWER)}>
        <Image
          accessibilityLabel={getLabel('SENT_PICTURE')}
          source={{ uri }}
          resizeMode="contain"
          style={{ flex: 1 }}
        />
      </OverlayPage>
    ),
  });

/**
 * For a contact, nm carries a JSON record and not a file name. A missing name or number is shown
 * as empty text.
 */
function Contact({ nm }: { nm: string | null }) {
  const { theme, styles } = useTheme(makeStyles);
  const { fullName, number } = recordIn(nm);
  const press = () => {
    CL.logCustom(CL.analyticsEvents.button_click.onPressOfViewContact_DealerChat);
    openDialer(String(number));
  };
  return (
    <View style={styles.contact}>
      <Text style={styles.name}>{String(fullName ?? '')}</Text>
      <Text style={styles.number}>{String(number ?? '')}</Text>
      <Touchable onPress={press} style={styles.call}>
        <Text style={[styles.callText, { color: theme.Primary }]}>{getLabel('VIEW_CONTACT')}</Text>
      </Touchable>
    </View>
  );
}

/** What came with a message. */
export function Attached({ message, voices }: AttachedProps) {
  const { styles } = useTheme(makeStyles);
  // The hook stands before the early returns because React needs the same hooks to run on each
  // render, also for messages without an attachment.
  const uri = useAttachment(message);
  const [first] = message.atchmnts;
  if (!first) return null;
  const { type, nm, dur } = first;
  const { button_click } = CL.analyticsEvents;
  if (type === CONTACT) return <Contact nm={nm} />;
  // The type may be null; the optional call then yields undefined, and the message ends up as a
  // file line below.
  if (type?.startsWith('audio')) {
    return uri ? (
      <AudioPlayer
        msgObj={{ idx: message.idx, atchmnts: [{ uri, dur }] }}
        getPause={(pause) => voices.getPause(message.idx, pause)}
        stopActivity={voices.stopActivity}
      />
    ) : (
      <View style={styles.voice} />
    );
  }
  if (type?.startsWith('image')) {
    return (
      <Touchable
        accessibilityLabel={getLabel('SENT_PICTURE')}
        disabled={!uri}
        onPress={() => {
          CL.logCustom(button_click.onPressOpenAttchImage_DealerChat);
          if (uri) showPicture(uri);
        }}
      >
        <Image source={uri ? { uri } : undefined} resizeMode="cover" style={styles.picture} />
      </Touchable>
    );
  }
  // fillsBubble is true for files as well, so Bubble adds no inset here and the space around the
  // line comes from the margin in styles.file.
  return (
    <Touchable
      disabled={!uri}
      onPress={() => {
        CL.logCustom(button_click.onPressOfAttchText_DealerChat);
        if (uri) openAddress(uri);
      }}
      style={styles.file}
    >
      <Text style={styles.number}>{nm}</Text>
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    contact: { gap: 4 },
    name: { ...Typography.m, ...Typography.bold, color: theme.TextPrimary },
    number: { ...Typography.m, color: theme.TextPrimary },
    call: {
      marginTop: 8,
      minHeight: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 4,
      borderColor: theme.Primary,
    },
    callText: { ...Typography.m, ...Typography.bold, textTransform: 'uppercase' },
    voice: { height: 48 },
    picture: { width: '100%', height: 190 },
    file: {
      margin: 10,
      marginBottom: 0,
      padding: 10,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.TextSecondary,
    },
  });
