import { ScrollView, StyleSheet, View } from 'react-native';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { MEGABYTE } from '../../store/constants';
import { Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { showUploaderSheet } from '../../ui/uploader';
import { Card } from '../folder/Card';
import { pageIcon } from '../records/record';
import type { Field } from './layouts';
import type { Page, Pages } from './rules';

/** The largest file, in MB. */
const LARGEST = 5;

/** So many slots are always there; each further one once those before it hold a page. */
const SHOWN = 2;

interface UploadProps {
  field: Field;
  pages: Pages;
  setPage: (place: number, page?: Page) => void;
}

/** The slots for the pages of a document or bill. */
export function Upload({ field, pages, setPage }: UploadProps) {
  const { styles } = useTheme(makeStyles);
  const { nm, files = [], formats = {} } = field;
  const filled = pages.filter(Boolean).length;
  const choose = (place: number) =>
    showUploaderSheet(getLabel('UPLOAD_DOCUMENT'), formats, (file, preview) => {
      if (file.size > LARGEST * MEGABYTE) showToast(getLabel('LARGE_FILE_ERR', LARGEST), true);
      else setPage(place, { name: file.name, file, preview });
    });
  return (
    <View style={styles.field}>
      <Text style={styles.title}>{nm && getLabel(nm)}</Text>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.slots}
        style={styles.row}
      >
        {files.slice(0, Math.max(SHOWN, filled + 1)).map((slot, i) => {
          const page = pages[i];
          const name = getLabel(slot.nm);
          return (
            <Card
              // biome-ignore lint/suspicious/noArrayIndexKey: a slot is its place
              key={i}
              image={page?.preview}
              icon={page ? pageIcon(page.name) : 'new-image'}
              // The servers' names for files say nothing to people.
              text={page?.file ? page.name : `${name}${slot.required && !page ? ' *' : ''}`}
              accessibilityLabel={name}
              onPress={() => choose(i)}
              onCancel={page && (() => setPage(i))}
              cancelLabel={getLabel('REMOVE_PAGE', name)}
            />
          );
        })}
      </ScrollView>
      <Text style={styles.note}>{getLabel('DOCUMENT_UPLOAD_SIZE', `${LARGEST}MB`)}</Text>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    field: { flex: 1, gap: 8 },
    title: { ...Typography.m, color: theme.TextSecondary },
    // To the edges of the page.
    row: { marginHorizontal: -16 },
    slots: { gap: 16, paddingHorizontal: 16 },
    note: { ...Typography.s, color: theme.TextSecondary },
  });
