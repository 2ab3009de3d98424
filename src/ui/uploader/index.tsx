import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { closeDialog } from '../dialogs';
import { Icon, Text, Touchable } from '../kit';
import { showBottomSheet } from '../sheet';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { type Formats, type OnUpload, SOURCES } from './pick';

export { choosePicture, type Formats, type OnUpload, takePicture } from './pick';

const SHEET = 'UPLOADER_SHEET';

interface SourcesProps {
  title: string;
  formats: Formats;
  onUpload: OnUpload;
}

function Sources({ title, formats, onUpload }: SourcesProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.sheet}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <View style={styles.sources}>
        {SOURCES.map(
          ({ name, label, icon, choose }) =>
            formats[name] && (
              <Touchable
                key={name}
                onPress={() => {
                  closeDialog(SHEET);
                  choose(onUpload);
                }}
                style={styles.source}
              >
                <View style={styles.disc}>
                  <Icon name={icon} size={20} color={theme.TextPrimary} />
                </View>
                <Text style={styles.label}>{getLabel(label)}</Text>
              </Touchable>
            ),
        )}
      </View>
    </View>
  );
}

/** Lets the user take or choose a photo, or choose a PDF; who thinks better of it calls nothing. */
export const showUploaderSheet = (title: string, formats: Formats, onUpload: OnUpload): void =>
  showBottomSheet({
    body: { renderable: <Sources title={title} formats={formats} onUpload={onUpload} /> },
    butConfig: { mkey: SHEET, container: { width: '100%' } },
  });

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    sheet: { gap: 24, paddingBottom: 16 },
    title: { ...Typography.l, ...Typography.bold, color: theme.Primary },
    sources: { flexDirection: 'row', gap: 24 },
    source: { alignItems: 'center', gap: 8, minWidth: 64 },
    disc: {
      width: 55,
      height: 55,
      borderRadius: 28,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.TextSecondary,
      alignItems: 'center',
      justifyContent: 'center',
    },
    label: { ...Typography.s, color: theme.TextPrimary },
  });
