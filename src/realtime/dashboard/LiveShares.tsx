/*
 * Lists the running shares of a vehicle as cards with a title, the viewers and a button to stop.
 * The shares come from the parent, while each card looks up its own viewers by the token of the
 * share. Stopping is only reported upwards: a card leaves once the parent passes a list without
 * it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { getLabel, type Row } from '../../store';
import * as dateTime from '../../texts/dateTime';
import { useRows } from '../../ui/hooks';
import { Button, Text } from '../../ui/kit';
import { NoSharingDetails } from '../../ui/pictures';
import { card, type ThemePalette, Typography, useTheme } from '../../ui/theme';

type Share = Row<'TlLocationShare'>;

interface LiveSharesProps {
  shares: readonly Share[];
  /**
   * Gets the whole share, not just its token; the list binds it for each card, whose own onStop
   * takes no argument.
   */
  onStop: (share: Share) => void;
}

/** Who has looked at the share, by name. */
function Viewers({ tkn }: { tkn: string }) {
  const { styles, theme } = useTheme(makeStyles);
  // The token ties the two tables together: a viewer's row carries the tkn of the share that was
  // opened.
  const viewers = useRows('SharedWithUsers', 'tkn == $0', tkn);
  if (viewers.length) {
    return viewers.map(({ mob, nm }) => (
      <Text key={mob} style={Typography.m}>
        {nm}
      </Text>
    ));
  }
  // Reached only with no rows at all, so the picture and the note never stand beside names.
  return (
    <View style={styles.nobody}>
      <NoSharingDetails theme={theme} width={124} height={93} />
      <Text style={styles.note}>{getLabel('SHARE_NOT_VIEWED')}</Text>
    </View>
  );
}

function ShareCard({ share, onStop }: { share: Share; onStop: () => void }) {
  const { theme, styles } = useTheme(makeStyles);
  // A share without a duration, be it 0 or missing, runs until it is stopped. It gets the other
  // title and no line about its end.
  const { tkn, ts, duration } = share;
  // The end is counted from the start of the share. ts is multiplied by 1000 before it goes to
  // getTsAfterDur, so 1700000000 goes in as 1700000000000.
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {duration ? getLabel('SHARED_FOR_DUR', duration) : getLabel('SHARED_UNTIL_STOPPED')}
      </Text>
      <Viewers tkn={tkn} />
      {duration ? (
        <Text style={styles.end}>
          {`${getLabel('SHARE_VALID_TILL')} ${dateTime.getTsAfterDur(ts * 1000, duration)}`}
        </Text>
      ) : null}
      <Button
        title={getLabel('STOP_SHARE_LOC')}
        titleStyle={{ color: theme.ErrorPrimary }}
        style={styles.stop}
        onPress={onStop}
      />
    </View>
  );
}

/** The live shares of a vehicle, each with its viewers and the way to stop it. */
export function LiveShares({ shares, onStop }: LiveSharesProps) {
  const { styles } = useTheme(makeStyles);
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {shares.map((share) => (
        <ShareCard key={share.tkn} share={share} onStop={() => onStop(share)} />
      ))}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    list: { gap: 12, paddingVertical: 12 },
    card: card(theme),
    title: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    nobody: { alignItems: 'center', gap: 12, paddingVertical: 12 },
    note: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
    stop: { borderWidth: 1, borderColor: theme.BorderPrimary, backgroundColor: theme.Transparent },
    end: {
      ...Typography.m,
      paddingTop: 12,
      borderTopWidth: 0.5,
      borderColor: theme.BorderPrimary,
      color: theme.TextSecondary,
    },
  });
