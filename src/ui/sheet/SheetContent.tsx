import { useEffect, useState } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  type ButtonConfig,
  closeDialog,
  type DialogBody,
  getDialogBody,
  showButtons,
} from '../dialogs';
import { Scroller } from '../dialogs/Scroller';
import { type ThemePalette, Typography, useTheme } from '../theme';

const SLIDE = 200;

export interface SheetConfig {
  body: DialogBody;
  butConfig: Omit<ButtonConfig, 'titleStyle'> & {
    mkey: string;
    /** Laid over the sheet and over the area within it. */
    container?: StyleProp<ViewStyle>;
  };
  /** False: a tap beside the sheet does nothing. */
  dismissable?: boolean;
  noBar?: boolean;
}

/** A panel at the lower edge of the screen, with a handle bar, a body and the buttons of a dialog. */
export function SheetContent({ body, butConfig, dismissable = true, noBar }: SheetConfig) {
  const { theme, styles } = useTheme(makeStyles);
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [offset] = useState(() => new Animated.Value(height));
  const slide = (toValue: number) =>
    Animated.timing(offset, { toValue, duration: SLIDE, useNativeDriver: true }).start();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it comes in once
  useEffect(() => slide(0), []);

  const dismiss = () => {
    slide(height);
    closeDialog(butConfig.mkey);
  };
  return (
    <View style={styles.screen}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        style={StyleSheet.absoluteFill}
        onPress={dismissable ? dismiss : undefined}
      />
      <Animated.View
        style={[
          styles.sheet,
          { paddingBottom: 16 + bottom, transform: [{ translateY: offset }] },
          butConfig.container,
        ]}
      >
        {noBar ? null : <View style={styles.bar} />}
        <View style={[styles.content, butConfig.container]}>
          <Scroller style={styles.scroll}>{getDialogBody(body, styles)}</Scroller>
          {butConfig.buttons?.length
            ? showButtons({ ...butConfig, titleStyle: styles.title }, styles, theme)
            : null}
        </View>
      </Animated.View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    // A long sheet leaves room for a tap beside it.
    screen: { flex: 1, justifyContent: 'flex-end', paddingTop: 80 },
    sheet: {
      flexShrink: 1,
      padding: 16,
      paddingTop: 10,
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      backgroundColor: theme.CardTertiary,
    },
    bar: {
      alignSelf: 'center',
      width: 32,
      height: 3,
      marginBottom: 24,
      borderRadius: 3,
      backgroundColor: theme.DisabledTertiary,
    },
    content: { flexShrink: 1, alignItems: 'center' },
    scroll: { alignSelf: 'stretch' },
    dBText: { ...Typography.m, lineHeight: 20, color: theme.TextPrimary },
    butStyle: { borderRadius: 50, paddingHorizontal: 24 },
    butContainerStyle: { marginTop: 32 },
    butTextStyle: { ...Typography.m, ...Typography.bold, textAlign: 'center' },
    title: { color: theme.TextInverted },
  });
