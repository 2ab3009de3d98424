import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { platform } from '../../../host';
import { AuthBanner } from '../../../ui/kit';
import { Conventions, type ThemePalette, useTheme } from '../../../ui/theme';

interface AuthPageProps {
  /** Without it there is no way back. */
  onBack?: () => void;
  /** Stays at the lower edge, whatever is scrolled. */
  footer?: ReactNode;
  children: ReactNode;
}

/** What all pages of the sign-in look like: logo, a column that scrolls, and a button below. */
export function AuthPage({ onBack, footer, children }: AuthPageProps) {
  const { styles } = useTheme(makeStyles);
  return (
    // On Android the whole window makes room for the keyboard.
    <KeyboardAvoidingView behavior={platform.isAndroid ? undefined : 'padding'} style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AuthBanner showBack={!!onBack} onBackPress={onBack} />
        {children}
      </ScrollView>
      {footer && <View style={styles.footer}>{footer}</View>}
    </KeyboardAvoidingView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.Background },
    content: { flexGrow: 1, padding: Conventions.containerPadding, paddingTop: 0 },
    footer: { padding: Conventions.containerPadding, paddingTop: 8 },
  });
