/*
 * Draws an edit and a delete icon side by side and hands their presses to the callbacks it is
 * given.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { Icon } from '../../ui/kit';
import { useTheme } from '../../ui/theme';

interface HeaderOptionsProps {
  onEdit: () => void;
  onDelete: () => void;
}

/** The buttons of a header: to change what is shown, and to delete it. */
export function HeaderOptions({ onEdit, onDelete }: HeaderOptionsProps) {
  const { theme } = useTheme();
  // Called as a plain function: a component defined in here would be a new type at each render,
  // and its icon would be mounted anew.
  const button = (name: string, label: string, onPress: () => void) => (
    <Icon
      name={name}
      size={18}
      color={theme.TextPrimary}
      accessibilityLabel={label}
      onPress={onPress}
    />
  );
  return (
    <View style={styles.row}>
      {button('edit', getLabel('EDIT_BUTTON'), onEdit)}
      {button('trash-filled', getLabel('DELETE_HEADER'), onDelete)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, paddingRight: 16 },
});
