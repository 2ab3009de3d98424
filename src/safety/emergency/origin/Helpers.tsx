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
  unwanted: readonly Helper[];
  onRefuse: (helper: Helper) => void;
}

/** What the user can do about somebody who comes. */
interface Deed {
  title: string;
  color: string;
  disabled?: boolean;
  onPress: () => void;
}

/** Who is coming; the user can call them, or want no help from them. */
export function Helpers({ helpers, unwanted, onRefuse }: HelpersProps) {
  const { theme, styles } = useTheme(makeStyles);
  const call = ({ cmob }: Helper) => {
    CL.logCustom(CL.analyticsEvents.button_click.call_responder_origin);
    openDialer(cmob);
  };
  const button = (helper: Helper, { color, ...deed }: Deed) => (
    <Button
      accessibilityLabel={`${deed.title}: ${nameOf(helper)}`}
      titleStyle={[styles.title, !deed.disabled && { color: Palette.PureWhite }]}
      style={[styles.button, !deed.disabled && { backgroundColor: color, borderColor: color }]}
      {...deed}
    />
  );
  return (
    <ScrollView style={styles.list}>
      {helpers.map((helper, i) => (
        <View key={helper.uid} style={[styles.row, i > 0 && styles.ruled]}>
          <Person name={nameOf(helper)} note={getLabel('EMER_ALERT_HELP_ACC')}>
            <View style={styles.buttons}>
              {button(helper, {
                title: getLabel('CALL'),
                color: theme.SuccessTertiary,
                onPress: () => call(helper),
              })}
              {button(helper, {
                title: getLabel('EMER_ALERT_REFUSE'),
                color: theme.ErrorPrimary,
                disabled: unwanted.includes(helper),
                onPress: () => onRefuse(helper),
              })}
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
    title: Typography.s,
  });
