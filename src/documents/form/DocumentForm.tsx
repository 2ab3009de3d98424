import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { showToast } from '../../host';
import { didWork } from '../../net';
import { getLabel, type Values } from '../../store';
import { useRows } from '../../ui/hooks';
import { Button, FloatingLabelText, Icon, Spinner, Text } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { FloatingLabelDate } from '../../ui/pickers';
import { Shield } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { billAddress } from '../records/pictures';
import { isDocument, type Stored, storedRecord } from '../records/record';
import { forgetReplaced } from '../viewer/pages';
import { FIELD_TYPES, type Field, FORM_FIXED_VALUES, getLogName, layoutsOf } from './layouts';
import { Reminder } from './Reminder';
import {
  changesOf,
  changeValue,
  type FormValues,
  type Page,
  type Pages,
  startValues,
  typed,
  validateForm,
  wholeRupees,
} from './rules';
import { Upload } from './Upload';
import { useSending } from './useSending';

const KEYS = ['durReminder', 'dstReminder'];

/** The record's own values of what the form asks for. */
function valuesOf(record: Stored | undefined, type: number): FormValues {
  const keys = layoutsOf(type)
    .form.flat()
    .flatMap(({ key, type: kind }) => (kind === FIELD_TYPES.REMINDER ? KEYS : key));
  const fields: FormValues = record ? { ...record } : {};
  return startValues(
    Object.fromEntries(keys.filter((key) => key !== 'files').map((key) => [key, fields[key]])),
  );
}

const pagesOf = (record: Stored | undefined): Pages =>
  (record?.files ?? []).map((name, i) => {
    const thumbnail = record && isDocument(record) ? record.thumbnails[i] : billAddress(name);
    return { name, preview: thumbnail || undefined };
  });

interface EntryProps {
  field: Field;
  values: FormValues;
  pages: Pages;
  vehicle?: Values<'Bikes'>;
  onChange: (value: unknown, key: string) => void;
  setPage: (place: number, page?: Page) => void;
}

function Entry({ field, values, pages, vehicle, onChange, setPage }: EntryProps) {
  const { theme } = useTheme();
  const { key, nm, type, required, isPast, keyboardType, prefix, icon } = field;
  const title = nm ? getLabel(nm) : '';
  if (!type) return <View style={styles.spacer} />;
  if (type === FIELD_TYPES.UPLOAD) return <Upload field={field} pages={pages} setPage={setPage} />;
  if (type === FIELD_TYPES.REMINDER) {
    if (!vehicle) return null;
    return <Reminder title={title} values={values} vehicle={vehicle} onChange={onChange} />;
  }
  if (type === FIELD_TYPES.DATE) {
    return (
      <FloatingLabelDate
        title={title}
        required={required}
        value={Number(values[key]) || 0}
        maxDate={isPast ? Date.now() : undefined}
        onChange={(date) => onChange(date, key)}
      />
    );
  }
  return (
    <FloatingLabelText
      title={title}
      required={required}
      keyboardType={keyboardType}
      prefix={prefix}
      trailingIcon={
        icon ? () => <Icon name={icon} size={10} color={theme.TextSecondary} /> : undefined
      }
      value={String(values[key] ?? '')}
      onChangeText={(text) => onChange(typed(field, text), key)}
    />
  );
}

/** Below a document: it is safe with us. */
function Commitment() {
  const { styles: own } = useTheme(makeStyles);
  return (
    <View style={styles.commitment}>
      <Text style={own.promise}>{getLabel('COMMITMENT')}</Text>
      <View style={styles.safe}>
        <View style={styles.shield}>
          <Shield width={20} height={20} />
        </View>
        <Text style={own.note}>{getLabel('DOCUMENTS_ENCRYPTED_TEXT')}</Text>
      </View>
    </View>
  );
}

/** What does not fit together in a bill. */
function flawIn({ billDt, warrDt }: FormValues) {
  if (Number(billDt) > Date.now()) return getLabel('BILLING_DATE_PAST_ERROR');
  if (warrDt && Number(warrDt) < Number(billDt)) return getLabel('EXPIRY_DATE_GREATER_WARNING');
  return undefined;
}

