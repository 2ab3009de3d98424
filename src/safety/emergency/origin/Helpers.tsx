import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { openDialer } from '../../../platform';
import { getLabel } from '../../../store';
import { Button } from '../../../ui/kit';
import { Palette, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Person } from '../Person';
import { type Helper, nameOf } from '../people';

interface HelpersProps {
  helpers: readonly Helper[];
  onRefuse: (helper: Helper) => void;
}

/** Who is coming; the user can call them, or want no help from them. */
export function Helpers({ helpers, onRefuse }: HelpersProps) {
  const { theme, styles } = useTheme(makeStyles);
  const call = ({ cmob }: Helper) => {
    CL.logCustom(CL.analyticsEvents.button_click.call_responder_origin);
    openDialer(cmob);
  };
  const button = (title: string, color: string, name: string, onPress: () => void) => (
    <Button
      title={title}
      accessibilityLabel={`${title}: ${name}`}
      titleStyle={styles.title}
      style={[styles.button, { backgroundColor: color, borderColor: color }]}
      onPress={onPress}
    />
  );
  return (
    <ScrollView style={styles.list}>
      {helpers.map((helper, i) => (
        <View key={helper.uid} style={[styles.row, i > 0 && styles.ruled]}>
          <Person name={nameOf(helper)} note={getLabel('EMER_ALERT_HELP_ACC')}>
            <View style={styles.buttons}>
              {button(getLabel('CALL'), theme.SuccessTertiary, nameOf(helper), () => call(helper))}
              {button(getLabel('EMER_ALERT_REFUSE'), theme.ErrorPrimary, nameOf(helper), () =>
                onRefuse(helper),
              )}
            </View>
          </Person>
        </View>
      ))}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    list: { flexGrow: 0, flexShrink: 1 },
    row: { paddingVertical: 8 },
    ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: theme.BorderPrimary },
    buttons: { width: 104, gap: 10 },
    button: { height: 34 },
    title: { ...Typography.s, color: Palette.PureWhite },
  });
