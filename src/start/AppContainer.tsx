import { type ReactNode, useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { HostPanel, onBackPress, ToastView } from '../host';
import { InfoBar } from '../ui/infobar/InfoBar';
import { Text } from '../ui/kit';
import { ModalContainer, pressBackKey } from '../ui/overlay';
import { ThemeContext } from '../ui/theme';
import { KeyboardRoom } from './KeyboardRoom';
import { useAppTheme } from './useAppTheme';

/** The window: overlays above, the screens, and the notices below them, all in the active theme. */
export function AppContainer({ children }: { children: ReactNode }) {
  const context = useAppTheme();
  useEffect(() => onBackPress(pressBackKey), []);
  return (
    <View style={styles.full}>
      <ThemeContext value={context}>
        <SafeAreaProvider style={{ backgroundColor: context.theme.Background }}>
          <SafeAreaView edges={['bottom']} style={styles.full}>
            <KeyboardRoom>
              <ModalContainer />
              <StatusBar
                translucent
                backgroundColor="transparent"
                barStyle={context.isDarkTheme ? 'light-content' : 'dark-content'}
              />
              <View style={styles.full}>{children}</View>
              <InfoBar />
            </KeyboardRoom>
          </SafeAreaView>
          <ToastView Text={Text} />
          <HostPanel />
        </SafeAreaProvider>
      </ThemeContext>
    </View>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