/** Enters a document or a bill, or changes a stored one. */
export function DocumentForm() {
  const { type, title, document = false, vid, idx } = useParams<'DocumentForm'>();
  const { theme, styles: own } = useTheme(makeStyles);
  const { bottom } = useSafeAreaInsets();
  const { goBack, popTo, setOptions } = useNavigation();
  const [before] = useState(() => {
    const record = storedRecord(idx, document);
    return { values: valuesOf(record, type), files: record?.files ?? [], pages: pagesOf(record) };
  });
  const fixed = FORM_FIXED_VALUES[type] ?? {};
  const [values, setValues] = useState<FormValues>({ ...before.values, ...fixed });
  const [pages, setPages] = useState<Pages>(before.pages);
  const [isSaving, setSaving] = useState(false);
  const { send, tried } = useSending(document, before.files);
  const vehicle = useRows('Bikes', 'idx == $0', vid ?? 0).at(0);
  const { form } = layoutsOf(type);
  useEffect(() => setOptions({ title }), [setOptions, title]);

  const change = (value: unknown, key: string) =>
    setValues((latest) => changeValue(latest, key, value, !!idx));
  const setPage = (place: number, page?: Page) =>
    setPages((latest) => {
      const next = Array.from({ length: Math.max(latest.length, place + 1) }, (_, i) => latest[i]);
      next[place] = page;
      return next;
    });

  const save = async () => {
    const { document_folder } = CL.analyticsEvents.button_click;
    CL.logCustom(`${document_folder}_frm_cnf_${idx ? 'edt' : 'add'}_${getLogName({ type })}`);
    const flaw = flawIn(values);
    if (flaw) return showToast(flaw, true);
    const changes = changesOf(before, values, pages);
    // What was taken back may have got to the servers.
    if (idx && !changes && !tried.current) return goBack();
    const { pull, files } = changes ?? { pull: [], files: [] };
    setSaving(true);
    const fields = {
      ...wholeRupees(values),
      type,
      ...(idx && { idx, pull }),
      ...(vid && { vid }),
    };
    const thumbnails = pages.flatMap((page) => (page?.file ? (page.preview ?? null) : []));
    const answer = await send(fields, files, thumbnails);
    setSaving(false);
    if (!didWork(answer)) return;
    const stored = storedRecord(idx, document);
    if (stored) forgetReplaced(stored, pull);
    EE.emitEvent(EVENT_TYPES.DOCUMENTS_POPULATED);
    popTo('Documents');
  };

  const entry = { values, pages, vehicle: vehicle?.toJSON(), onChange: change, setPage };
  const isReady = validateForm(form, values, pages) && !isSaving;
  return (
    <View style={styles.page}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {form.map((row) => {
          const asked = row.filter(({ key }) => !(key in fixed));
          if (!asked.length) return null;
          return (
            <View key={row[0]?.key} style={styles.row}>
              {asked.map((field) => (
                <Entry key={field.key} field={field} {...entry} />
              ))}
            </View>
          );
        })}
        {document && <Commitment />}
      </ScrollView>
      <View style={[own.foot, { paddingBottom: 16 + bottom }]}>
        <Button
          accessibilityLabel={getLabel(idx ? 'SAVE_CHANGES' : 'ADD_DOCUMENT')}
          title={isSaving ? undefined : getLabel(idx ? 'SAVE_CHANGES' : 'ADD_DOCUMENT')}
          disabled={!isReady}
          onPress={save}
          style={styles.button}
        >
          {isSaving && <Spinner color={theme.TextSecondary} />}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 20, padding: 16, paddingBottom: 32 },
  row: { flexDirection: 'row', gap: 16 },
  // The date beside it keeps a good half, as its name is long in some languages.
  spacer: { flex: 0.6, height: 40 },
  button: { height: 48 },
  commitment: { gap: 16, marginTop: 24 },
  shield: { flexShrink: 0 },
  safe: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    promise: { ...Typography.bold, fontSize: 36, lineHeight: 42, color: theme.TextSecondary },
    note: { ...Typography.s, flexShrink: 1, color: theme.TextSecondary },
    foot: {
      justifyContent: 'center',
      minHeight: 80,
      paddingTop: 16,
      paddingHorizontal: 16,
      backgroundColor: theme.BackgroundQuaternary,
    },
  });
