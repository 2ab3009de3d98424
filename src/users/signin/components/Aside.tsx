import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Puts a form out of sight for a while; what was typed into it stays. */
export const Aside = ({ when, children }: { when: boolean; children: ReactNode }) => (
  <View style={when ? styles.hidden : styles.shown}>{children}</View>
);

const styles = StyleSheet.create({ hidden: { display: 'none' }, shown: { flex: 1 } });
