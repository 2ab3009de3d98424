import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '../../ui/kit';
import { useTheme } from '../../ui/theme';
import { makeStyles } from './styles';

interface StepPageProps {
  title?: string;
  children: ReactNode;
  /** What the user does in the end, at the foot of the page. */
  footer?: ReactNode;
}

/** A page of the wizard: what to do, and below it what leads on. */
export function StepPage({ title, children, footer }: StepPageProps) {
  const { styles } = useTheme(makeStyles);
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 20 }]}>
      {title && (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      )}
      {children}
      {footer && <View style={styles.footer}>{footer}</View>}
    </ScrollView>
  );
}
