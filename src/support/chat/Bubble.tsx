/*
 * Draws one message as a bubble: its attachment, its text, and a footer with date and time. isOwn
 * decides the side, the colour and whether a tick is shown. The bubble reads no tables itself;
 * message, tick and voices are handed in by the list, and voices only passes through to Attached.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel, type Values } from '../../store';
import { getHourMin, stampToDate } from '../../texts/dateTime';
import { Icon, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Attached, fillsBubble, type Voices } from './Attached';
import { writtenAt } from './conversations';
import { isOwn, type tickOf } from './ticks';

interface BubbleProps {
  /**
   * Text and attachment are both optional: a voice note comes with an empty msg, and a plain text
   * with an empty atchmnts.
   */
  message: Values<'DealerCustMsgs'>;
  /** How far a message of the user has come. */
  tick: ReturnType<typeof tickOf>;
  voices: Voices;
}

/** A message of the user, on the right, or of the dealer. */
export function Bubble({ message, tick, voices }: BubbleProps) {
  const { theme, styles } = useTheme(makeStyles);
  const own = isOwn(message);
  // writtenAt counts in seconds and Date in milliseconds, so 1700000000 becomes 1700000000000.
  const time = writtenAt(message) * 1000;
  // The conditions inside are turned into booleans by > 0 and !!, as a bare 0 or empty string
  // would be rendered itself, which React Native does not accept outside a Text.
  return (
    <View style={[styles.bubble, own ? styles.own : styles.dealers]}>
      {message.atchmnts.length > 0 && (
        <View style={!fillsBubble(message) && styles.inset}>
          <Attached message={message} voices={voices} />
        </View>
      )}
      {!!message.msg && (
        <Text selectable style={styles.text}>
          {message.msg}
        </Text>
      )}
      <View style={styles.footer}>
        <Text style={styles.time}>{`${stampToDate(time)}  ${getHourMin(new Date(time))}`}</Text>
        {own && (
          <Icon
            name={tick.icon}
            size={16}
            color={tick.isRead ? theme.Primary : theme.TextPrimary}
            accessibilityLabel={getLabel(tick.label)}
          />
        )}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    bubble: { width: '70%', marginHorizontal: 10, borderRadius: 10, overflow: 'hidden' },
    own: {
      alignSelf: 'flex-end',
      borderTopRightRadius: 0,
      backgroundColor: theme.StatusBackground,
    },
    dealers: {
      alignSelf: 'flex-start',
      borderTopLeftRadius: 0,
      backgroundColor: theme.CardLight,
    },
    inset: { paddingHorizontal: 10, paddingTop: 10 },
    text: { ...Typography.m, paddingHorizontal: 10, paddingTop: 10, color: theme.TextPrimary },
    footer: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: 6,
      paddingHorizontal: 10,
      paddingVertical: 8,
    },
    time: { ...Typography.xs, color: theme.TextSecondary },
  });
