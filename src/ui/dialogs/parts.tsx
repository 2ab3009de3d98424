import { Fragment } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { MC } from '../../base/services';
import { Button } from '../kit/Button';
import { Text } from '../kit/Text';
import type { ThemePalette } from '../theme';
import type { ButtonConfig, DialogBody, DialogButton, DialogStyles } from './types';

/** Closes the dialog that was opened under this key. */
export const closeDialog = (mkey: string): void => MC.close(mkey);

export const getDialogBody = (body: DialogBody | undefined, styles: DialogStyles) => (
  <View style={[styles.dBody, body?.style]}>
    {body?.text ? <Text style={styles.dBText}>{body.text}</Text> : body?.renderable}
  </View>
);

/** How a button looks by what it is: greyed out, outlined, or a plain text in its colour. */
function looksOf(button: DialogButton, theme: ThemePalette, titleStyle: StyleProp<TextStyle>) {
  const transparent = { backgroundColor: theme.Transparent };
  if (button.disable) {
    return { label: { color: theme.InputPlaceholder }, block: { ...transparent, borderWidth: 0 } };
  }
  if (button.outline) {
    const border = { borderWidth: 1, borderColor: theme.TextPrimary, paddingHorizontal: 12 };
    return { label: { color: theme.TextPrimary }, block: { ...transparent, ...border } };
  }
  const color = button.positive ? theme.Primary : theme.TextPrimary;
  return { label: [{ color }, titleStyle, button.titleStyle], block: undefined };
}

/** A long title has room for a second line, and stays on the card. */
const ROOMY = { height: 'auto', minHeight: 40, paddingVertical: 6 } as const;
const SHRINKING = { flexShrink: 1 } as const;

export function getButton(
  button: DialogButton,
  mkey: string,
  styles: DialogStyles,
  theme: ThemePalette,
  titleStyle?: StyleProp<TextStyle>,
  horizontal = false,
) {
  const { label, block } = looksOf(button, theme, titleStyle);
  const press = () => {
    button.onPress?.();
    if (!button.avoidDismiss) closeDialog(mkey);
  };
  return (
    <Button
      accessibilityLabel={button.title}
      disable={button.disable}
      onPress={press}
      style={[
        ROOMY,
        styles.butStyle,
        horizontal && { marginLeft: 0 },
        !button.disable && button.buttonStyle,
        block,
        button.btnStyle,
      ]}
      containerStyle={[
        SHRINKING,
        styles.butContainerStyle,
        horizontal && { flex: 1, marginHorizontal: 6, marginBottom: 32 },
        button.containerStyle,
      ]}
    >
      <Text style={[{ textAlign: 'center' }, styles.butTextStyle, label]}>{button.title}</Text>
    </Button>
  );
}

/** The buttons of a dialog: a list, or one row that they share in equal parts. */
export function showButtons(
  { buttons = [], mkey = '', titleStyle, horizontal }: ButtonConfig,
  styles: DialogStyles,
  theme: ThemePalette,
) {
  const drawn = buttons.map((button, i) => {
    const placed = i
      ? button
      : { ...button, containerStyle: [button.containerStyle, { paddingLeft: 0 }] };
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a button is its place in the row
      <Fragment key={i}>{getButton(placed, mkey, styles, theme, titleStyle, horizontal)}</Fragment>
    );
  });
  if (!horizontal) return drawn;
  return <View style={{ flexDirection: 'row', width: '100%' }}>{drawn}</View>;
}
