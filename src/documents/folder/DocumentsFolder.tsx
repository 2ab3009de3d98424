import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { DashedLine } from '../../ui/kit';
import { HeaderPage } from '../../ui/page/HeaderPage';
import { useTheme } from '../../ui/theme';
import { Personal } from './Personal';
import { Vehicle } from './Vehicle';

/** All of the user's papers: their own, and those of one vehicle at a time. */
export function DocumentsFolder() {
  const { theme } = useTheme();
  return (
    <HeaderPage label={getLabel('DOCUMENT_FOLDER')} note={getLabel('DOCUMENTS_ENCRYPTED_TEXT')}>
      <View style={[styles.band, { backgroundColor: theme.BackgroundQuaternary }]} />
      <Personal />
      <DashedLine dashWidth={6} spacing={10} color={theme.Quaternary} style={styles.line} />
      <Vehicle />
    </HeaderPage>
  );
}

const styles = StyleSheet.create({
  // The header's ground goes on behind the first shelf.
  band: {
    position: 'absolute',
    top: 36,
    left: 0,
    right: 0,
    height: 180,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
  },
  line: { marginVertical: 24 },
});
