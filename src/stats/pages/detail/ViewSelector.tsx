/*
 * A chip that names the current step of the chart and opens a menu of the others. The choice
 * itself lives with the parent: selected comes in, onChange goes out, and the chip changes its
 * text only once the parent passes a new value. Steps that do not fit the range stay in the menu
 * but are disabled.
 */
import { useRef } from 'react';
import { StyleSheet, type View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { GRAPH_FLAVOURS } from '../../../store/constants';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { showModalDropdown } from '../../../ui/menu';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { Flavour } from '../../range/flavours';
import { flavourName } from './texts';

interface ViewSelectorProps {
  /** What can be chosen for the range that is shown. */
  options: readonly Flavour[];
  selected: Flavour;
  onChange: (flavour: Flavour) => void;
}

/** Chooses what a bar of the chart stands for. */
export function ViewSelector({ options, selected, onChange }: ViewSelectorProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Passed to the dropdown, so it has to sit on the chip that opens it.
  const chip = useRef<View>(null);
  const events = CL.analyticsEvents.button_click;

  // The selected step is never disabled, even if options lacks it. With day and week on offer and
  // month selected, month is coloured and enabled, while year is disabled.
  const optionFor = (flavour: Flavour) => {
    const isSelected = flavour === selected;
    const isOffered = options.includes(flavour);
    return {
      text: flavourName(flavour),
      disabled: !isSelected && !isOffered,
      ...(isSelected && { color: theme.Primary }),
      onPress: () => {
        // Choosing the current step again is neither logged nor reported, so the parent has
        // nothing to reload.
        if (isSelected) return;
        CL.logCustom(events.stat_flavour_select);
        onChange(flavour);
      },
    };
  };
  const open = () => {
    CL.logCustom(events.stat_flavour_dropdown);
    // The entries are built at the moment of opening, from the props of the latest render.
    showModalDropdown(Object.values(GRAPH_FLAVOURS).map(optionFor), chip, null, null, {
      bgColor: theme.CardSenary,
      textColor: theme.TextPrimary,
      style: styles.menu,
    });
  };

  return (
    <Touchable
      ref={chip}
      accessibilityLabel={getLabel('GRAPH_STEPS', flavourName(selected))}
      hitSlop={8}
      onPress={open}
      style={styles.chip}
    >
      <Icon name="line-graph" size={14} color={theme.TextSecondary} />
      <Text style={styles.text}>{flavourName(selected)}</Text>
      <Icon name="dropdown-1" size={8} color={theme.TextSecondary} />
    </Touchable>
  );
}

/**
 * Shared by the chip and its menu, so that both are equally wide.
 */
const WIDTH = 130;

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      width: WIDTH,
      minHeight: 32,
      paddingHorizontal: 10,
      borderRadius: 8,
      backgroundColor: theme.CardSeptenary,
    },
    text: { ...Typography.s, ...Typography.medium, color: theme.TextSecondary },
    menu: { width: WIDTH },
  });
