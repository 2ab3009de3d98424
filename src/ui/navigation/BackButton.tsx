/*
 * Draws the arrow that Stack places in a header when there is a page to return to. A handler
 * passed as onPress replaces goBack entirely, so leaving the page is then up to that handler.
 */
import { View } from 'react-native';
import { getLabel } from '../../store/labels';
import { Icon } from '../kit/Icon';
import { useTheme } from '../theme';
import { ARROW_PLACE } from './headerPlaces';
import { useNavigation } from './navigation';

/** The arrow at the left of a header. */
export function BackButton({ onPress }: { onPress?: () => void }) {
  const { theme } = useTheme();
  const { goBack } = useNavigation();
  return (
    <View style={ARROW_PLACE}>
      <Icon
        name="arrleft"
        size={18}
        color={theme.TextPrimary}
        accessibilityLabel={getLabel('BACK_TEXT')}
        onPress={onPress ?? goBack}
      />
    </View>
  );
}
