/*
 * Shows the account that keeps the rides, starts a backup or a restore, and takes in the result of
 * an upload. Backup.instance owns the chosen account and does the work, while the page holds a
 * copy in state for drawing. That copy is read again after a login has been answered and whenever
 * a restore reports progress. The result of an upload comes in by the BACKUP_UPLOAD event and ends
 * as a failure, as nothing kept, or as a new date with a report to the server.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../base/bus';
import { CL } from '../../base/services';
import { keepsBackups, NativeBL, showToast } from '../../host';
import { mayUseFiles } from '../../platform';
import { getLabel } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import * as dateTime from '../../texts/dateTime';
import { useKeyValue } from '../../ui/hooks';
import { Button, Icon, Text, TextButton, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { BackupDetails } from './api';
import { Backup } from './Backup';

/** The account as the manager knows it; a refusal is told. */
function useAccount() {
  const [account, setAccount] = useState(Backup.instance.selectedAccount);
  const showAccount = () => setAccount(Backup.instance.selectedAccount);
  // loginAndAuthorise has set selectedAccount before it resolves, to an empty string after a
  // refusal, so reading it here shows the outcome and not the account that was tried.
  const onAnswer = (isIn: boolean) => {
    if (!isIn) Backup.instance.showErrorAlert(getLabel('G_SIGN_IN_ERR'));
    showAccount();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens
  useEffect(() => {
    // The calls are nested so that the account is looked up only after the answer about a running
    // upload, and after resetLastBackUp has been called for one.
    NativeBL.checkUploadInProgress((isRunning) => {
      if (isRunning) NativeBL.resetLastBackUp();
      NativeBL.getLastSignedInAccount((name, isSignedIn) => {
        if (name && isSignedIn) {
          Backup.instance.loginAndAuthorise(name).then(onAnswer);
          return;
        }
        // A name without a sign-in is taken over with no login, so onAnswer does not run and no
        // error appears.
        Backup.instance.selectedAccount = name;
        showAccount();
      });
    });
  }, []);
  // Whoever restores without an account chooses one on the way.
  useEvents({ RESTORE_PROGRESS: showAccount });
  return { account, choose: () => Backup.instance.showAccountSelection(onAnswer) };
}

async function backUp(): Promise<void> {
  if (!(await mayUseFiles('BACKUP_STORAGE_PERM_ERR'))) return;
  // startBackup does not look at the account itself, so the check has to stand here.
  if (Backup.instance.selectedAccount) Backup.instance.startBackup();
  else Backup.instance.showErrorAlert(getLabel('SELECT_G_ACC_PROMPT'));
}

/**
 * Without a first callback the seven days of quiet do not count: a question answered an hour ago,
 * 3,600,000 ms against 604,800,000, is still asked again when the user taps.
 */
const restore = () =>
  Backup.instance.showRestoreDialog(undefined, () => showToast(getLabel('ALREADY_UPTO_DATE')));

function detailsOf(data: string): BackupDetails | undefined {
  try {
    return JSON.parse(data);
  } catch (error) {
    CL.logException('Exception in parsing backup uploaded data: ', error);
    return undefined;
  }
}

/** The account that keeps the user's rides, and the ways there and back. */
function AccountBackup() {
  const { theme, styles } = useTheme(makeStyles);
  const { account, choose } = useAccount();
  const [lastBackup, keepLastBackup] = useKeyValue(REALM_KEY_VALUE_KEYS.LAST_BACK_UP_TS);
  useEvents({
    BACKUP_UPLOAD([upload]) {
      const details = upload?.data ? detailsOf(upload.data) : undefined;
      // Missing data and data that cannot be parsed end alike, in onFailure, which also closes the
      // loader.
      if (!details) {
        Backup.instance.onFailure();
        return;
      }
      // Only an empty list means that nothing was kept; when vehDtls is absent the backup counts.
      // The check comes before the date is stored, so an empty backup leaves the last date as it
      // was.
      if (details.vehDtls?.length === 0) {
        Backup.instance.onNothingKept();
        return;
      }
      keepLastBackup(details.ts);
      Backup.instance.sendBackUpDetails(details);
    },
  });
  return (
    <View style={styles.page}>
      <Text style={styles.title}>{`${getLabel('GOOGLE_BACKUP')}:`}</Text>
      <Touchable
        accessibilityLabel={[getLabel('SELECT_ACC'), account].filter(Boolean).join(': ')}
        onPress={choose}
        style={styles.account}
      >
        <Text style={styles.name}>{account || getLabel('SELECT_ACC')}</Text>
        <Icon name="edit" size={20} color={theme.Primary} />
      </Touchable>
      {lastBackup !== null && (
        <Text style={styles.last}>
          {`${getLabel('LAST_DATA_SYNC')}: ${dateTime.stampToDate(lastBackup, false, true)}`}
        </Text>
      )}
      <Button title={getLabel('BACK_UP_BUT')} onPress={backUp} containerStyle={styles.button} />
      <TextButton title={getLabel('RESTORE')} titleColor={theme.Primary} onPress={restore} />
    </View>
  );
}

export function BackupPage() {
  const { styles } = useTheme(makeStyles);
  // AccountBackup is a component of its own so that its hooks, and the native calls they make on
  // opening, do not run where no backups are kept.
  if (keepsBackups) return <AccountBackup />;
  return (
    <View style={styles.page}>
      <Text style={styles.last}>{getLabel('NO_BACKUPS_HERE')}</Text>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { padding: 16 },
    title: { ...Typography.l, ...Typography.bold },
    account: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 44 },
    name: { ...Typography.l, flex: 1, color: theme.TextSecondary },
    last: { ...Typography.m, color: theme.TextSecondary },
    button: { marginTop: 32, marginBottom: 8 },
  });
