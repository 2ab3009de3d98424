import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** How long a page lies still before it takes taps, in ms. */
const PAUSE = 300;

interface SettlingProps {
  /** Which page lies on top. */
  page: string | undefined;
  children: ReactNode;
}

/** The second of two quick taps would press what lies under the finger on the page that has just come. */
export function Settling({ page, children }: SettlingProps) {
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled(page), PAUSE);
    return () => clearTimeout(timer);
  }, [page]);
  return (
    <View style={styles.stack}>
      {children}
      {page !== settled && <View style={[StyleSheet.absoluteFill, styles.cover]} />}
    </View>
  );
}

const styles = StyleSheet.create({ stack: { flex: 1 }, cover: { zIndex: 1 } });
