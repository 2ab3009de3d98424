import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { alertDialog } from '../../../base/services';
import { AppConfig } from '../../../host/config';
import { getLabel } from '../../../store';
import { Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { endSession, fetchSessions, type Session } from './api';
import { inOrder } from './rules';
import { SessionTile } from './SessionTile';

/** When a session has gone, the next one lies under the finger: so long nothing can be ended, in ms. */
const PAUSE = 500;

const tell = (text: string) => alertDialog({ title: getLabel('NOTE_LABEL'), body: { text } });

function useSessions() {
  const [sessions, setSessions] = useState<readonly Session[]>([]);
  const [failure, setFailure] = useState(getLabel('ERR_NO_SESSION_FOUND'));
  useEffect(() => {
    fetchSessions().then((answer) => {
      if (answer.ok) setSessions(inOrder(answer.data));
      else setFailure(answer.text);
    });
  }, []);
  const [hasMoved, setMoved] = useState(false);
  const end = async (session: Session) => {
    if (!session.uuid) {
      tell(getLabel('CLOSE_SESSION'));
      return;
    }
    const answer = await endSession(session);
    if (!answer.ok) {
      tell(answer.text);
      return;
    }
    setSessions((all) => all.filter((other) => other !== session));
    setMoved(true);
    setTimeout(setMoved, PAUSE, false);
  };
  return { sessions, failure, hasMoved, end };
}

/** Every phone and browser where the account is signed in, this one first. */
export function UserSessions() {
  const { styles } = useTheme(makeStyles);
  const { sessions, failure, hasMoved, end } = useSessions();
  const own = sessions.find(({ uuid }) => uuid === AppConfig.uuid);
  const others = sessions.filter((session) => session !== own);
  if (!sessions.length) {
    return (
      <Text accessibilityRole="alert" style={styles.failure}>
        {failure}
      </Text>
    );
  }
  return (
    <ScrollView>
      {own && <SessionTile session={own} />}
      {others.length > 0 && (
        <Text accessibilityRole="header" style={styles.band}>
          {getLabel('OTHER_DEVICES')}
        </Text>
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
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    failure: {
      ...Typography.m,
      lineHeight: 20,
      margin: 32,
      textAlign: 'center',
      color: theme.Error,
    },
    band: {
      ...Typography.s,
      ...Typography.bold,
      paddingHorizontal: 16,
      paddingVertical: 8,
      backgroundColor: theme.SessionsSeparator,
      color: theme.TextSecondary,
    },
    other: { borderBottomWidth: 1, borderBottomColor: theme.SessionsSeparator },
  });
