import { StyleSheet } from 'react-native';
import { getLabel } from '../../store/labels';
import { useTheme } from '../theme';
import { Icon } from './Icon';
import { Touchable } from './Touchable';

interface FABProps {
  icName?: string;
  onClick?: () => void;
  accessibilityLabel?: string;
}

/** The round button that floats over the lower right corner of a screen. */
export function FAB({
  icName = 'plus',
  onClick,
  accessibilityLabel = getLabel('ADD_TEXT'),
}: FABProps) {
  const { theme } = useTheme();
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      activeOpacity={0.8}
      onPress={onClick}
      style={[styles.button, { backgroundColor: theme.Primary }]}
    >
      <Icon name={icName} size={20} color={theme.TextInverted} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 40,
    bottom: 40,
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 8px #00000040',
  },
});
