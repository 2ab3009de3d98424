import { StyleSheet } from 'react-native';
import { Button } from '../../ui/kit';
import { Palette, Typography } from '../../ui/theme';

interface FootButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  /** Of the title. */
  color?: string;
}

/** Has room for a long name. */
export const ROOMY = { height: 'auto', minHeight: 44, padding: 8 } as const;

/** A white button over the map, which is as light in every theme. */
export const FootButton = ({ disabled, color, ...button }: FootButtonProps) => (
  <Button
    {...button}
    disable={disabled}
    titleStyle={[styles.title, color && { color }, disabled && styles.pale]}
    style={styles.face}
  />
);

const styles = StyleSheet.create({
  face: {
    ...ROOMY,
    backgroundColor: Palette.PureWhite,
    borderColor: Palette.PureWhite,
    boxShadow: '0 1px 6px #00000040',
  },
  title: { ...Typography.m, ...Typography.bold, color: '#4a4a4a' },
  pale: { color: Palette.DustyGrey },
});
