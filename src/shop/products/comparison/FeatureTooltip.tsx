/*
 * Opens a small hint over the page and remembers in the store when it did. Opening and closing
 * meet through one key, so the hint can be closed by its own button or from outside.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL, MC } from '../../../base/services';
import { getLabel, Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { stampToDate } from '../../../texts/dateTime';
import { Text, TextButton } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

const KEY = 'featureTooltip';
const { SHOW_TOOLTIP } = REALM_KEY_VALUE_KEYS;

function Tooltip() {
  const { theme, styles } = useTheme(makeStyles);
  const { width, height } = useWindowDimensions();
  // The place follows the window, not the table: at 400 by 800 the hint is 240 wide and starts 368
  // from the top.
  return (
    <View style={[styles.place, { top: 0.46 * height, width: 0.6 * width }]}>
      <View style={styles.tip} />
      <View style={styles.box}>
        <Text style={styles.text}>{getLabel('DISCOVER_ABOUT_FEATURES')}</Text>
        <TextButton
          title={getLabel('CLOSE')}
          titleColor={theme.Primary}
          customId={CL.analyticsEvents.button_click.toolTipClose_HomeDemo}
          onPress={closeTooltip}
        />
      </View>
    </View>
  );
}

export const closeTooltip = (): void => MC.close(KEY);

/** Tells, once a day, that there is more to know about each feature. */
export function showTooltip(): void {
  const now = Date.now();
  const shown = Realm.getValueFromKeyValue(SHOW_TOOLTIP)?.date;
  // Compares calendar days, not hours: shown at 23:50, it may show again at 00:10.
  if (shown && stampToDate(shown) === stampToDate(now)) return;
  Realm.setKeyValue(SHOW_TOOLTIP, { date: now });
  MC.open({
    key: KEY,
    style: { padding: 0, backgroundColor: 'rgba(0,0,0,0.25)' },
    content: <Tooltip />,
  });
}

/**
 * The tip is a box without width. Its side borders of 8 are transparent and only the bottom one is
 * coloured, which leaves a triangle 16 wide and 8 high, pointing up.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    place: { position: 'absolute', left: 32 },
    tip: {
      width: 0,
      marginLeft: 16,
      borderWidth: 8,
      borderTopWidth: 0,
      borderColor: theme.Transparent,
      borderBottomColor: theme.TooltipBackground,
    },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingVertical: 4,
      paddingHorizontal: 12,
      borderRadius: 8,
      backgroundColor: theme.TooltipBackground,
    },
    text: { ...Typography.m, flex: 1 },
  });
