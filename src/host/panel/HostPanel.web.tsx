/*
 * Draws the host's control panel over the application in a browser: a row of tabs, a close button
 * and the chosen page. Whether it shows is held in `panelOpen`, outside React, so that the
 * keyboard shortcut, the address and the close button all act on one value. The import of `reach`
 * is there for its side effect: it installs that shortcut in debug builds. Which page is chosen is
 * the panel's own state, while the pages keep their settings elsewhere.
 */
import { useState, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { settings } from '../../base/settings';
import { useColors } from './controls';
import { Device } from './pages/Device';
import { Messages } from './pages/Messages';
import { Permissions } from './pages/Permissions';
import { Position } from './pages/Position';
import { panelOpen } from './panelOpen';
import './reach';

/** The pages of the panel by their titles. */
const PAGES = { Position, Messages, Device, Permissions };
/**
 * Derived from the keys, so a page added to `PAGES` gets its tab and its type without further
 * change.
 */
type Page = keyof typeof PAGES;

/**
 * Sets what a browser lacks, in debug builds. Alt+Shift+H or `?host` in the address opens it; the
 * application above it stays in use.
 */
export function HostPanel() {
  const open = useSyncExternalStore(panelOpen.subscribe, panelOpen.get);
  // `Panel` is mounted only while open. Closing it drops the chosen page and anything typed but
  // not sent, and the next opening starts at Position.
  return open && settings.buildKind === 'debug' ? <Panel /> : null;
}

function Panel() {
  const colors = useColors();
  const [page, setPage] = useState<Page>('Position');
  // The capital letter matters: JSX takes a lower-case name for a built-in element. Another page
  // is another component, so switching tabs unmounts the old page together with its local state.
  const Content = PAGES[page];
  return (
    <View
      role="dialog"
      aria-label="Phone"
      style={[styles.panel, { backgroundColor: colors.ground, borderColor: colors.line }]}
    >
      <View role="tablist" style={[styles.tabs, { borderColor: colors.line }]}>
        {(Object.keys(PAGES) as Page[]).map((name) => (
          <Pressable
            key={name}
            role="tab"
            aria-selected={name === page}
            onPress={() => setPage(name)}
            style={[styles.tab, name === page && { borderColor: colors.chosen }]}
          >
            <Text
              numberOfLines={1}
              style={[styles.title, { color: name === page ? colors.chosen : colors.text }]}
            >
              {name}
            </Text>
          </Pressable>
        ))}
        <Pressable
          role="button"
          aria-label="Close"
          onPress={() => panelOpen.set(false)}
          style={styles.close}
        >
          <Text style={[styles.cross, { color: colors.quiet }]}>×</Text>
        </Pressable>
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <Content />
      </ScrollView>
    </View>
  );
}

/**
 * At most 60% of the height is taken, so the application stays visible above; longer pages scroll
 * inside. On a screen narrower than 420 the panel fills the width.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    bottom: 0,
    right: 0,
    width: '100%',
    maxWidth: 420,
    maxHeight: '60%',
    borderWidth: 1,
    borderBottomWidth: 0,
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
    boxShadow: '0 -4px 24px rgba(0, 0, 0, 0.18)',
  },
  tabs: { flexDirection: 'row', paddingLeft: 8, borderBottomWidth: 1 },
  tab: {
    justifyContent: 'center',
    flexShrink: 1,
    height: 52,
    paddingHorizontal: 6,
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  title: { fontSize: 13, fontWeight: '600' },
  close: { width: 44, height: 52, marginLeft: 'auto', justifyContent: 'center' },
  cross: { fontSize: 26, textAlign: 'center' },
  content: { gap: 16, padding: 16, paddingBottom: 24 },
});
