/*
 * Lays out the frame around the application's screens and gives all of it one theme context. The
 * theme also sets the colour of the status bar's text. Back presses from the host go to the
 * overlay module, where RootNavigator registers its own step back.
 */
import { type ReactNode, useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Easel, HostPanel, NoticesView, onBackPress, ToastView } from '../host';
import { getLabel } from '../store';
import { InfoBar } from '../ui/infobar/InfoBar';
import { Text } from '../ui/kit';
import { ModalContainer, pressBackKey } from '../ui/overlay';
import { ThemeContext } from '../ui/theme';
import { makeEarlyCalls } from './earlyModals';
import { KeyboardRoom } from './KeyboardRoom';
import { ScreenArea } from './ScreenArea';
import { useAppTheme } from './useAppTheme';

/** The window: overlays above, the screens, and the notices below them, all in the active theme. */
export function AppContainer({ children }: { children: ReactNode }) {
  const context = useAppTheme();
  // What onBackPress returns becomes the effect's cleanup, and the empty list keeps it to one
  // registration per mount.
  useEffect(() => onBackPress(pressBackKey), []);
  return (
    <ThemeContext value={context}>
      <View style={styles.full}>
        {/* Below all that is seen. */}
        <Easel />
        <ModalContainer onReady={makeEarlyCalls} />
        <StatusBar
          translucent
          backgroundColor="transparent"
          barStyle={context.isDarkTheme ? 'light-content' : 'dark-content'}
        />
        <ScreenArea>
          <KeyboardRoom>
            <View style={styles.full}>{children}</View>
            <InfoBar />
          </KeyboardRoom>
        </ScreenArea>
      </View>
      <NoticesView Text={Text} closeName={getLabel('CLOSE_VIEW')} />
      <ToastView Text={Text} />
      <HostPanel />
    </ThemeContext>
  );
}

/**
 * Used for the frame and for the screens in it; there it lets the screens take the height that
 * InfoBar leaves.
 */
const styles = StyleSheet.create({ full: { flex: 1 } });
