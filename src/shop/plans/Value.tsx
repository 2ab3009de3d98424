/*
 * Draws one plan value by its type: a boolean becomes a Mark, everything else a text. The number 0
 * is therefore written out as 0, while undefined leaves the text empty.
 */
import { StyleSheet } from 'react-native';
import { Text } from '../../ui/kit';
import { Typography } from '../../ui/theme';
import { Mark } from '../Mark';
import type { Value as PlanValue } from './rules';

interface ValueProps {
  of: PlanValue;
  color: string;
}

/** What a plan has: a tick, a cross or a text. */
export const Value = ({ of, color }: ValueProps) =>
  typeof of === 'boolean' ? (
    <Mark has={of} color={color} />
  ) : (
    <Text style={[styles.text, { color }]}>{of}</Text>
  );

const styles = StyleSheet.create({
  text: { ...Typography.m, ...Typography.bold, textAlign: 'center' },
});
