/*
 * Opens a bottom sheet in which several ride labels can be ticked, and hands the result to a
 * callback. The sheet starts from the labels passed in and keeps changes in its own state, so they
 * get out only through the apply button. Closing it in another way drops them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { closeDialog } from '../../../ui/dialogs';
import { Icon, Text, TextButton } from '../../../ui/kit';
import { showBottomSheet } from '../../../ui/sheet';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Labels } from './Labels';

/**
 * The sheet is shown under this key and closed by it, so both places must use the same one.
 */
const KEY = 'rideLabel';

interface FilterProps {
  first: readonly string[];
  onApply: (labels: string[]) => void;
}

function Filter({ first, onApply }: FilterProps) {
  const { theme, styles } = useTheme(makeStyles);
  // The prop only seeds the state; a later change of it would not reach a sheet that is open.
  const [chosen, setChosen] = useState(first);
  const close = () => closeDialog(KEY);
  // A ticked label is taken out, another is added at the end. From ["Bus"], a press on "Cab" gives
  // ["Bus", "Cab"], and then one on "Bus" gives ["Cab"]. A new array is made each time, as React
  // would skip the render for the same one.
  const toggle = (label: string) =>
    setChosen(
      chosen.includes(label) ? chosen.filter((other) => other !== label) : [...chosen, label],
    );
  const apply = () => {
    CL.logCustom(CL.analyticsEvents.button_click.apply_filters);
    close();
    // The copy gives the caller a list it may change. It can be empty, since clearing all only
    // empties the state and still has to be applied.
    onApply([...chosen]);
  };
  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={[Typography.l, Typography.bold]}>
          {getLabel('FILTER_BY_TAGS')}
        </Text>
        <Icon
          name="cancel"
          size={20}
          color={theme.TextSecondary}
          accessibilityLabel={getLabel('CLOSE_VIEW')}
          onPress={close}
        />
      </View>
      <Labels role="checkbox" chosen={chosen} onPress={toggle} />
      <View style={styles.actions}>
        {chosen.length > 0 && (
          <TextButton
            title={getLabel('CLEAR_ALL')}
            titleStyle={{ color: theme.TextSecondary }}
            onPress={() => setChosen([])}
          />
        )}
        <TextButton
          title={getLabel('APPLY_FILTER')}
          titleStyle={{ color: theme.Primary }}
          onPress={apply}
        />
      </View>
    </View>
  );
}

/** Asks which labels a ride must have to be shown; nothing changes unless the user says so. */
export const openRideLabelFilterModal = (
  { preLabels = [] }: { preLabels?: readonly string[] },
  onApply: (labels: string[]) => void,
): void =>
  showBottomSheet({
    noBar: true,
    dismissable: true,
    body: { renderable: <Filter first={preLabels} onApply={onApply} /> },
    butConfig: { mkey: KEY },
  });

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    sheet: { gap: 16 },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingBottom: 12,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: theme.BorderPrimary,
    },
    actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 24 },
  });
