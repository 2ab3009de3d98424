import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../base/bus';
import { CL } from '../../base/services';
import { Icon } from '../kit/Icon';
import { Text } from '../kit/Text';
import { Touchable } from '../kit/Touchable';
import { type Role, Typography, useTheme } from '../theme';
import { type Bar, NO_BARS, withBar } from './bars';

/** The look of a notice about the connection or the servers. */
const SERVER_NOTICE = {
  style: { backgroundColor: '#FF7434', paddingVertical: 5 },
  icon: { name: 'alert', size: 20, style: { color: '#FFA379', marginRight: 10 } },
  titleStyle: { color: '#fff', textAlign: 'left' },
} as const;

/** Thin notices below every screen, one for each key. */
export function InfoBar() {
  const { theme } = useTheme();
  const [bars, setBars] = useState(NO_BARS);
  const change = (bar: Bar) => {
    if (bar?.key) setBars((current) => withBar(current, bar));
    else
      CL.logException('Exception in hideShowInfoBar', { msg: 'Invalid configuration for infobar' });
  };
  useEvents({
    TOGGLE_INFOBAR: change,
    SHOW_SERVER_ERR: ({ show, key = 'server', text }) => {
      if (!text) return;
      const { titleStyle, ...notice } = SERVER_NOTICE;
      change({ ...notice, show, key: key || 'server', title: { text, style: titleStyle } });
    },
    CLEAR_INFOBAR: () => setBars(NO_BARS),
  });

  const colorOf = (key: Role | undefined, fallback: Role) => theme[key ?? fallback];
  return bars.visible.map(({ key, icon, title, button, style, backgroundColorKey }) => {
    if (!title && !button) return null;
    const ground = { backgroundColor: colorOf(backgroundColorKey, 'CardTertiary') };
    return (
      <View key={key} accessibilityRole="alert" style={[styles.bar, ground, style]}>
        {icon && <Icon name={icon.name} size={icon.size} style={icon.style} />}
        {title && (
          <Text
            style={[styles.title, { color: colorOf(title.colorKey, 'TextPrimary') }, title.style]}
          >
            {title.text}
          </Text>
        )}
        {button && (
          <Touchable onPress={button.onPress} style={styles.button}>
            <Text
              style={[
                Typography.m,
                { color: colorOf(button.titleColorKey, 'TextPrimary') },
                button.titleStyle,
              ]}
            >
              {button.text}
            </Text>
          </Touchable>
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10, paddingVertical: 3 },
  title: { ...Typography.m, flex: 1 },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
});
