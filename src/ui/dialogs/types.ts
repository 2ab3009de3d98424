import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface DialogButton {
  title: string;
  /** Runs first; then the dialog closes, unless `avoidDismiss` keeps it open. */
  onPress?: () => void;
  avoidDismiss?: boolean;
  positive?: boolean;
  outline?: boolean;
  disable?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

export interface ButtonConfig {
  /** The key of the dialog's overlay; filled in when missing, so that the caller can close it. */
  mkey?: string;
  buttons?: readonly DialogButton[];
  /** The buttons share one row in equal parts. */
  horizontal?: boolean;
  titleStyle?: StyleProp<TextStyle>;
}

export interface DialogBody {
  text?: string;
  renderable?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export interface DialogConfig {
  title?: string;
  headerStyle?: StyleProp<TextStyle>;
  headerContainerStyle?: StyleProp<ViewStyle>;
  body?: DialogBody;
  /** Laid over the card. */
  style?: StyleProp<ViewStyle>;
  footerStyle?: StyleProp<ViewStyle>;
  /** False: a tap beside the card does nothing. */
  dismissable?: boolean;
  noButtons?: boolean;
  onBackPress?: () => void;
  backPressNoDismiss?: boolean;
  /** It opens by itself, and never above an emergency. */
  canWait?: boolean;
  butConfig?: ButtonConfig;
}

/** The styles that a dialog's parts read; a sheet may leave any of them out. */
export interface DialogStyles {
  dBody?: StyleProp<ViewStyle>;
  dBText?: StyleProp<TextStyle>;
  butTextStyle?: StyleProp<TextStyle>;
  butStyle?: StyleProp<ViewStyle>;
  butContainerStyle?: StyleProp<ViewStyle>;
}
