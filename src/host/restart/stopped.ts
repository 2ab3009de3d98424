import { Alert } from 'react-native';
import { tryAgainText } from './texts';

/** Tells that the application has stopped. The system draws it, as our own screens may be broken. */
export const showStopped = (text: string, tryAgain: () => void): void =>
  Alert.alert('Tarvo', text, [{ text: tryAgainText(), onPress: tryAgain }], { cancelable: false });
