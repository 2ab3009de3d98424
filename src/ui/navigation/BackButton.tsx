import { getLabel } from '../../store/labels';
import { Icon } from '../kit/Icon';
import { useTheme } from '../theme';
import { useNavigation } from './navigation';

/** The arrow at the left of a header. */
export function BackButton({ onPress }: { onPress?: () => void }) {
  const { theme } = useTheme();
  const { goBack } = useNavigation();
  return (
    <Icon
      name="arrleft"
      size={18}
      color={theme.TextPrimary}
      accessibilityLabel={getLabel('BACK_TEXT')}
      onPress={onPress ?? goBack}
    />
  );
}
