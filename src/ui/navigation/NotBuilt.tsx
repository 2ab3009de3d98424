/*
 * Shows a placeholder with a single button, whose meaning depends on what useGoBack returns: a
 * function leads back, and without one the button sends the LOGOUT event instead.
 */
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { getLabel } from '../../store/labels';
import { Icon } from '../kit/Icon';
import { Text } from '../kit/Text';
import { TextButton } from '../kit/TextButton';
import { Typography, useTheme } from '../theme';
import { useGoBack } from './useGoBack';

/** Stands in for a page that is still to come. Where there is no way back, nobody is locked in. */
export function NotBuilt() {
  const { theme } = useTheme();
  // Both the button's title and its action hang on this one value, so they have to change
  // together; otherwise the button would say one thing and do another.
  const goBack = useGoBack();
  return (
    <View style={styles.page}>
      <Icon name="box-outline" size={48} color={theme.TextSecondary} />
      <Text style={styles.text}>{getLabel('PAGE_TO_COME')}</Text>
      <TextButton
        title={getLabel(goBack ? 'BACK_TEXT' : 'LOGOUT_BUTTON')}
        titleColor={theme.Primary}
        onPress={goBack ?? (() => EE.emitEvent(EVENT_TYPES.LOGOUT))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { ...Typography.l, textAlign: 'center' },
});
