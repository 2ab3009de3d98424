import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { showToast } from '../../host';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { showWorkDialog } from '../../ui/dialogs';
import { showFile } from '../../ui/files';
import { useTables } from '../../ui/hooks';
import { Spinner, Text, TextButton } from '../../ui/kit';
import { useLeaveWhen, useNavigation, useParams } from '../../ui/navigation';
import { card, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Documents } from '../Documents';
import { Card } from '../folder/Card';
import { HeaderOptions } from '../folder/HeaderOptions';
import { FIELD_TYPES, type Field, getLogName, layoutsOf } from '../form/layouts';
import { handleEditFile } from '../form/open';
import { billAddress } from '../records/pictures';
import { isDocument, nameOf, pageIcon, type Stored, storedRecord } from '../records/record';
import { shownIn } from './fields';
import { pageOf } from './pages';

const log = (record: Stored, what: string) =>
  CL.logCustom(`${CL.analyticsEvents.button_click.document_folder}_${getLogName(record)}_${what}`);

/** Asks before something goes for good, and tells analytics of the answer. */
const askToRemove = (
  record: Stored,
  what: 'del_viw' | 'rm_rmndr',
  question: Omit<Parameters<typeof showWorkDialog>[0], 'onNo'>,
) => {
  log(record, `tap_${what}`);
  showWorkDialog({
    ...question,
    onNo: () => log(record, `cnc_${what}`),
    work() {
      log(record, `cnf_${what}`);
      return question.work();
    },
  });
};

const removeReminder = (record: Stored) =>
  askToRemove(record, 'rm_rmndr', {
    mkey: 'removeReminder',
    title: getLabel('REMOVE_SERVICE_REMINDER'),
    text: getLabel('REMINDER_DELETE_CONFIRM'),
    yes: getLabel('REMOVE_BUTTON'),
    async work() {
      const emptied = { idx: record.idx, durReminder: '', dstReminder: '' };
      const isGone = didWork(await Documents.instance.uploadBill(emptied));
      if (isGone) showToast(getLabel('REMOVED_REMINDER'));
      return isGone;
    },
  });

function Entry({ field, record }: { field: Field; record: Stored }) {
  const { theme, styles } = useTheme(makeStyles);
  const shown = shownIn(field, record);
  if (!shown) return null;
  return (
    <View style={styles.entry}>
      <Text style={styles.name}>{field.nm && getLabel(field.nm)}</Text>
      <Text style={[styles.value, shown.isOver && { color: theme.ErrorPrimary }]}>
        {shown.text}
      </Text>
      {field.type === FIELD_TYPES.REMINDER && !shown.isOver && (
        <TextButton
          title={getLabel('REMOVE_REMINDER')}
          titleColor={theme.Primary}
          onPress={() => removeReminder(record)}
        />
      )}
    </View>
  );
}

/** The pages, each of which opens. */
function Pages({ record }: { record: Stored }) {
  const { theme } = useTheme();
  const [opening, setOpening] = useState<number>();
  const open = async (place: number) => {
    log(record, 'gallery');
    setOpening(place);
    const answer = await pageOf(record, place);
    setOpening(undefined);
    if (!didWork(answer)) return;
    await showFile(answer.data, getLabel('PAGE_X', place + 1)).catch((error) => {
      CL.logException('A page can’t be shown', error);
      showToast(getLabel('SOMETHING_WRONG'), true);
    });
  };
  return (
    <ScrollView horizontal contentContainerStyle={styles.pages} style={styles.row}>
      {record.files.map((name, i) => (
        <View key={name}>
          <Card
            accessibilityLabel={getLabel('PAGE_X', i + 1)}
            image={(isDocument(record) ? record.thumbnails[i] : billAddress(name)) || undefined}
            icon={pageIcon(name)}
            onPress={opening === undefined ? () => open(i) : undefined}
          />
          {opening === i && (
            <View style={styles.veil}>
              <Spinner color={theme.Primary} />
            </View>
          )}
        </View>
      ))}
    </ScrollView>
  );
}

/** One document or bill: what is known of it, and its pages. */
export function ViewDocument() {
  const { idx, document = false } = useParams<'ViewDocument'>();
  const navigation = useNavigation();
  const { setOptions, popTo } = navigation;
  const { styles: own } = useTheme(makeStyles);
  const { bottom } = useSafeAreaInsets();
  const [isLeaving, setLeaving] = useState(false);
  useTables(document ? 'Documents' : 'Bills');
  const record = storedRecord(idx, document);
  useLeaveWhen(!record && !isLeaving);

  const remove = (shown: Stored) =>
    askToRemove(shown, 'del_viw', {
      mkey: 'deleteDocument',
      title: getLabel('DELETE_X', nameOf(shown)),
      text: getLabel('CONFIRM_DELETE_DOCUMENT'),
      yes: getLabel('DELETE_HEADER'),
      async work() {
        setLeaving(true);
        const isGone = didWork(await Documents.instance.deleteUserDocument(idx, !document));
        if (isGone) {
          EE.emitEvent(EVENT_TYPES[document ? 'DELETED_DOCUMENT' : 'DELETED_BILL'], shown);
          popTo('Documents');
        }
        // Whoever has opened another page meanwhile comes back to this one.
        setLeaving(false);
        return isGone;
      },
    });
  const edit = (shown: Stored) => {
    log(shown, 'edit_viw');
    handleEditFile(shown, navigation);
  };
  const title = record && nameOf(record);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the buttons need no more of the record than its id
  useEffect(() => {
    if (!record) return;
    setOptions({
      title,
      headerRight: () => (
        <HeaderOptions onEdit={() => edit(record)} onDelete={() => remove(record)} />
      ),
    });
  }, [setOptions, title, idx]);

  if (!record) return null;
  const { view } = layoutsOf(record.type);
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
      <View style={own.card}>
        {view.map((row) => (
          <View key={row[0]?.key} style={styles.line}>
            {row.map((field) => (
              <Entry key={field.key} field={field} record={record} />
            ))}
          </View>
        ))}
      </View>
      <Text accessibilityRole="header" style={own.heading}>
        {getLabel('DOCUMENT_IMAGES')}
      </Text>
      <Pages record={record} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  row: { flexGrow: 0, marginHorizontal: -16 },
  pages: { gap: 16, paddingHorizontal: 16 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: '#00000080',
  },
});

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: card(theme),
    entry: { flexShrink: 1, alignItems: 'flex-start', gap: 4 },
    name: { ...Typography.s, color: theme.TextSecondary },
    value: { ...Typography.m, ...Typography.medium, color: theme.TextPrimary },
    heading: { ...Typography.m, ...Typography.bold, marginTop: 8 },
  });
