/*
 * Draws the card of a dialog over a backdrop that fills the window and closes the dialog by its
 * key. Title and body sit in the scroller, while the buttons stay below it and don't scroll away.
 * Body and buttons are built by helpers that receive the styles made here, so a style that isn't
 * used in this component may still be needed by them.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store/labels';
import { Text } from '../kit/Text';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { closeDialog, getDialogBody, showButtons } from './parts';
import { Scroller } from './Scroller';
import type { DialogConfig } from './types';

interface Props extends DialogConfig {
  mkey: string;
}

/** The card of a dialog: its title and body, which scroll when they have to, and its buttons. */
export function DialogContent({ mkey, title, body, butConfig, ...config }: Props) {
  const { theme, styles } = useTheme(makeStyles);
  // A missing or an empty list of buttons gives a single one to close the dialog. Only `noButtons`
  // leaves them out.
  const buttons = butConfig?.buttons?.length
    ? butConfig.buttons
    : [{ title: getLabel('CLOSE'), positive: true }];
  // The backdrop comes first, so the card lies over it and a press on the card doesn't close the
  // dialog. Only an explicit false for `dismissable` turns the backdrop off; undefined leaves it
  // working.
  return (
    <View style={styles.dContainer}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        style={StyleSheet.absoluteFill}
        onPress={config.dismissable === false ? undefined : () => closeDialog(mkey)}
      />
      <View style={[styles.dContentContainer, config.style]}>
        <Scroller>
          {title ? (
            <View style={[styles.dHeader, config.headerContainerStyle]}>
              <Text accessibilityRole="header" style={[styles.dHText, config.headerStyle]}>
                {title}
              </Text>
            </View>
          ) : null}
          {getDialogBody(body, styles)}
        </Scroller>
        <View
          style={[
            styles.dFooter,
            butConfig?.horizontal && styles.dSharedFooter,
            config.footerStyle,
          ]}
        >
          {config.noButtons ? null : showButtons({ ...butConfig, mkey, buttons }, styles, theme)}
        </View>
      </View>
    </View>
  );
}

/**
 * `flexShrink` on the card keeps a long body within the window, and that is what gives the
 * scroller too little room and makes it scroll.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    dContainer: { flex: 1, justifyContent: 'center', paddingVertical: 40 },
    dContentContainer: {
      flexShrink: 1,
      marginHorizontal: 20,
      padding: 20,
      paddingBottom: 12,
      borderRadius: 15,
      backgroundColor: theme.PopupForeground,
      boxShadow: `0 4px 16px ${theme.ShadowOverlay}`,
    },
    dHeader: { marginBottom: 12 },
    dHText: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    dBody: {},
    dBText: { ...Typography.m, lineHeight: 20, color: theme.TextPrimary },
    dFooter: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: 16 },
    // The buttons of a shared row bring the distances that a sheet needs around them.
    dSharedFooter: { marginHorizontal: -6, marginBottom: -24 },
    butTextStyle: { ...Typography.m, ...Typography.bold },
    butStyle: {
      marginLeft: 16,
      minWidth: 44,
      backgroundColor: theme.Transparent,
      borderColor: theme.Transparent,
    },
    butContainerStyle: {},
  });
