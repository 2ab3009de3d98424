/*
 * Draws the current toast text near the bottom of the screen, and no text while it is empty. It
 * has no timer or state of its own: it subscribes to the store and renders again when the text
 * there changes.
 */
import { type ComponentType, type ReactNode, useSyncExternalStore } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { toast } from './toast';

interface ToastProps {
  /** Draws texts in the application's fonts. */
  Text: ComponentType<{ style: TextStyle; children: ReactNode }>;
}

/** Draws what `showToast` shows; start-up puts it above everything else. */
export function ToastView({ Text }: ToastProps) {
  const text = useSyncExternalStore(toast.subscribe, toast.get);
  // The outer view stays without a text too, so the live region is there before its content
  // changes.
  return (
    <View style={styles.place} pointerEvents="none" role="status" aria-live="polite">
      {text !== '' && <Text style={styles.text}>{text}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 72, left: 24, right: 24, alignItems: 'center' },
  text: {
    backgroundColor: '#3a424b',
    color: '#fff',
    borderRadius: 22,
    paddingHorizontal: 20,
    paddingVertical: 12,
    fontSize: 14,
    lineHeight: 20,
    overflow: 'hidden',
    textAlign: 'center',
  },
});
