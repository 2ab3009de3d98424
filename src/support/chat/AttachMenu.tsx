/*
 * Shows a panel of attachment choices over the chat, with a layer behind it that fills the chat
 * and closes the menu when pressed. The menu holds no state: the parent mounts it, takes it away
 * in onClose, and supplies in ways what each choice does. A choice logs its event, closes the menu
 * and then runs its function.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel, type LabelKey } from '../../store';
import { Icon, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

interface AttachMenuProps {
  onClose: () => void;
  /** What each of them leads to. */
  ways: Readonly<Record<'GALLERY' | 'CAMERA' | 'CONTACT', () => void>>;
}

/**
 * Each name does double duty, as the key of its label and as the key into ways. The const
 * assertion keeps the names literal, so a name that has no label or no entry in ways fails to
 * compile.
 */
const ITEMS = [
  ['GALLERY', 'image'],
  ['CAMERA', 'camera-1'],
  ['CONTACT', 'contact-1'],
] as const satisfies readonly (readonly [LabelKey, string])[];

/** What can go with a message, over the chat. */
export function AttachMenu({ onClose, ways }: AttachMenuProps) {
  // The closing layer comes before the panel in the tree, so the panel lies on top and its items
  // get their own presses.
  const { theme, styles } = useTheme(makeStyles);
  const { button_click } = CL.analyticsEvents;
  return (
    <View style={StyleSheet.absoluteFill}>
      <Touchable
        accessibilityLabel={getLabel('CLOSE_VIEW')}
        activeOpacity={1}
        onPress={() => {
          CL.logCustom(button_click.onPressOfSelDocType_DealerChat);
          onClose();
        }}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.panel}>
        {ITEMS.map(([name, icon]) => (
          <Touchable
            key={name}
            onPress={() => {
              CL.logCustom(button_click.chatIconPress_DealerShip);
              onClose();
              ways[name]();
            }}
            style={styles.item}
          >
            <View style={styles.disc}>
              <Icon name={icon} size={30} color={theme.TextInverted} />
            </View>
            <Text style={styles.caption}>{getLabel(name)}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    panel: {
      position: 'absolute',
      left: 8,
      right: 8,
      bottom: 72,
      flexDirection: 'row',
      paddingVertical: 20,
      borderRadius: 12,
      backgroundColor: theme.CardLight,
      boxShadow: '0 2px 12px #00000040',
    },
    item: { flex: 1, alignItems: 'center', gap: 8 },
    disc: {
      width: 60,
      height: 60,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 30,
      backgroundColor: theme.Primary,
    },
    caption: { ...Typography.s, color: theme.TextPrimary },
  });
