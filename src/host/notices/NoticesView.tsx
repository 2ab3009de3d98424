import { type ComponentType, type ReactNode, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, type TextStyle, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { areHeld, keptFree, notices, pressNotice, stays, takeBackNotice } from './notices';

/** The headers of all platforms end above this, and so do the Back buttons of pages without one. */
const HEADER = 64;
const GAP = 8;

interface NoticesProps {
  /** Draws texts in the application's fonts. */
  Text: ComponentType<{ style: TextStyle; children: ReactNode }>;
  /** The name of the button that puts a notice away. */
  closeName: string;
}

/** Draws the phone's notices where the phone itself does not; start-up puts them above all else. */
export function NoticesView({ Text, closeName }: NoticesProps) {
  const shown = useSyncExternalStore(notices.subscribe, notices.get);
  const isHeld = useSyncExternalStore(areHeld.subscribe, areHeld.get);
  const above = useSyncExternalStore(keptFree.subscribe, keptFree.get);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.place, { top: Math.max(top + HEADER, above + GAP) }]} aria-live="polite">
      {(isHeld ? shown.filter(stays) : shown).map((notice) => (
        <View key={notice.id} style={styles.notice}>
          <Pressable role="button" onPress={() => pressNotice(notice)} style={styles.words}>
            <Text style={styles.title}>{notice.title}</Text>
            <Text style={styles.text}>{notice.text}</Text>
          </Pressable>
          <Pressable
            role="button"
            aria-label={`${closeName}: ${notice.title}`}
            onPress={() => takeBackNotice(notice.id)}
            style={styles.close}
          >
            <Text style={styles.cross}>×</Text>
          </Pressable>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 8, right: 8, gap: GAP, pointerEvents: 'box-none' },
  notice: {
    flexDirection: 'row',
    borderRadius: 16,
    backgroundColor: '#3a424b',
    boxShadow: '0 4px 16px #00000066',
  },
  words: { flex: 1, gap: 2, paddingVertical: 12, paddingLeft: 16 },
  title: { color: '#fff', fontSize: 14, lineHeight: 20, fontWeight: 'bold' },
  text: { color: '#fff', fontSize: 14, lineHeight: 20 },
  close: { width: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  cross: { color: '#fff', fontSize: 24, lineHeight: 28 },
});
