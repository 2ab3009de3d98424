/*
 * Shows where the account is signed in and lets the user end sessions elsewhere. useSessions
 * fetches the list once and keeps the ended ones beside it, so a session vanishes without another
 * fetch. After each success it also locks the remaining buttons for a moment. The page then splits
 * the list into this phone and the others, and gives each tile its way to end the session.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { alertDialog } from '../../../base/services';
import { AppConfig } from '../../../host/config';
import { getLabel } from '../../../store';
import { useFetched } from '../../../ui/hooks';
import { Fetched, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { endSession, fetchSessions, type Session } from './api';
import { SessionTile } from './SessionTile';

/** When a session has gone, the next one lies under the finger: so long nothing can be ended, in ms. */
const PAUSE = 500;

const tell = (text: string) => alertDialog({ title: getLabel('NOTE_LABEL'), body: { text } });

function useSessions() {
  const known = useFetched(fetchSessions);
  // Holds the very objects of the fetched list, as they are compared by identity below; copies
  // would not be found.
  const [ended, setEnded] = useState<readonly Session[]>([]);
  const [hasMoved, setMoved] = useState(false);
  const end = async (session: Session) => {
    // The request names a session by its uuid, so one without it can't be ended from here and the
    // user is told instead.
    if (!session.uuid) {
      tell(getLabel('CLOSE_SESSION'));
      return;
    }
    const answer = await endSession(session);
    if (!answer.ok) {
      tell(answer.text);
      return;
    }
    // Adds to the latest list, not to the one this call began with, so two requests that overlap
    // both count.
    setEnded((before) => [...before, session]);
    setMoved(true);
    // The third argument is passed on to setMoved, so the lock opens with false after the pause.
    setTimeout(setMoved, PAUSE, false);
  };
  const data = known.data?.filter((session) => !ended.includes(session));
  return { sessions: { ...known, data }, hasMoved, end };
}

/** Every phone and browser where the account is signed in, this one first. */
export function UserSessions() {
  const { styles } = useTheme(makeStyles);
  const { sessions, hasMoved, end } = useSessions();
  return (
    <Fetched of={sessions} none={getLabel('ERR_NO_SESSION_FOUND')}>
      {(all) => {
        // The list begins with the last used, so of several entries with this phone's uuid the
        // latest leads. The rest land among the others, where the check on onEnd keeps them from
        // getting a button.
        const own = all.find(({ uuid }) => uuid === AppConfig.uuid);
        const others = all.filter((session) => session !== own);
        return (
          <ScrollView>
            {own && <SessionTile session={own} />}
            {others.length > 0 && (
              <>
                <Text accessibilityRole="header" style={styles.band}>
                  {getLabel('OTHER_DEVICES')}
                </Text>
                <Text style={styles.note}>{getLabel('LOGOUT_ELSEWHERE_DELETES')}</Text>
              </>
            )}
            {others.map((session) => (
              <View key={session._id} style={styles.other}>
                <SessionTile
                  session={session}
                  isLocked={hasMoved}
                  onEnd={session.uuid === AppConfig.uuid ? undefined : () => end(session)}
                />
              </View>
            ))}
          </ScrollView>
        );
      }}
    </Fetched>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    band: {
      ...Typography.s,
      ...Typography.bold,
      paddingHorizontal: 16,
      paddingVertical: 8,
      backgroundColor: theme.SessionsSeparator,
      color: theme.TextSecondary,
    },
    note: { ...Typography.s, paddingHorizontal: 16, paddingTop: 12, color: theme.TextSecondary },
    other: { borderBottomWidth: 1, borderBottomColor: theme.SessionsSeparator },
  });
