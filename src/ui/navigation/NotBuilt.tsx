import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store/labels';
import { Icon } from '../kit/Icon';
import { Text } from '../kit/Text';
import { TextButton } from '../kit/TextButton';
import { Typography, useTheme } from '../theme';
import { useNavigation } from './navigation';

/** Stands in for a page that is still to come. */
export function NotBuilt() {
  const { theme } = useTheme();
  const { name } = useRoute();
  const { goBack } = useNavigation();
  return (
    <View style={styles.page}>
      <Icon name="box-outline" size={48} color={theme.TextSecondary} />
      <Text style={styles.text}>{getLabel('NOT_BUILT_YET', name)}</Text>
      <TextButton title={getLabel('BACK_TEXT')} titleColor={theme.Primary} onPress={goBack} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { ...Typography.l, textAlign: 'center' },
});
