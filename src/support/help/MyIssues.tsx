/*
 * Lists the user's issues, each as a tile that opens its details and offers a callback. The issues
 * come from `useUserIssues`, while the fetch on opening only tells whether asking the server went
 * well. Issues that are already there are therefore shown at once, whatever becomes of the fetch.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Answer } from '../../net';
import { getLabel } from '../../store';
import { stampToDate } from '../../texts/dateTime';
import { useFetched } from '../../ui/hooks';
import { Button, Fetched, Icon, Text, Touchable } from '../../ui/kit';
import { card, good, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { type UserIssue, Users } from '../../users';
import { IssueTileRow } from './IssueTileRow';
import { scheduleCallback, showDetails } from './issueDialogs';
import { vehicleOf } from './rules';
import { useUserIssues } from './useUserIssues';

/**
 * Turns the plain success or failure of `getIssues` into the `Answer` that `useFetched` works
 * with. `true` stands for success only; the list is not part of it.
 */
const fetchIssues = async (): Promise<Answer<true>> =>
  (await Users.instance.getIssues())
    ? { ok: true, data: true }
    : { ok: false, text: getLabel('UNABLE_TO_CONNECT') };

/**
 * The callback button lies outside the touchable part, so pressing it doesn't open the details
 * too. Once a callback is requested, a text takes its place and no second one can be asked for
 * here.
 */
function IssueTile({ issue }: { issue: UserIssue }) {
  // Kept whole as well as taken apart, because `good` needs the whole look to choose its colour.
  const look = useTheme(makeStyles);
  const { theme, styles } = look;
  return (
    <View style={styles.tile}>
      <Touchable onPress={() => showDetails(issue)} style={styles.issue}>
        <View style={styles.rows}>
          {issue.closed && (
            <Text style={[styles.reminder, { color: good(look) }]}>
              {getLabel('FEEDBACK_REMINDER')}
            </Text>
          )}
          <IssueTileRow caption={getLabel('DATE')} value={stampToDate(issue.cdt)} />
          <IssueTileRow caption={getLabel('ISSUE_ID_LABEL')} value={issue.idx} />
          <IssueTileRow caption={getLabel('ISSUE_SUBJECT')} value={issue.title} />
          <IssueTileRow caption={getLabel('VEHICLE')} value={vehicleOf(issue)} />
        </View>
        <Icon name="arrsmallright" size={12} color={theme.TextSecondary} />
      </Touchable>
      {issue.cbRequested ? (
        <Text style={styles.requested}>{getLabel('CB_ALREADY_REQ')}</Text>
      ) : (
        <Button title={getLabel('SCHEDULE_CB_LABEL')} onPress={() => scheduleCallback(issue)} />
      )}
    </View>
  );
}

/** What the user has asked support, and how far it has come. */
export function MyIssues() {
  const { styles } = useTheme(makeStyles);
  const issues = useUserIssues();
  const fetched = useFetched(fetchIssues);
  // An empty list proves nothing until the fetch has succeeded. Before that the state of the fetch
  // is passed on, so "no active issues" is not claimed too early; with one issue in hand, the list
  // is shown even if the fetch fails.
  const isKnown = issues.length > 0 || fetched.data;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Fetched
        of={isKnown ? { data: issues } : { ...fetched, data: undefined }}
        none={getLabel('NO_ACTIVE_ISSUES')}
      >
        {(known) => known.map((issue) => <IssueTile key={issue.idx} issue={issue} />)}
      </Fetched>
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flexGrow: 1, gap: 16, padding: 16 },
    tile: card(theme),
    issue: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    rows: { flex: 1, gap: 4 },
    reminder: { ...Typography.m, ...Typography.bold, marginBottom: 4 },
    requested: { ...Typography.m, color: theme.TextSecondary },
  });
