import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { Palette, Typography } from '../../../ui/theme';
import { inkOf } from './ink';

interface TooltipRowProps {
  /** Each in the colour of its bar. */
  values: readonly { text: string; color: string }[];
  onPress: () => void;
}

/** The values of the bars that are looked at; leads to what happened then. */
export const TooltipRow = ({ values, onPress }: TooltipRowProps) => (
  <Touchable hitSlop={8} onPress={onPress} style={styles.row}>
    {values.map(({ text, color }, i) => (
      <Fragment key={text}>
        {i > 0 && <View style={styles.rule} />}
        {/* The ground of a tooltip is dark in every theme. */}
        <Text style={[styles.value, { color: inkOf(color, true) }]}>{text}</Text>
      </Fragment>
    ))}
    <Icon name="arrsmallright" size={10} color={Palette.White60} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    paddingHorizontal: 4,
  },
  value: { ...Typography.xs, ...Typography.medium, flexShrink: 1 },
  rule: {
    width: 0.5,
    height: 12,
    marginHorizontal: 6,
    backgroundColor: Palette.White30,
  },
});
