import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { platform } from '../host';
import { AboveKeyboard } from '../ui/kit';

/** On Android the whole window makes room for the keyboard; on iOS each form does so itself. */
export const KeyboardRoom = ({ children }: { children: ReactNode }) =>
  platform.isAndroid ? (
    <AboveKeyboard>{children}</AboveKeyboard>
  ) : (
    <View style={styles.full}>{children}</View>
  );

const styles = StyleSheet.create({ full: { flex: 1 } });
