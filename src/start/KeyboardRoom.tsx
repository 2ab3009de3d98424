import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { platform } from '../host';

/** On Android the whole window makes room for the keyboard; on iOS each form does so itself. */
export const KeyboardRoom = ({ children }: { children: ReactNode }) =>
  platform.isAndroid ? (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={0} style={styles.full}>
      {children}
    </KeyboardAvoidingView>
  ) : (
    <View style={styles.full}>{children}</View>
  );

const styles = StyleSheet.create({ full: { flex: 1 } });
